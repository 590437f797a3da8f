import type { Page } from "playwright-core";
import { startService } from "../../service";
import { startPhone } from "../app/phone";

export type AppLine = { name: string; figure: number; limit: number; unit?: string };

const ACTIVITIES = 5000;
const PASSWORD = "bench-password";
const ROUNDS = 9;
const ADDRESS = "/?permissions=granted&language=en-GB";

const median = (values: number[]) => values.sort((a, b) => a - b)[values.length >> 1];

/** Waits in the page itself, frame by frame, for the one that shows what the selector finds. */
const frameShowing = (selector: string) => `new Promise((resolve) => {
  requestAnimationFrame(function look() {
    if (document.querySelector(${JSON.stringify(selector)})?.textContent)
      requestAnimationFrame(() => resolve(performance.now()));
    else requestAnimationFrame(look);
  });
})`;

async function openingTime(page: Page, address: string, selector: string): Promise<number> {
  await page.goto("about:blank");
  await page.goto(address, { waitUntil: "commit" });
  return page.evaluate(frameShowing(selector));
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

async function firstPaints(page: Page, address: string) {
  const times: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    await page.goto("about:blank");
    await page.goto(address);
    times.push(await firstPaint(page));
  }
  return median(times);
}

export async function appLines(dist: string): Promise<AppLine[]> {
  const service = await startService({
    port: 0,
    dist,
    settings: { faults: [], password: PASSWORD, activities: ACTIVITIES },
  });
  const phone = await startPhone();
  const lines: AppLine[] = [];
  try {
    const address = service.url + ADDRESS;
    const page = await phone.open(address);
    lines.push({
      name: "first paint, nothing stored",
      figure: await firstPaints(page, address),
      limit: 500,
      unit: "ms",
    });

    await page.getByRole("textbox", { name: "Email" }).fill("runner@example.com");
    await page.getByRole("textbox", { name: "Password" }).fill(PASSWORD);
    await page.getByRole("button", { name: "Sign In" }).click();
    await page.getByRole("button", { name: /ago/ }).first().waitFor();
    await page.waitForTimeout(5_000);
    lines.push({
      name: "first paint, 5,000 activities stored",
      figure: await firstPaints(page, address),
      limit: 500,
      unit: "ms",
    });

    const app: number[] = [];
    const bare: number[] = [];
    for (let round = 0; round < ROUNDS; round++) {
      app.push(await openingTime(page, address, "#root [role=button]"));
      bare.push(await openingTime(page, `${service.url}/tests/bench/rows.html`, "#line"));
    }
    console.log(`  opened in ${median(app).toFixed(0)} ms, the bare page in ${median(bare).toFixed(0)} ms`);
    lines.push({
      name: "address to first rows / bare page reading them",
      figure: median(app) / median(bare),
      limit: 1.5,
    });
  } finally {
    await phone.remove();
    await service.close();
  }
  return lines;
}
