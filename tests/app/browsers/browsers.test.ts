import { startService } from "@service";
import { expect, test } from "vitest";
import { findFirefox, findWebkitDriver } from "../../../scripts/browsers.mjs";
import type { Browser } from "./Browser";
import { startFirefox } from "./firefox";
import { pause } from "./steady";
import { startWebkit } from "./webkit";

type Engine = {
  name: string;
  program: string | undefined;
  start(program: string): Promise<Browser>;
  /** WebKit on Linux cannot open files in a worker, so everything is fetched again after a reload. */
  forgetsDatabases?: boolean;
};

const ENGINES: Engine[] = [
  { name: "Firefox", program: findFirefox(), start: startFirefox },
  { name: "WebKit", program: findWebkitDriver(), start: startWebkit, forgetsDatabases: true },
];
const PASSWORD = "kinetra2024";
/** The app takes a press that follows sooner for a double tap. */
const BETWEEN_SCREENS = 1100;
const LONGEST_ROAD = 180_000;

const named = (name: string) =>
  `//*[@role="button" or @role="tab" or @role="menuitem"][@aria-label="${name}" or normalize-space(.)="${name}"]`;

const ACTIVITY = `//*[@role="button"][contains(., "km")]`;
/** Screens below have menus as well. */
const MENU_OF_ACTIVITY = `//*[@role="main"][.${named("Back")}]${named("Menu")}`;
/** This tab comes with the first sync, and moves the others. */
const FITNESS_POINTS = `//*[@role="tab"][starts-with(@aria-label, "Fitness Points")]`;

async function findActivities(browser: Browser) {
  await browser.find(FITNESS_POINTS);
  await browser.press(named("Activities"));
  await browser.find(named("Filter")); // until then the tab before is shown, whose cards tell of kilometres too
  await browser.find(ACTIVITY);
}

/** Looks at the upper right corner, where nothing lies on the picture. It is black when the picture is missing. */
const IS_PICTURE_FILLED = `
  const picture = document.querySelector('[role="dialog"] img');
  await picture.decode();
  const pen = new OffscreenCanvas(1, 1).getContext("2d");
  pen.drawImage(picture, picture.naturalWidth - 1, 0, 1, 1, 0, 0, 1, 1);
  const [red, green, blue] = pen.getImageData(0, 0, 1, 1).data;
  return red + green + blue > 0;
`;

async function openComposer(browser: Browser) {
  await browser.press(MENU_OF_ACTIVITY);
  await browser.press(named("SHARE"));
}

async function share(browser: Browser) {
  await browser.press(named("Share"));
  await browser.find(`//*[@role="dialog"]${named("Cancel")}`);
  await expect.poll(() => browser.run(IS_PICTURE_FILLED)).toBe(true);
  await browser.press(named("Cancel"));
}

async function sharePhotoAndScene(browser: Browser) {
  await browser.press(ACTIVITY);
  await openComposer(browser);
  await browser.press(named("Choose a picture"));
  await browser.press(`//*[@role="button"][.="Take a photo"]`);
  await browser.press(`//*[@role="button"][@aria-label="Take a photo"]`);
  await share(browser);
  await openComposer(browser);
  await share(browser);
}

async function takeRoad({ program, start, forgetsDatabases }: Engine) {
  const service = await startService({ port: 0, settings: { faults: [], password: PASSWORD } });
  const browser = await start(program!);
  // a watch would bring another activity while one is pressed
  const address = `${service.url}/?permissions=granted&language=en-GB&watches=away`;
  try {
    await browser.open(address);
    await browser.type(`//input[@type="email"]`, "runner@example.com");
    await browser.type(`//input[@type="password"]`, PASSWORD);
    await browser.press(named("Sign In"));
    await findActivities(browser);
    await sharePhotoAndScene(browser);

    if (!forgetsDatabases) service.control({ services: false });
    await browser.open(address);
    await findActivities(browser);

    service.control({ services: true });
    await browser.press(named("Manage"));
    await browser.press(`//*[@role="button"][starts-with(normalize-space(.), "Edit profile")]`);
    await pause(BETWEEN_SCREENS);
    await browser.press(named("ACCOUNT"));
    await browser.press(named("Sign out"));
    await browser.press(`//*[@role="alertdialog"]${named("Sign out")}`);
    await browser.find(named("Sign In"));
  } finally {
    await browser.close();
    await service.close();
  }
}

for (const engine of ENGINES)
  test.skipIf(!engine.program)(
    `in ${engine.name}: sign in, share an activity with a photo and with its scene, see the activities after a reload, sign out`,
    () => takeRoad(engine),
    LONGEST_ROAD,
  );
