import { isReady } from "#phone/start";

// Until then the page stays free, so that the database starts beside the app and not after it.
await isReady;
const { main } = await import("./main");
await main();
