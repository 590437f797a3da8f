/*
 * Runs the built page in a browser and checks what people see when a second window opens, when the
 * server is gone and when files fail to load. Each test has its own server and profile, so no
 * window or cache carries over.
 */
import type { Page } from "playwright-core";
import { expect, test } from "vitest";
import { startPhone } from "./phone";
import { serveBuild } from "./serveBuild";

test("the newest window has the app; the older one says so and can take it back", async () => {
  const server = await serveBuild();
  const phone = await startPhone();
  const first = await phone.open(server.address);
  await first.getByRole("textbox", { name: "Email" }).waitFor();
  const second = await phone.context.newPage();
  await second.goto(server.address);
  const notice = { name: "Kinetra is open in another window" };
  await first.getByRole("alertdialog", notice).waitFor();

  await first.getByRole("button", { name: "Use it here" }).click();
  await second.getByRole("alertdialog", notice).waitFor();
  // Counting does not wait, but the other window's notice has already appeared, so the app must be
  // back here by now.
  expect(await first.getByRole("alertdialog").count()).toBe(0);
  await phone.remove();
  await server.close();
});

/**
 * Reduces the addresses in the first cache to plain names: "/assets/pt-BR-AbCd1234.js" loses its
 * path, then the hyphen, eight characters and extension, which leaves "pt-BR".
 */
const namesOfKeptFiles = (page: Page): Promise<string[]> =>
  page.evaluate(`(async () => {
    const [version] = await caches.keys();
    const files = await (await caches.open(version)).keys();
    return files.map(({ url }) => url.replace(/.*\\/|-.{8}\\.\\w+$/g, ""));
  })()`);

test("an app that was opened once opens without its server, in the phone's language, and keeps no other", async () => {
  const server = await serveBuild();
  const phone = await startPhone();
  const page = await phone.open(`${server.address}?language=pt-BR`);
  await page.evaluate(() => navigator.serviceWorker.ready.then(() => undefined));
  await expect.poll(() => namesOfKeptFiles(page)).toEqual(expect.arrayContaining(["pt-BR", "pt"]));
  const kept = await namesOfKeptFiles(page);
  for (const name of ["de", "fr", "montserrat-latin-wght-normal"]) expect(kept).not.toContain(name);
  await server.close();

  // With the server closed, only kept files can answer. The query differs from the first visit, so
  // the page must be found regardless of it.
  await page.goto(`${server.address}?platform=ios`);
  await page.locator("html[data-platform=ios]").waitFor();
  // Calls to the service must fail as they do without a network, not receive a kept page as their
  // answer.
  const answers = page.evaluate(() => fetch("/service/anything").then(() => "answered"));
  await expect(answers).rejects.toThrow("Failed to fetch");
  await phone.remove();
});

test("an app whose files do not all arrive says so, and opens with the next try", async () => {
  const server = await serveBuild();
  const phone = await startPhone();
  const [page] = phone.context.pages();
  const files = "**/assets/opening-*.js";
  await page.route(files, (route) => route.abort());
  await page.goto(server.address);
  await page.getByRole("alertdialog", { name: "Kinetra could not start" }).waitFor();

  await page.unroute(files);
  await page.getByRole("button", { name: "Try again" }).click();
  await page.getByRole("textbox", { name: "Email" }).waitFor();
  await phone.remove();
  await server.close();
});
