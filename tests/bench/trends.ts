/*
 * Measures the Trends tab of the app from outside: its first tiles, blank frames in a fling, and
 * the longest tasks while the page of a trend opens and is paged back. All steps use one page and
 * continue where the step before ended, so their order matters.
 */
import type { Page } from "playwright-core";
import { blankFrames, settings, signIn, tapTime } from "./app";
import type { Walk } from "./run";

/** Enough to move a chart of two years from its last week to its first. */
const DRAGS = 30;

/** The longest time in which the page was busy during `act`. */
async function longestTask(page: Page, act: () => Promise<unknown>): Promise<number> {
  await page.evaluate(() => {
    // The 0 is the answer when no long task occurs, as the maximum of an empty list would be
    // -Infinity. Each call puts a new list on the window, so tasks of an earlier call do not
    // count.
    const tasks: number[] = [0];
    new PerformanceObserver((list) => {
      for (const { duration } of list.getEntries()) tasks.push(duration);
    }).observe({ type: "longtask" });
    Object.assign(window, { tasks });
  });
  await act();
  // The browser reports a long task only after it has ended, so the last ones need some time to
  // arrive.
  await page.waitForTimeout(500);
  return page.evaluate(() => Math.max(...(window as unknown as { tasks: number[] }).tasks));
}

async function pageBack(page: Page) {
  for (let drag = 0; drag < DRAGS; drag++) {
    await page.mouse.move(40, 220);
    await page.mouse.down();
    // Dragging 310 pixels to the right brings earlier periods into view. The steps in between make
    // it a movement instead of a jump.
    await page.mouse.move(350, 220, { steps: 6 });
    await page.mouse.up();
  }
}

async function* walk(page: Page, origin: string) {
  await page.goto(`${origin}/?permissions=granted&language=en-GB`);
  await signIn(page);
  await page.getByRole("tab", { name: "Latest" }).click();
  await page.waitForTimeout(2000);
  const first = await tapTime(page, page.getByRole("tab", { name: "Trends" }));
  yield { name: "the first tiles of Trends", figure: first, limit: 100, unit: "ms" };
  yield {
    name: "blank frames in a fling through Trends",
    figure: await blankFrames(page),
    limit: 0,
    unit: "%",
  };

  await page.getByRole("tab", { name: "Activities" }).click();
  await page.getByRole("tab", { name: "Trends" }).click();
  const opening = await longestTask(page, () =>
    page.getByText("More activities", { exact: false }).first().click(),
  );
  yield { name: "longest task while the page of a trend opens", figure: opening, limit: 50, unit: "ms" };
  const paging = await longestTask(page, () => pageBack(page));
  yield {
    name: "longest task while it is paged to its oldest period",
    figure: paging,
    limit: 50,
    unit: "ms",
  };
}

/** Opens the Trends tab and the page of an insight, with years of data. */
export const trends: Walk = { settings, walk };
