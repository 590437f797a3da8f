import { deleteDatabase } from "#phone/database";
import { storage } from "#phone/storage";

/** Leaves the phone as it was before the app first ran. */
export async function emptyTestPhone() {
  await deleteDatabase("sport.db");
  await storage.multiRemove(await storage.getAllKeys());
}
