import { isReady, sayNotStarted } from "#phone/start";

// Until then the page stays free, so that the database starts beside the app and not after it.
await isReady;
const { main } = await import("./main").catch((error) => {
  sayNotStarted("A part of the app could not be loaded. Check your connection.");
  throw error;
});
await main();
