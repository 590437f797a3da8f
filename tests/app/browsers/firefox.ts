import { launch } from "puppeteer-core";
import type { Browser } from "./Browser";

export async function startFirefox(executablePath: string): Promise<Browser> {
  const browser = await launch({ browser: "firefox", executablePath });
  const page = await browser.newPage();
  await page.setViewport({ width: 390, height: 844 });
  const find = (element: string) => page.locator(`::-p-xpath(${element})`);
  return {
    async open(address) {
      await page.goto(address);
    },
    async find(element) {
      await find(element).wait();
    },
    press: (element) => find(element).click(),
    type: (field, text) => find(field).fill(text),
    run: <Answer>(body: string) => page.evaluate(`(async () => {${body}})()`) as Promise<Answer>,
    close: () => browser.close(),
  };
}
