import type { Locator, Page } from "playwright-core";
import { median, medianOf } from "./measuring";
import type { Walk } from "./run";

const ACTIVITIES = 5000;
const PASSWORD = "bench-password";
const ROUNDS = 9;
const CHANGES = 9;
/** Points for each frame. That is about 10,000 per second, like a fast swipe. */
const FLING = 160;

export const homePage = (origin: string, language = "en-GB") =>
  `${origin}/?permissions=granted&language=${language}`;

/**
 * Completes when the first frame with the text has been painted. Uses a `ResizeObserver`, which is called
 * within that frame.
 */
const frameShowing = (text: RegExp, root: string) => `new Promise((resolve) => {
  const tellTime = () => scheduler.postTask(() => resolve(performance.now()), { priority: "user-blocking" });
  const look = () => {
    if (document.querySelector("#splash") || !${text}.test(document.querySelector("${root}")?.textContent ?? "")) return;
    changes.disconnect();
    new ResizeObserver(tellTime).observe(document.body);
  };
  const changes = new MutationObserver(look);
  changes.observe(document, { subtree: true, childList: true, characterData: true });
  look();
})`;

export const cards = frameShowing(/./, "#root [role=link]");

/** Reads the activities, and does nothing else. */
export const barePage = (origin: string) => ({
  address: `${origin}/tests/bench/rows.html`,
  shown: frameShowing(/activities/, "#line"),
});

async function openingTime(page: Page, address: string, shown: string): Promise<number> {
  await page.goto("about:blank");
  await page.goto(address, { waitUntil: "commit" });
  return page.evaluate(shown);
}

const TEXT = `document.querySelector("#root").textContent`;

/** Time from the tap until another text, or whatever `seen` finds, is visible. */
export async function tapTime(page: Page, target: Locator, seen = TEXT): Promise<number> {
  const answered = page.evaluate(`new Promise((resolve) => {
    addEventListener("click", () => {
      const start = performance.now();
      const before = ${seen};
      requestAnimationFrame(function look() {
        if (${seen} !== before)
          requestAnimationFrame(() => resolve(performance.now() - start));
        else requestAnimationFrame(look);
      });
    }, { capture: true, once: true });
  })`) as Promise<number>;
  await target.click();
  return answered;
}

async function filterTime(page: Page) {
  await page.getByRole("button", { name: "Filter" }).click();
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    for (const sport of ["Gym", "Run", "All"])
      times.push(await tapTime(page, page.getByRole("checkbox", { name: sport, exact: true })));
    await page.waitForTimeout(100);
  }
  await page.getByRole("button", { name: "Filter" }).click();
  return median(times);
}

/** True if there is no row in the middle of the list. Rows and headings never contain one another. */
const BLANK_ROW = `document.elementFromPoint(200, 400).querySelectorAll("h1, [role=button]").length > 1`;
/** True if there is no card. Gaps between cards are smaller than this. */
const NO_CARD = `[370, 400, 430].every((y) => !document.elementFromPoint(200, y).closest("[role=link]"))`;

/** Share of the frames during a long swipe in which the middle of the list was empty. */
export async function blankFrames(page: Page, isBlank = BLANK_ROW): Promise<number> {
  await page.mouse.move(200, 400);
  const counted = page.evaluate(`new Promise((resolve) => {
    let frames = 0, blank = 0;
    requestAnimationFrame(function look() {
      frames++;
      if (${isBlank}) blank++;
      if (frames < 240) requestAnimationFrame(look);
      else resolve((100 * blank) / frames);
    });
  })`) as Promise<number>;
  for (let turn = 0; turn < 60; turn++) {
    await page.mouse.wheel(0, FLING);
    await page.waitForTimeout(16);
  }
  return counted;
}

const firstPaint = (page: Page) =>
  page.evaluate(
    () =>
      new Promise<number>((resolve) => {
        new PerformanceObserver((list) => resolve(list.getEntries()[0].startTime)).observe({
          type: "paint",
          buffered: true,
        });
      }),
  );

const firstPaints = (page: Page, address: string) =>
  medianOf(async () => {
    await page.goto("about:blank");
    await page.goto(address);
    return firstPaint(page);
  });

/** Number of late frames while the bubbles on the fitness page rise. */
const lateFrames = (page: Page, move = "() => {}") =>
  page.evaluate<number>(`new Promise((resolve) => {
    const move = ${move};
    const start = performance.now();
    let last = start, late = 0;
    requestAnimationFrame(function look(now) {
      if (now - last > 25) late++;
      last = now;
      move((now - start) / 2800);
      if (now - start < 2800) requestAnimationFrame(look);
      else resolve(late);
    });
  })`);

const MOVED_VIEW = `(() => {
  const view = document.body.appendChild(document.createElement("div"));
  view.style.cssText = "position:fixed;top:0;left:0;width:60px;height:60px";
  return (share) => {
    view.style.transform = "translate(" + 200 * share + "px, " + 500 * share + "px)";
    if (share >= 1) view.remove();
  };
})()`;

