import { createServer } from "node:http";
import { type AddressInfo, isIPv6 } from "node:net";
import { join } from "node:path";
import { fileURLToPath } from "node:url";
import { createAccounts } from "./account";
import { builtPages } from "./pages/built";
import { developmentPages } from "./pages/development";
import type { Service } from "./Service";
import { type Command, Control, type Report } from "./server/control";
import { Faults } from "./server/faults";
import { createHandler } from "./server/handler";
import { Sessions } from "./server/Sessions";
import { type ServiceSettings, serviceSettings } from "./settings";

export type { Command, Report };

type ServiceOptions = {
  /** 0: any free one. */
  port: number;
  /** On this machine only, when left out. */
  host?: string;
  /** Serves the sources with hot reload in place of the build. */
  development?: boolean;
  /** Where the build lies. */
  dist?: string;
  settings?: Partial<ServiceSettings>;
  now?: Date;
};

export type RunningService = {
  url: string;
  accounts: Service["accounts"];
  control(command: Command): Report;
  close(): Promise<void>;
};

/** Each opens the server to all networks that this machine is in. */
export const EVERYWHERE = ["0.0.0.0", "::"];
const ROOT = fileURLToPath(new URL("..", import.meta.url));

function createService(settings: ServiceSettings, site: string, now: Date): Service {
  const { seed, activities, password, tokenKey, earlierAppToken } = settings;
  const accounts = createAccounts({ now, seed, activities, password, site });
  return {
    accounts,
    sessions: new Sessions(accounts, tokenKey, earlierAppToken),
    uploads: new Map(),
    feedback: [],
    contacts: new Map(),
    incidents: [],
    analytics: [],
  };
}

export async function startService(options: ServiceOptions): Promise<RunningService> {
  const { port, host = "127.0.0.1", development, dist = join(ROOT, "dist"), now = new Date() } = options;
  const server = createServer();
  await new Promise<void>((resolve, reject) => {
    server.once("error", reject).listen(port, host, resolve);
  });
  const reached = EVERYWHERE.includes(host) ? "127.0.0.1" : host;
  const url = `http://${isIPv6(reached) ? `[${reached}]` : reached}:${(server.address() as AddressInfo).port}`;

  const settings = { ...serviceSettings(), ...options.settings };
  const service = createService(settings, url, now);
  const faults = new Faults(settings.faults);
  const control = new Control(service, faults);
  const sources = development ? developmentPages(ROOT, server) : undefined;
  const pages = sources?.pages ?? builtPages(dist);
  server.on("request", createHandler({ service, control, faults, pages }));

  return {
    url,
    accounts: service.accounts,
    control: control.run,
    async close() {
      await sources?.close();
      const closed = new Promise((resolve) => server.close(resolve));
      server.closeAllConnections();
      await closed;
    },
  };
}
