import { canSeal, openVault, type Vault } from "../vault";

type Secrets = Pick<Vault, "get" | "set" | "remove">;

function createMemoryVault(): Secrets {
  const values = new Map<string, string>();
  return {
    get: async (name) => values.get(name) ?? null,
    set: async (name, value) => void values.set(name, value),
    remove: async (names) => names.forEach((name) => void values.delete(name)),
  };
}

let opening: Promise<Secrets> | undefined;

/** What the browser cannot seal is never written down. */
function openSecrets() {
  opening ??= canSeal
    ? openVault("secure-storage").catch(createMemoryVault)
    : Promise.resolve(createMemoryVault());
  return opening;
}

export const KinetraSecureStorage = {
  getStringForKey: async (name: string) => (await openSecrets()).get(name),
  setStringForKey: async (name: string, value: string) => (await openSecrets()).set(name, value),
  removeStringForKey: async (name: string) => (await openSecrets()).remove([name]),
};
