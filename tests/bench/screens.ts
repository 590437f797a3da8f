import type { Page } from "playwright-core";
import type { ScreenDirectory } from "../screens/phone";
import { settle } from "./app";
import type { Walk } from "./run";

declare const window: { screens?: ScreenDirectory };

const LIMIT = 100;
/** The best of these counts, because other work on the machine can slow one down. */
const ATTEMPTS = 3;
/** Until this time has passed (in milliseconds), another screen cannot be opened, because it could be a double tap. */
const QUIET = 1100;

/** Time until the first frame with the screen has been painted. */
const openingTime = (name: string) => `(async () => {
  const pages = () => [...document.querySelectorAll("[role=main]")];
  const before = pages();
  const open = await screens.prepare("${name}");
  const start = performance.now();
  open();
  return new Promise((resolve, reject) => requestAnimationFrame(function look() {
    const time = performance.now() - start;
    if (pages().some((page) => !before.includes(page))) setTimeout(() => resolve(performance.now() - start));
    else if (time > 10_000) reject(new Error("${name} does not open"));
    else requestAnimationFrame(look);
  }));
})()`;

async function fastestOpening(page: Page, name: string) {
  let fastest = Number.POSITIVE_INFINITY;
  for (let attempt = 0; attempt < ATTEMPTS && fastest > LIMIT; attempt++) {
    fastest = Math.min(fastest, await page.evaluate<number>(openingTime(name)));
    await page.waitForTimeout(QUIET);
    await page.evaluate(() => window.screens!.close());
  }
  return fastest;
}

/** Opens every screen, with the sample account. */
async function* walk(page: Page, origin: string) {
  await page.goto(`${origin}/tests/screens/phone.html?permissions=granted`);
  await page.waitForFunction(() => window.screens);
  await settle(page, 10_000);
  for (const name of await page.evaluate(() => window.screens!.names))
    yield { name: `opening ${name}`, figure: await fastestOpening(page, name), limit: LIMIT, unit: "ms" };
}

export const screens: Walk = { walk };
