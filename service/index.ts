/*
 * Starts the whole service: it opens the port, builds the state that all routes share, and
 * connects the request handler to it. Password hashing begins first and runs on while the port
 * opens. Then accounts get the hash, stored changes are restored, and only after that are requests
 * handled. The caller gets the address, the accounts, a control function and `close`, which ends
 * the page sources before the server.
 */
import { randomBytes } from "node:crypto";
import { createServer } from "node:http";
import { type AddressInfo, isIPv6 } from "node:net";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { createAccounts } from "./account";
import { change, restore } from "./changes";
import { Journal } from "./changes/Journal";
import { builtPages } from "./pages/built";
import { developmentPages } from "./pages/development";
import { hashPassword } from "./passwords";
import type { Service } from "./Service";
import { type Command, Control, type Report } from "./server/control";
import { Faults } from "./server/faults";
import { createHandler } from "./server/handler";
import { Sessions } from "./server/Sessions";
import { type ServiceSettings, serviceSettings } from "./settings";

export type { Command, Report };

type ServiceOptions = {
  /** 0 for any free port. */
  port: number;
  /** Default: reachable from this machine only. */
  host?: string;
  /** Serves the sources with hot reload, not the build. */
  development?: boolean;
  /** Folder of the build. */
  dist?: string;
  /** File in which changes are stored for the next start. Without it, nothing is stored. */
  journal?: string;
  settings?: Partial<ServiceSettings>;
  now?: Date;
};

export type RunningService = {
  url: string;
  accounts: Service["accounts"];
  control(command: Command): Report;
  close(): Promise<void>;
};

/** Hosts that make the server reachable from all networks. */
export const EVERYWHERE = ["0.0.0.0", "::"];
const ROOT = fileURLToPath(new URL("..", import.meta.url));

function createService(settings: ServiceSettings, now: Date): Service {
  const { seed, activities, tokenKey, earlierAppToken } = settings;
  const accounts = createAccounts({ now, seed, activities, timeZone: settings.timeZone });
  return {
    accounts,
    sessions: new Sessions(accounts, tokenKey, earlierAppToken),
    uploads: new Map(),
    feedback: [],
    passwordResets: [],
    contacts: new Map(),
    incidents: [],
    analytics: [],
  };
}

export async function startService(options: ServiceOptions): Promise<RunningService> {
  const { port, host = "127.0.0.1", development, dist = join(ROOT, "dist"), now = new Date() } = options;
  // Options win over the values from `serviceSettings`, one top-level setting at a time.
  const settings = { ...serviceSettings(), ...options.settings };
  const password = hashPassword(settings.password);
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    // The error listener is added before `listen`, so a taken port rejects this promise and the
    // caller can try another one.
    server.once("error", reject).listen(port, host, resolve);
  });
  const reached = EVERYWHERE.includes(host) ? "127.0.0.1" : host;
  const url = `http://${isIPv6(reached) ? `[${reached}]` : reached}:${(server.address() as AddressInfo).port}`;

  const service = createService(settings, now);
  if (options.journal) service.journal = new Journal(options.journal);
  const ready = password.then((hash) => {
    for (const account of service.accounts) account.password = hash;
    restore(service);
    // Checked after `restore`, so a new random key is made only if the sessions still have none.
    if (!service.sessions.key) change({ service }, "tokenKey", randomBytes(32).toString("base64url"));
  });
  const faults = new Faults(settings.faults);
  const control = new Control(service, faults);
  const sources = development ? developmentPages(ROOT, server) : undefined;
  const pages = sources?.pages ?? builtPages(dist);
  const handle = createHandler({ service, control, faults, pages });
  // The port is already open here, so requests that come early wait for `ready`.
  server.on("request", (request, response) => void ready.then(() => handle(request, response)));
  await ready;

  return {
    url,
    accounts: service.accounts,
    control: control.run,
    async close() {
      await sources?.close();
      const closed = new Promise((resolve) => server.close(resolve));
      // `server.close` alone takes no new connections but waits for the open ones, so these are
      // cut to let `closed` resolve.
      server.closeAllConnections();
      await closed;
    },
  };
}
