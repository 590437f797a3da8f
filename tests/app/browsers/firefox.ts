/*
 * Fits Firefox, driven by Puppeteer, to the tests' `Browser`: an XPath becomes a list of handles,
 * and `steadily` decides which of them to use and when it can be pressed.
 */
import { launch } from "puppeteer-core";
import { PRESS } from "../phone";
import type { Browser } from "./Browser";
import { comeToLight, steadily, WIDTH } from "./steady";

export async function startFirefox(executablePath: string): Promise<Browser> {
  const browser = await launch({ browser: "firefox", executablePath });
  const page = await browser.newPage();
  await page.setViewport({ width: WIDTH, height: 844 });

  const { find, press } = steadily(async (element) => {
    const all = await page.$$(`::-p-xpath(${element})`);
    return all.map((found) => ({
      isSeen: () => found.isVisible(),
      place: () => found.boundingBox(),
      // Puppeteer sends the function's source to the page, so it can use nothing from outside its
      // own body.
      comeToLight: () => found.evaluate(comeToLight as (element: Node) => boolean),
      click: () => found.click({ delay: PRESS }),
      type: (text: string) => found.type(text),
    }));
  });

  return {
    async open(address) {
      await page.goto(address);
    },
    async find(element) {
      await find(element);
    },
    press,
    type: async (field, text) => (await find(field)).type(text),
    // The wrapper lets `body` use `await` and `return`.
    run: <Answer>(body: string) => page.evaluate(`(async () => {${body}})()`) as Promise<Answer>,
    close: () => browser.close(),
  };
}
