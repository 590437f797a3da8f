import { isReady } from "#phone/start";

const { main } = await isReady.then(() => import("./main"));
main();
