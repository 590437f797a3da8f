/*
 * Keeps named texts encrypted in IndexedDB, or in memory where the browser offers no encryption.
 * Opening the vault opens the database and finds or makes its one key, and from then on each text
 * is sealed before it is stored and opened when it is read. All changes go through `write`, which
 * settles with its transaction. Encryption always happens outside transactions, because these end
 * by themselves while other work is awaited.
 */
import { refuseWhenTaken } from "./database/events";

const VALUES = "values";
/**
 * Names both the store and the single entry in it.
 */
const KEY = "key";
const ALGORITHM = { name: "AES-GCM", length: 256 };

/** Longer texts are encrypted in a separate task, because creating them has already taken long. */
const LONG = 100_000;

/**
 * The `iv` is no secret, but the text cannot be decrypted without it, so it is stored alongside.
 */
type Sealed = { iv: Uint8Array<ArrayBuffer>; data: ArrayBuffer };

/** Encrypted texts in the browser's own database, which is ready much earlier than the app's. */
export interface Vault {
  readAll(): Promise<Map<string, string>>;
  set(name: string, text: string): Promise<void>;
  remove(names: string[]): Promise<void>;
  /** Replaces everything in it. */
  replaceAll(texts: ReadonlyMap<string, string>): Promise<void>;
}

export function createMemoryVault(): Vault {
  let texts = new Map<string, string>();
  return {
    // Hands out a copy, so that the caller cannot change the vault through it.
    readAll: async () => new Map(texts),
    set: async (name, text) => void texts.set(name, text),
    remove: async (names) => names.forEach((name) => void texts.delete(name)),
    replaceAll: async (all) => {
      texts = new Map(all);
    },
  };
}

/**
 * Must be called right after the request is made, before its event can fire.
 */
const answerOf = <T>(request: IDBRequest<T>) =>
  new Promise<T>((resolve, reject) => {
    request.onsuccess = () => resolve(request.result);
    request.onerror = () => reject(request.error);
  });

function openDatabase(name: string) {
  const opening = indexedDB.open(name, 1);
  // Runs only if the database does not exist yet, and before the opening succeeds.
  opening.onupgradeneeded = () => {
    opening.result.createObjectStore(VALUES);
    opening.result.createObjectStore(KEY);
  };
  return answerOf(opening);
}

/** The key cannot be read by scripts. If two windows create one at the same time, the first is used by both. */
async function findKey(database: IDBDatabase): Promise<CryptoKey> {
  const kept: CryptoKey | undefined = await answerOf(database.transaction(KEY).objectStore(KEY).get(KEY));
  if (kept) return kept;
  // `false` makes the key impossible to export. It is made between two transactions, since the
  // first would not stay open during this wait.
  const made = await crypto.subtle.generateKey(ALGORITHM, false, ["encrypt", "decrypt"]);
  const keys = database.transaction(KEY, "readwrite").objectStore(KEY);
  // Looks again inside a writing transaction. Such transactions on the same store run one after
  // another, so the later window finds the key of the earlier one and drops its own.
  const other: CryptoKey | undefined = await answerOf(keys.get(KEY));
  if (!other) await answerOf(keys.put(made, KEY));
  return other ?? made;
}

function createSeal(key: CryptoKey) {
  // The name is bound to the text: an entry stored under another name fails to decrypt.
  const how = (name: string, iv: Uint8Array<ArrayBuffer>) => ({
    name: ALGORITHM.name,
    iv,
    additionalData: new TextEncoder().encode(name),
  });
  return {
    async close(name: string, text: string): Promise<Sealed> {
      // Each text gets a new one, even under the same name, because AES-GCM must not use an `iv`
      // twice with one key.
      const iv = crypto.getRandomValues(new Uint8Array(12));
      return { iv, data: await crypto.subtle.encrypt(how(name, iv), key, new TextEncoder().encode(text)) };
    },
    /** A damaged entry counts as missing. */
    async open(name: string, sealed: Sealed): Promise<string | null> {
      try {
        const { iv, data } = sealed;
        return new TextDecoder().decode(await crypto.subtle.decrypt(how(name, iv), key, data));
      } catch {
        return null;
      }
    },
  };
}

async function openSealedVault(databaseName: string): Promise<Vault> {
  const database = await openDatabase(databaseName);
  const seal = createSeal(await findKey(database));

  // `change` must make all its requests at once, without awaiting anything. They take effect
  // together or not at all.
  async function write(change: (store: IDBObjectStore) => void) {
    // Stands before the transaction, so that nothing has been touched if it throws.
    refuseWhenTaken();
    await new Promise<void>((resolve, reject) => {
      const transaction = database.transaction(VALUES, "readwrite", { durability: "strict" });
      // Waits for the whole transaction, because a request that succeeded can still be undone by
      // an abort.
      transaction.oncomplete = () => resolve();
      transaction.onabort = () => reject(transaction.error);
      change(transaction.objectStore(VALUES));
    });
  }

  return {
    async readAll() {
      const store = database.transaction(VALUES).objectStore(VALUES);
      // Both requests belong to one transaction and answer in the order of the keys, so equal
      // positions belong together.
      const [names, kept] = await Promise.all([
        answerOf(store.getAllKeys()) as Promise<string[]>,
        answerOf<Sealed[]>(store.getAll()),
      ]);
      const texts = await Promise.all(names.map((name, at) => seal.open(name, kept[at])));
      // Only null is left out. An empty text is a value and stays.
      return new Map(names.flatMap((name, at) => (texts[at] === null ? [] : [[name, texts[at]]])));
    },
    async set(name, text) {
      // Lets other waiting tasks run first. A text of exactly 100,000 is still encrypted at once.
      if (text.length > LONG) await new Promise((resolve) => setTimeout(resolve));
      const kept = await seal.close(name, text);
      await write((store) => store.put(kept, name));
    },
    remove: (names) => write((store) => names.forEach((name) => void store.delete(name))),
    async replaceAll(texts) {
      // Everything is sealed before the store is cleared. If that fails, the old texts are still
      // there.
      const sealed = await Promise.all(
        [...texts].map(async ([name, text]) => ({ name, kept: await seal.close(name, text) })),
      );
      await write((store) => {
        store.clear();
        for (const { name, kept } of sealed) store.put(kept, name);
      });
    },
  };
}

const canSeal = typeof indexedDB !== "undefined" && globalThis.crypto?.subtle !== undefined;

/** If the browser cannot encrypt, as on a page without https from another machine, nothing is written to disk. */
export async function openVault(databaseName: string): Promise<Vault> {
  return canSeal ? openSealedVault(databaseName) : createMemoryVault();
}
