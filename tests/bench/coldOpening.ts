import { setTimeout as wait } from "node:timers/promises";
import type { Page } from "playwright-core";
import type { Phone } from "../app/phone";
import { barePage, cards, compareOpenings, farAway, homePage, signIn } from "./app";
import { startBrowser } from "./coldBrowser";
import type { Walk } from "./run";

type Opening = { address: string; shown: string; times: number[] };

/** Single openings vary by a third. */
const ROUNDS = 25;
/** Openings that are not measured. In these the browser stores compiled code, when the page has been open for a while. */
const WARM_UPS = 2;
const LOOK = 2500;
/** How many times slower the processor is, as in a cheap phone. */
const SLOWNESS = 4;
/** Quiet machines measure 1.2 to 1.6: the longer the browser itself takes to start, the less the app weighs. */
const LIMIT = 1.7;

/** Time from the start of the browser. */
async function openingTime(profile: string, { address, shown }: Opening, look: number) {
  const start = Date.now();
  const { ask, close } = await startBrowser(profile);
  await ask("Emulation.setCPUThrottlingRate", { rate: SLOWNESS });
  await ask("Page.navigate", { url: address });
  const expression = `${shown}.then((time) => performance.timeOrigin + time)`;
  const { result } = await ask("Runtime.evaluate", { expression, awaitPromise: true });
  await ask("Emulation.setCPUThrottlingRate", { rate: 1 });
  await wait(look);
  await close();
  return result.value - start;
}

async function* walk(page: Page, origin: string, phone: Phone) {
  await page.goto(homePage(origin));
  await signIn(page);
  await phone.close();

  const bare: Opening = { ...barePage(origin), times: [] };
  const app = (language: string): Opening => ({
    address: homePage(origin, language),
    shown: cards,
    times: [],
  });
  const openings = { English: app("en-GB"), German: app("de") };
  const sideBySide = [openings.English, bare, openings.German];
  for (let round = -WARM_UPS; round < ROUNDS; round++)
    for (const opening of sideBySide) {
      const time = await openingTime(phone.profile, opening, round < 0 ? LOOK : 0);
      if (round >= 0) opening.times.push(time);
    }

  for (const [language, { times }] of Object.entries(openings))
    yield {
      name: `the same from the start of the browser, on a slow phone, in ${language}`,
      figure: compareOpenings(times, bare.times),
      limit: LIMIT,
    };
}

/** Opens the app as phones mostly do: nothing of it is left in memory. */
export const coldOpening: Walk = { settings: farAway, walk };
