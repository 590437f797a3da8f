/*
 * Checks both answers of the phone's own dialog. The text is empty, so Share copies nothing and
 * only downloads the picture.
 */
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { share } from "./share";

test("without a share sheet of the browser the phone shows its own", async () => {
  const offer = () => share({ picture: new Blob(["picture"]), title: "A run", text: "" });
  const cancelled = offer();
  await page.getByRole("button", { name: "Cancel" }).click();
  expect(await cancelled).toBe(false);
  const shared = offer();
  await page.getByRole("button", { name: "Share" }).click();
  expect(await shared).toBe(true);
});
