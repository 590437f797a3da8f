/*
 * Keeps the stored list of permissions that the system will not ask for again, each name once. An
 * update reads the list and writes a longer copy, so updates have to follow one another.
 */
import { Log } from "../Native/Log";
import type { StoreManager } from "../Store/StoreManager";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";

const KEY = StoreManagerKeys.UserPermissionsStatus;

const read = async (store: StoreManager) => {
  // A failed read counts as an empty list, so a request can still go on.
  const names = await store.getItem(KEY).catch(() => null);
  return Array.isArray(names) ? names : [];
};

/** True if the system will never ask for the permission again. */
export const getPermissionStatus = async (store: StoreManager, name: string) =>
  (await read(store)).includes(name);

export async function updatePermissionStatus(store: StoreManager, name: string) {
  const names = await read(store);
  if (names.includes(name)) return;
  try {
    await store.setItem(KEY, [...names, name]);
  } catch (error) {
    if (Log.P) Log.p("PermissionManager", `${name} cannot be recorded: ${Log.inspect(error)}`);
  }
}
