import { mkdtempSync, readlinkSync, rmSync } from "node:fs";
import { tmpdir } from "node:os";
import { join } from "node:path";
import { chromium, type Page } from "playwright-core";
import { findChromium } from "../../scripts/browsers.mjs";

const ARGUMENTS = ["--disable-quic", "--no-first-run", "--disable-background-networking", "--disable-sync"];

/** How long people hold a button down, in milliseconds. What is drawn anew meanwhile could lose the click. */
export const PRESS = 100;

/** Makes all clicks on the page last that long. */
function pressAsPeopleDo(page: Page) {
  const frame = page.mainFrame();
  const click = frame.click.bind(frame);
  frame.click = (element, options) => click(element, { delay: PRESS, ...options });
}

/** Starts a browser that stores its data on disk, so that they are still there after a restart. */
export async function startPhone(profile = mkdtempSync(join(tmpdir(), "kinetra-"))) {
  const context = await chromium.launchPersistentContext(profile, {
    executablePath: findChromium(),
    args: ARGUMENTS,
    viewport: { width: 390, height: 844 },
    hasTouch: true,
  });
  context.pages().forEach(pressAsPeopleDo);
  context.on("page", pressAsPeopleDo);
  const close = () => context.close();
  return {
    profile,
    context,
    async open(address: string) {
      const page = context.pages()[0] ?? (await context.newPage());
      await page.goto(address);
      return page;
    },
    close,
    /** Kills all processes of the browser at once, like an empty battery. */
    async kill() {
      const [processId] = readlinkSync(join(profile, "SingletonLock")).split("-").slice(-1);
      const gone = context.waitForEvent("close");
      process.kill(-processId, "SIGKILL");
      await gone;
    },
    async remove() {
      await close();
      rmSync(profile, { recursive: true, force: true, maxRetries: 20, retryDelay: 100 });
    },
  };
}

export type Phone = Awaited<ReturnType<typeof startPhone>>;