/** How many more frames are late while the bubbles rise than while a single empty view moves. */
async function bubbleFrames(page: Page) {
  const score = page.getByRole("tab", { name: "Fitness" });
  await score.click();
  await page.getByRole("button", { name: "Skip" }).click();
  const more: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.getByRole("tab", { name: "Trends" }).click();
    await page.waitForTimeout(1000);
    const bare = await lateFrames(page, MOVED_VIEW);
    await score.click();
    more.push((await lateFrames(page)) - bare);
  }
  return median(more);
}

/**
 * Time from the service's answer until no tab shows kilometres any more. After a space they are part of a name, such as
 * "5 km run".
 */
const REDRAWN = `new Promise((resolve) => {
  performance.clearResourceTimings();
  requestAnimationFrame(function look() {
    if (/(?<!\\s)km/.test(document.querySelector("[role=main]").textContent)) return requestAnimationFrame(look);
    const answer = performance.getEntriesByType("resource").findLast(({ name }) => name.endsWith("/user/self"));
    requestAnimationFrame(() => resolve(performance.now() - answer.responseEnd));
  });
})`;

async function newUnitsTime(page: Page) {
  const press = (role: "button" | "radio" | "tab", name: string) => page.getByRole(role, { name }).click();
  for (const tab of ["Latest", "Trends", "Manage"]) {
    await press("tab", tab);
    await page.waitForTimeout(1000);
  }
  await press("button", "Edit profile");
  const times: number[] = [];
  for (let round = 0; round < CHANGES; round++) {
    await press("button", "Distance units");
    await press("radio", round % 2 ? "km/m" : "mi/ft");
    const redrawn = round % 2 ? null : page.evaluate<number>(REDRAWN);
    await press("button", "Done");
    if (redrawn) times.push(await redrawn);
    await page.waitForTimeout(3000);
  }
  return median(times);
}

/** How much longer the app needs than the bare page that was opened beside it, whatever else the machine did then. */
export function compareOpenings(app: number[], bare: number[]) {
  console.log(`  opened in ${median(app).toFixed(0)} ms, the bare page in ${median(bare).toFixed(0)} ms`);
  return median(app.map((time, round) => time / bare[round]));
}

/** How much longer the app needs for its first cards than a page that only reads the activities. */
async function openingRatio(page: Page, origin: string) {
  const { address, shown } = barePage(origin);
  const app: number[] = [];
  const bare: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    app.push(await openingTime(page, homePage(origin), cards));
    bare.push(await openingTime(page, address, shown));
  }
  return compareOpenings(app, bare);
}

/** Waits until the first activity is there, and then for the work that follows. */
export async function settle(page: Page, milliseconds: number) {
  await page.getByRole("tab", { name: "Activities" }).click();
  await page
    .getByRole("button", { name: / (km|bpm)/ })
    .first()
    .waitFor();
  await page.waitForTimeout(milliseconds);
}

export async function signIn(page: Page, email = "runner@example.com") {
  await page.getByRole("textbox", { name: "Email" }).fill(email);
  await page.getByRole("textbox", { name: "Password" }).fill(PASSWORD);
  await page.getByRole("button", { name: "Sign In" }).click();
  await settle(page, 5_000);
}

/** Each measurement continues where the one before ended. */
async function* walk(page: Page, origin: string) {
  const address = homePage(origin);
  const emptyPaint = await firstPaints(page, address);
  yield { name: "first paint, nothing stored", figure: emptyPaint, limit: 500, unit: "ms" };

  await signIn(page);
  const fullPaint = await firstPaints(page, address);
  yield { name: "first paint, 5,000 activities stored", figure: fullPaint, limit: 500, unit: "ms" };
  const opening = await openingRatio(page, origin);
  yield { name: "address to first cards / bare page reading the activities", figure: opening, limit: 1.5 };

  await page.goto(address);
  await page.getByRole("link").first().waitFor();
  await page.waitForTimeout(2_000);
  const noCard = await blankFrames(page, NO_CARD);
  yield { name: "blank frames in a fling through the feed", figure: noCard, limit: 0, unit: "%" };
  const late = await bubbleFrames(page);
  yield { name: "late frames of rising bubbles beyond those of one moved view", figure: late, limit: 2 };
  await settle(page, 2_000);
  const filter = await filterTime(page);
  yield { name: "a filter tap redraws the list", figure: filter, limit: 100, unit: "ms" };
  const blank = await blankFrames(page);
  yield { name: "blank frames in a fling through the list", figure: blank, limit: 0, unit: "%" };
  const units = await newUnitsTime(page);
  yield { name: "new units redraw the whole app", figure: units, limit: 200, unit: "ms" };
}

export const settings = { password: PASSWORD, activities: ACTIVITIES };
/** Delays the services as on a slow network. Otherwise their work would slow down the opening app. */
export const farAway = { ...settings, faults: [{ path: "/service/webapi", delay: 1000 }] };
export const app: Walk = { settings: farAway, walk };
