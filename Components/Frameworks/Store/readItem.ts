import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import type { ItemKey } from "./StoredItems";

/** An item that cannot be read counts as not stored, for those who can go on without it. */
export async function readItem<Key extends ItemKey>(app: AppImpl, key: Key) {
  try {
    return await app.getStoreManager().getItem(key);
  } catch (error) {
    if (Log.P) Log.p("StoreManager", `Item ${key} cannot be read: ${Log.inspect(error)}`);
    return null;
  }
}
