import type { Page } from "playwright-core";
import { settings, signIn, tapTime } from "./app";
import { median } from "./measuring";
import type { Walk } from "./run";
import { createDetails } from "./samples";

const STARTS = 5;
const FIRST_OPENINGS = 5;
const MORE_OPENINGS = 15;
const ALL_OPENINGS = 50;
/** Two of these take longer than the time in which a second tap counts as a double tap. */
const LOOK = 700;
const REST = 500;
/** A map may still draw its last frame after this time. */
const LAST_FRAME = 3500;
const BELOW_TABS = "document.elementFromPoint(200, 600)";

const details = createDetails(0);
const rideOn = (page: Page) => page.getByRole("button", { name: "All day in the saddle" }).first();

/** Sends details with all decimals, because the service rounds them: those of a long ride then have 6 MB. */
async function fetchDetails(page: Page) {
  await page.route(/\/activity\/\d+\?.*track=true/, async (route) => {
    const response = await route.fetch();
    const sent = await response.json();
    const isLong = sent.time_series?.speed?.length > details.time_series!.speed!.length;
    await route.fulfill({ response, json: isLong ? { ...sent, time_series: details.time_series } : sent });
  });
  await signIn(page, "rarities@example.com");
  await page.waitForTimeout(10_000);
  await page.unrouteAll({ behavior: "wait" }); // browsers cache nothing while requests are intercepted
}

async function firstTap(page: Page, address: string) {
  await page.goto("about:blank");
  await page.goto(address);
  await page.getByRole("tab", { name: "Activities" }).click();
  await rideOn(page).waitFor();
  await page.waitForTimeout(1000);
  return tapTime(page, rideOn(page));
}

async function leave(page: Page) {
  await page.waitForTimeout(LOOK);
  await page.getByRole("button", { name: "Back", exact: true }).click();
  await page.waitForTimeout(REST);
}

/** How long it takes to open each tab of the activity's page. */
async function switchTimes(page: Page) {
  const times: number[] = [];
  for (const name of ["Stats", "Splits", "Summary"])
    times.push(await tapTime(page, page.getByRole("tab", { name }), BELOW_TABS));
  return times;
}

async function newScales(page: Page) {
  const session = await page.context().newCDPSession(page);
  return async () => {
    await page.waitForTimeout(LAST_FRAME);
    await session.send("HeapProfiler.collectGarbage");
    return (await session.send("Runtime.getHeapUsage")).usedSize;
  };
}

/** Growth of the memory, in rides of five hours, from the 5th to the 50th activity that is opened and closed. */
async function heapGrowth(page: Page) {
  const weigh = await newScales(page);
  const activities = page.getByRole("button", { name: / (km|bpm)/ });
  const before = await weigh();
  for (let opened = 0; opened < MORE_OPENINGS; opened++) {
    await (opened % 2 ? activities.nth(opened) : rideOn(page)).click();
    await leave(page);
  }
  const after = await weigh();
  await page.evaluate((text) => {
    Object.assign(window, { ride: JSON.parse(text) });
  }, JSON.stringify(details));
  const ride = (await weigh()) - after;
  return ((after - before) / ride / MORE_OPENINGS) * (ALL_OPENINGS - FIRST_OPENINGS);
}

async function* walk(page: Page, origin: string) {
  const address = `${origin}/?permissions=granted&language=en-GB`;
  await page.goto(address);
  await fetchDetails(page);

  const openings: number[] = [];
  for (let start = 0; start < STARTS; start++) openings.push(await firstTap(page, address));
  yield {
    name: "the first tap opens a ride of five hours",
    figure: median(openings),
    limit: 100,
    unit: "ms",
  };

  const switches: number[] = [];
  for (let opened = 1; opened < FIRST_OPENINGS; opened++) {
    await page.waitForTimeout(LOOK);
    switches.push(...(await switchTimes(page)));
    await leave(page);
    await rideOn(page).click();
  }
  await leave(page);
  yield { name: "a tap switches its tabs", figure: median(switches), limit: 100, unit: "ms" };
  const growth = await heapGrowth(page);
  yield { name: "heap from the 5th activity to the 50th / a parsed ride", figure: growth, limit: 1 };
}

/** Opens pages of activities, and measures how soon they appear and how much memory they leave occupied. */
export const activities: Walk = { settings: { password: settings.password }, walk };
