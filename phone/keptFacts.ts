import { isTaken } from "./database/events";
import { inBrowser } from "./inBrowser";

const inMemory = new Map<string, string>();

const fallback = {
  getItem: (key: string) => inMemory.get(key) ?? null,
  setItem: (key: string, value: string) => void inMemory.set(key, value),
};

/** On some pages browsers throw when the storage is accessed. */
function findStorage(): Pick<globalThis.Storage, "getItem" | "setItem"> {
  try {
    return inBrowser ? window.localStorage : fallback;
  } catch {
    return fallback;
  }
}

const storage = findStorage();

/** Small data of the phone itself. They are stored when the call returns. */
export const keptFacts = {
  read<T>(name: string, otherwise: T): T {
    const text = storage.getItem(`phone.${name}`);
    return text === null ? otherwise : JSON.parse(text);
  },
  write(name: string, value: unknown) {
    if (!isTaken()) storage.setItem(`phone.${name}`, JSON.stringify(value));
  },
};
