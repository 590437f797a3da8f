import { openVault, type Vault } from "../vault";

let opening: Promise<Vault> | undefined;

function openSecrets() {
  opening ??= openVault("secrets");
  return opening;
}

export const KinetraSecureStorage = {
  getStringForKey: async (name: string) => (await openSecrets()).get(name),
  setStringForKey: async (name: string, value: string) => (await openSecrets()).set(name, value),
  removeStringForKey: async (name: string) => (await openSecrets()).remove([name]),
};
