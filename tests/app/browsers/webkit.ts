/*
 * Drives WebKit by sending WebDriver commands over HTTP. A free port is found first, then the
 * driver starts, and a session is opened once it answers. All later calls go to that session, with
 * `steadily` choosing elements and repeating failed tries.
 */
import { spawn } from "node:child_process";
import { once } from "node:events";
import { mkdtempSync, rmSync } from "node:fs";
import { type AddressInfo, createServer } from "node:net";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { PRESS } from "../phone";
import type { Browser } from "./Browser";
import { comeToLight, type Place, retry, steadily } from "./steady";

/**
 * The key under which WebDriver hands out a reference to an element.
 */
const ELEMENT = "element-6066-11e4-a52e-4f735466cecf";
const WINDOW = join(import.meta.dirname, "webkitWindow.py");

/**
 * Sends a GET without a body and a POST with one, and unwraps `value`. It throws on an error
 * status, which is what makes `retry` try again.
 */
async function send<Value>(address: string, body?: object) {
  const response = await fetch(address, body && { method: "POST", body: JSON.stringify(body) });
  const { value } = (await response.json()) as { value: Value };
  if (!response.ok) throw new Error(`${address}: ${JSON.stringify(value)}`);
  return value;
}

/** The driver cannot choose one itself. */
async function findFreePort() {
  const server = createServer().listen(0, "127.0.0.1");
  await once(server, "listening");
  const { port } = server.address() as AddressInfo;
  // The port has to be free again before the driver can take it.
  await new Promise((resolve) => server.close(resolve));
  return port;
}

/** The driver's own click takes no time. */
const pressOn = (origin: object) => ({
  type: "pointer",
  id: "mouse",
  actions: [
    { type: "pointerMove", origin, x: 0, y: 0 },
    { type: "pointerDown", button: 0 },
    { type: "pause", duration: PRESS },
    { type: "pointerUp", button: 0 },
  ],
});

/** Starts the driver on a virtual screen. It opens the browser's window itself. */
export async function startWebkit(driverPath: string): Promise<Browser> {
  const folder = mkdtempSync(join(tmpdir(), "kinetra-webkit-"));
  const port = await findFreePort();
  // `detached` gives the driver a process group of its own, which `close` needs.
  const driver = spawn("xvfb-run", ["--auto-servernum", driverPath, `--port=${port}`], {
    detached: true,
    env: { ...process.env, WEBKIT_SKIA_ENABLE_CPU_RENDERING: "1" }, // the system's graphics crash now and then
  });
  const origin = `http://127.0.0.1:${port}`;
  const capabilities = {
    alwaysMatch: { "webkitgtk:browserOptions": { binary: WINDOW, args: [folder] } },
  };
  // Requests fail until the driver listens.
  await retry(() => send(`${origin}/status`));
  const { sessionId } = await send<{ sessionId: string }>(`${origin}/session`, { capabilities });
  const session = `${origin}/session/${sessionId}`;

  const { find, press } = steadily(async (value) => {
    const all = await send<{ [ELEMENT]: string }[]>(`${session}/elements`, { using: "xpath", value });
    return all.map((found) => {
      const address = `${session}/element/${found[ELEMENT]}`;
      return {
        isSeen: () => send<boolean>(`${address}/displayed`),
        place: () => send<Place>(`${address}/rect`),
        comeToLight: () =>
          send<boolean>(`${session}/execute/sync`, {
            script: `return (${comeToLight})(arguments[0])`,
            args: [found],
          }),
        // The pointer goes to the element's centre, the point that `comeToLight` has checked.
        click: () => send(`${session}/actions`, { actions: [pressOn(found)] }),
        type: (text: string) => send(`${address}/value`, { text }),
      };
    });
  });

  return {
    async open(url) {
      await send(`${session}/url`, { url });
    },
    async find(element) {
      await find(element);
    },
    press,
    async type(field, text) {
      await (await find(field)).type(text);
    },
    run: (body) => send(`${session}/execute/sync`, { script: `return (async () => {${body}})()`, args: [] }),
    async close() {
      // A negative id signals the whole group, so the programs started by `xvfb-run` end too.
      process.kill(-driver.pid!);
      await once(driver, "exit");
      // Retries help while files in the folder are still in use.
      rmSync(folder, { recursive: true, force: true, maxRetries: 20, retryDelay: 100 });
    },
  };
}
