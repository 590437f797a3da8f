import { isReady, language, sayNotStarted } from "#phone/start";
import { readTables } from "./Frameworks/Localization/readTables";

// Asked for now, the texts arrive together with the app's code.
void readTables(language);
// The database starts in its own worker, but its code is loaded by the page. So the page must not be busy before.
await isReady;
const { main } = await import("./main").catch((error) => {
  sayNotStarted("code");
  throw error;
});
await main();
