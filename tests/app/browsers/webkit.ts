import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import type { Browser } from "./Browser";

const ELEMENT = "element-6066-11e4-a52e-4f735466cecf";
const WINDOW = join(import.meta.dirname, "webkitWindow.py");
const PATIENCE = 60_000;

const pause = (milliseconds: number) => new Promise((resolve) => setTimeout(resolve, milliseconds));

async function send<Value>(address: string, body?: object) {
  const response = await fetch(address, body && { method: "POST", body: JSON.stringify(body) });
  const { value } = (await response.json()) as { value: Value };
  if (!response.ok) throw new Error(`${address}: ${JSON.stringify(value)}`);
  return value;
}

async function retry<T>(work: () => Promise<T>): Promise<T> {
  for (const start = Date.now(); ; await pause(200))
    try {
      return await work();
    } catch (error) {
      if (Date.now() - start > PATIENCE) throw error;
    }
}

/** The driver cannot choose one itself. */
async function findFreePort() {
  const server = createServer().listen(0, "127.0.0.1");
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  await new Promise((resolve) => server.close(resolve));
  return port;
}

/** Starts the driver on a virtual screen. It opens the browser's window itself. */
export async function startWebkit(driverPath: string): Promise<Browser> {
  const folder = mkdtempSync(join(tmpdir(), "kinetra-webkit-"));
  const port = await findFreePort();
  const driver = spawn("xvfb-run", ["--auto-servernum", driverPath, `--port=${port}`], { detached: true });
  const origin = `http://127.0.0.1:${port}`;
  const capabilities = {
    alwaysMatch: { "webkitgtk:browserOptions": { binary: WINDOW, args: [folder] } },
  };
  await retry(() => send(`${origin}/status`));
  const { sessionId } = await send<{ sessionId: string }>(`${origin}/session`, { capabilities });
  const session = `${origin}/session/${sessionId}`;

  const find = (value: string) =>
    retry(async () => {
      const found = await send<{ [ELEMENT]: string }>(`${session}/element`, { using: "xpath", value });
      return `${session}/element/${found[ELEMENT]}`;
    });
  const placeOf = async (found: string) => JSON.stringify(await send(`${found}/rect`));

  return {
    async open(url) {
      await send(`${session}/url`, { url });
    },
    async find(element) {
      await find(element);
    },
    press: (element) =>
      retry(async () => {
        const found = await find(element);
        const place = await placeOf(found);
        await pause(100);
        if (place !== (await placeOf(found))) throw new Error(`${element} is still on its way.`);
        await send(`${found}/click`, {});
      }),
    async type(field, text) {
      await send(`${await find(field)}/value`, { text });
    },
    run: (body) =>
      send(`${session}/execute/async`, { script: `(async () => {${body}})().then(arguments[0])`, args: [] }),
    async close() {
      process.kill(-driver.pid!);
      await once(driver, "exit");
      rmSync(folder, { recursive: true, force: true, maxRetries: 20, retryDelay: 100 });
    },
  };
}
