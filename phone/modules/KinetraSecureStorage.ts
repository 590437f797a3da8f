const STORE = "secrets";
const KEY = "key";
const ALGORITHM = { name: "AES-GCM", length: 256 };

type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

interface Vault {
  get(name: string): Promise<string | null>;
  set(name: string, value: string): Promise<void>;
  remove(name: string): Promise<void>;
}

function createMemoryVault(): Vault {
  const values = new Map<string, string>();
  return {
    get: async (name) => values.get(name) ?? null,
    async set(name, value) {
      values.set(name, value);
    },
    async remove(name) {
      values.delete(name);
    },
  };
}

const settled = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

function openDatabase() {
  const opening = indexedDB.open("secure-storage", 1);
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore(STORE);
    opening.result.createObjectStore(KEY);
  };
  return settled(opening);
}

/** The first key to arrive stays, should two windows make one at the same time. */
async function findKey(database: IDBDatabase): Promise<CryptoKey> {
  const made = await crypto.subtle.generateKey(ALGORITHM, false, ["encrypt", "decrypt"]);
  const keys = database.transaction(KEY, "readwrite").objectStore(KEY);
  const kept: CryptoKey | undefined = await settled(keys.get(KEY));
  if (!kept) await settled(keys.put(made, KEY));
  return kept ?? made;
}

async function openBrowserVault(): Promise<Vault> {
  const database = await openDatabase();
  const key = await findKey(database);
  const seal = (name: string, iv: Uint8Array<ArrayBuffer>) => {
    return { name: ALGORITHM.name, iv, additionalData: new TextEncoder().encode(name) };
  };

  function write(change: (store: IDBObjectStore) => void) {
    return new Promise<void>((resolve, reject) => {
      const transaction = database.transaction(STORE, "readwrite", { durability: "strict" });
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      change(transaction.objectStore(STORE));
    });
  }

  return {
    async get(name) {
      const sealed: Sealed | undefined = await settled(
        database.transaction(STORE).objectStore(STORE).get(name),
      );
      if (!sealed) return null;
      return new TextDecoder().decode(await crypto.subtle.decrypt(seal(name, sealed.iv), key, sealed.data));
    },
    async set(name, value) {
      const iv = crypto.getRandomValues(new Uint8Array(12));
      const data = await crypto.subtle.encrypt(seal(name, iv), key, new TextEncoder().encode(value));
      await write((store) => store.put({ iv, data } satisfies Sealed, name));
    },
    remove: (name) => write((store) => store.delete(name)),
  };
}

const canSeal = typeof indexedDB !== "undefined" && globalThis.crypto?.subtle !== undefined;
let vault: Promise<Vault> | undefined;

/** Texts that lie in the browser sealed only, with a key that cannot leave it; in memory where the browser cannot seal. */
function openVault() {
  vault ??= canSeal ? openBrowserVault().catch(createMemoryVault) : Promise.resolve(createMemoryVault());
  return vault;
}

export const KinetraSecureStorage = {
  getStringForKey: async (name: string) => (await openVault()).get(name),
  setStringForKey: async (name: string, value: string) => (await openVault()).set(name, value),
  removeStringForKey: async (name: string) => (await openVault()).remove(name),
};
