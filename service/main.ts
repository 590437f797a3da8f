/*
 * Runs the service from the command line. The environment gives port and host, and `--dev` chooses
 * the development pages. Once the service runs, its addresses and the sign-in of the first account
 * are printed, and the first SIGINT or SIGTERM closes it before the process exits. A refused
 * address ends in a short hint and exit code 1.
 */
import { networkInterfaces } from "node:os";
import { relative } from "node:path";
import { fileURLToPath } from "node:url";
import { EVERYWHERE, type RunningService, startService } from "./index";
import { serviceSettings } from "./settings";

const USUAL_PORT = 4170;
const TRIES = 10;

const { PORT } = process.env;
/**
 * `||` also turns an empty HOST into undefined, so that the default host of `startService`
 * applies.
 */
const host = process.env.HOST || undefined;
const journal = fileURLToPath(new URL("kept.jsonl", import.meta.url));
const development = process.argv.includes("--dev");

const isTaken = ({ code }: NodeJS.ErrnoException) => code === "EADDRINUSE";

/** True if the port or host cannot be used. */
const isAddressRefused = ({ code, syscall = "" }: NodeJS.ErrnoException) =>
  code === "ERR_SOCKET_BAD_PORT" || ["listen", "getaddrinfo"].includes(syscall);

/** A port that was chosen by the user must be free. Otherwise the next free one is used. */
async function start(port = USUAL_PORT): Promise<RunningService> {
  try {
    return await startService({ port, host, development, journal });
  } catch (error) {
    // Without PORT, 4170 to 4180 are tried in turn, and the error for 4180 is thrown. Errors other
    // than a taken port are thrown at once.
    if (!isTaken(error as Error) || PORT || port >= USUAL_PORT + TRIES) throw error;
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
  console.log(`\n  Halvex Kinetra is ready: ${service.url}`);
  if (host && EVERYWHERE.includes(host))
    for (const address of addressesNearby())
      console.log(`  From your phone:         http://${address}:${new URL(service.url).port}`);
  const [account] = service.accounts;
  if (account) console.log(`\n  Sign in with ${account.profile.email} and ${serviceSettings().password}`);
  console.log(`  To begin anew, delete ${relative("", journal)}.`);
  console.log("  Ctrl-C ends it.\n");

  const stop = () => service.close().then(() => process.exit(0));
  // With `once`, a second Ctrl-C meets no listener and ends the process even if closing hangs.
  process.once("SIGINT", stop).once("SIGTERM", stop);
} catch (error) {
  if (!isAddressRefused(error as Error)) throw error;
  console.error(`The app cannot be served at this address: ${(error as Error).message}`);
  console.error("PORT and HOST name another one: PORT=8080 HOST=127.0.0.1 npm start");
  process.exit(1);
}
