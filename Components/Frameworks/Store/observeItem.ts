import type { AppImpl } from "../Application/AppImpl";
import type { ItemKey, StoredItems } from "./StoredItems";

/** Delivers the item's value once it has been read (null if there is none), and each time it is stored. */
export async function observeItem<Key extends ItemKey>(
  app: AppImpl,
  key: Key,
  changed: (value: StoredItems[Key] | null) => void,
) {
  const query = await app.getStoreManager().queryItem(key);
  query.observe({
    changed({ [key]: value }) {
      const isRead = value !== undefined;
      if (isRead) changed(value);
    },
  });
  return query;
}
