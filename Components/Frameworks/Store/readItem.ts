import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";
import type { ItemKey } from "./StoredItems";

/** For callers that can go on without the item: one that cannot be read counts as missing. */
export async function readItem<Key extends ItemKey>(app: AppImpl, key: Key) {
  try {
    return await app.getStoreManager().getItem(key);
  } catch (error) {
    if (Log.P) Log.p("StoreManager", `Item ${key} cannot be read: ${Log.inspect(error)}`);
    return null;
  }
}
