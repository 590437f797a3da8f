import type { Page } from "playwright-core";
import { tapTime } from "./app";
import { median } from "./measuring";
import type { Walk } from "./run";

const LIMIT = 500;
/** The best of these counts, because other work on the machine can slow one down. */
const ATTEMPTS = 3;
const ROUNDS = 5;
const FRAMES = 60;

/** A camera with 12 megapixels, whose picture is full of detail. */
const CAMERA = `navigator.mediaDevices.getUserMedia = async () => {
  const canvas = Object.assign(document.createElement("canvas"), { width: 4000, height: 3000 });
  const pen = canvas.getContext("2d");
  for (let at = 0; at < 20000; at++) {
    pen.fillStyle = "hsl(" + 7 * at + " 80% 50%)";
    pen.fillRect((977 * at) % 4000, (577 * at) % 3000, 60, 60);
  }
  return canvas.captureStream(10);
}`;

const press = (page: Page, name: string) => page.getByRole("button", { name, exact: true }).click();

async function openComposer(page: Page, origin: string) {
  await page.goto(`${origin}/tests/screens/phone.html?permissions=granted&language=en-GB&screen=ShareView`);
  await page.getByRole("slider").waitFor();
  await page.waitForTimeout(2000);
}

/** Time from the tap on "Share" until the first share sheet since the app was opened. */
async function firstSheet(page: Page, origin: string) {
  await openComposer(page, origin);
  await press(page, "Choose a picture");
  await page.getByText("Take a photo").click();
  await page.getByLabel("Take a photo").click();
  const share = page.getByRole("button", { name: "Share", exact: true });
  await share.waitFor();
  await page.waitForTimeout(1000);
  return tapTime(page, share, `document.querySelector('[role="dialog"] img')`);
}

async function fastestSheet(page: Page, origin: string) {
  let fastest = Number.POSITIVE_INFINITY;
  for (let attempt = 0; attempt < ATTEMPTS && fastest > LIMIT; attempt++)
    fastest = Math.min(fastest, await firstSheet(page, origin));
  return fastest;
}

/** Time for a number of frames while the mouse moves. */
async function framesTime(
  page: Page,
  { x, y, width, height }: { x: number; y: number; width: number; height: number },
) {
  const time = page.evaluate<number>(`new Promise((resolve) => {
    const start = performance.now();
    let frames = 0;
    requestAnimationFrame(function look(now) {
      if (++frames > ${FRAMES}) resolve(now - start);
      else requestAnimationFrame(look);
    });
  })`);
  for (let step = 0; step < FRAMES; step++) {
    await page.mouse.move(x + (width * (step % 30)) / 30, y + height / 2);
    await page.waitForTimeout(10);
  }
  return time;
}

/** Part of the frames that a drag of the slider loses, compared with the same movement of a mouse that drags nothing. */
async function droppedFrames(page: Page) {
  const slider = (await page.getByRole("slider").boundingBox())!;
  const dropped: number[] = [];
  for (let round = 0; round < ROUNDS; round++) {
    const idle = await framesTime(page, slider);
    await page.mouse.down();
    dropped.push(100 * Math.max(0, 1 - idle / (await framesTime(page, slider))));
    await page.mouse.up();
  }
  return median(dropped);
}

async function* walk(page: Page, origin: string) {
  await page.addInitScript(CAMERA);
  await openComposer(page, origin);
  yield {
    name: "frames dropped by a drag of the opacity",
    figure: await droppedFrames(page),
    limit: 5,
    unit: "%",
  };
  const sheet = await fastestSheet(page, origin);
  yield {
    name: "from Share to the first sheet, with a photo of 12 megapixels",
    figure: sheet,
    limit: LIMIT,
    unit: "ms",
  };
}

export const sharing: Walk = { walk };
