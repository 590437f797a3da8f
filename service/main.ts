import { networkInterfaces } from "node:os";
import { type RunningService, startService } from "./index";
import { serviceSettings } from "./settings";

const USUAL_PORT = 4170;
const TRIES = 10;

const { PORT, HOST } = process.env;
const development = process.argv.includes("--dev");

const isTaken = (error: unknown) => (error as NodeJS.ErrnoException).code === "EADDRINUSE";

/** A port that was asked for is taken as it is; the usual one gives way to the next free one. */
async function start(port = USUAL_PORT): Promise<RunningService> {
  try {
    return await startService({ port, host: HOST, development });
  } catch (error) {
    if (!isTaken(error) || PORT || port >= USUAL_PORT + TRIES) throw error;
    return start(port + 1);
  }
}

const addressesNearby = () =>
  Object.values(networkInterfaces())
    .flatMap((addresses) => addresses ?? [])
    .filter(({ family, internal }) => family === "IPv4" && !internal)
    .map(({ address }) => address);

try {
  const service = await start(PORT ? Number(PORT) : undefined);
  const { hostname, port } = new URL(service.url);
  console.log(`\n  Halvex Kinetra is ready: ${service.url}`);
  if (HOST && HOST !== hostname)
    for (const address of addressesNearby())
      console.log(`  From your phone:         http://${address}:${port}`);
  console.log(`\n  Sign in with ${service.accounts[0].profile.email} and ${serviceSettings().password}`);
  console.log("  Ctrl-C ends it.\n");

  const stop = () => service.close().then(() => process.exit(0));
  process.once("SIGINT", stop).once("SIGTERM", stop);
} catch (error) {
  if (!isTaken(error)) throw error;
  console.error(`Port ${PORT ?? USUAL_PORT} is taken. Name another one: PORT=5000 npm start`);
  process.exit(1);
}
