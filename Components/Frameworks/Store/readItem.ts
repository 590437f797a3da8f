import type { AppImpl } from "../Application/AppImpl";
import { Log } from "../Native/Log";

/** An item that cannot be read counts as not stored, for those who can go on without it. */
export async function readItem<T>(app: AppImpl, key: string): Promise<T | null> {
  try {
    return await app.getStoreManager().getItem<T>(key);
  } catch (error) {
    if (Log.P) Log.p("StoreManager", `Item ${key} cannot be read: ${Log.inspect(error)}`);
    return null;
  }
}
