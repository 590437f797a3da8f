import { onDatabaseEvent } from "../database/events";
import { openVault } from "../vault";
import { createStorage } from "./storage";

let isTaken = false;
onDatabaseEvent(({ event }) => {
  if (event === "taken") isTaken = true;
});

/** The newest window owns what the app keeps, here as in its databases. */
async function openItems() {
  const vault = await openVault("items");
  const owned =
    <A extends unknown[]>(write: (...args: A) => Promise<void>) =>
    async (...args: A) => {
      if (isTaken) throw new Error("The app is open in another window.");
      await write(...args);
    };
  return { ...vault, set: owned(vault.set), remove: owned(vault.remove) };
}

export const storage = createStorage(openItems);
