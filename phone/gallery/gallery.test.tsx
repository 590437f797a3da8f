/*
 * Plays the user's part in a real browser, from a stored picture to the finished cut, and also
 * with a file that is no picture. The promise of pickPicture stays open while the dialogs are
 * worked, so each test starts it first and awaits it only after the last click or key.
 */
import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { gallery } from "./gallery";
import { pickPicture } from "./pickPicture";

/** A picture with a red, a green and a blue stripe. */
async function createFlag() {
  const canvas = Object.assign(document.createElement("canvas"), { width: 300, height: 100 });
  const pen = canvas.getContext("2d")!;
  // Index 2 starts at x = 200, so blue fills the right third.
  ["#f00", "#0f0", "#00f"].forEach((colour, index) => {
    pen.fillStyle = colour;
    pen.fillRect(index * 100, 0, 100, 100);
  });
  return new Promise<Blob>((resolve) => canvas.toBlob((picture) => resolve(picture!)));
}

const options = { width: 50, height: 50, cropping: true };

test("a picture taken before is offered, and cut to what its frame shows", async () => {
  await gallery.save(await createFlag());
  const picked = pickPicture(options);
  await page.getByRole("button", { name: /Taken on/ }).click();
  const choose = page.getByRole("button", { name: "Choose" });
  await expect.element(choose).toHaveFocus();
  page.getByRole("slider", { name: "left to right" }).element().focus();
  // Enough steps to bring the frame to the right end of the picture.
  await userEvent.keyboard("{ArrowRight>40}");
  await choose.click();

  const picture = await createImageBitmap((await picked)!);
  expect([picture.width, picture.height]).toEqual([50, 50]);
  const pen = new OffscreenCanvas(50, 50).getContext("2d")!;
  pen.drawImage(picture, 0, 0);
  // Both edges of the cut must lie in the blue stripe. JPEG changes colours a little, so blue has
  // to lead by more than 100 instead of matching exactly.
  for (const x of [5, 45]) {
    const [red, green, blue] = pen.getImageData(x, 25, 1, 1).data;
    expect(blue).toBeGreaterThan(red + green + 100);
  }
});

test("a file without a picture is told, and the dialog can still be left", async () => {
  const picked = pickPicture(options);
  await expect.element(page.getByRole("button", { name: "Browse files" })).toBeVisible();
  const input = document.querySelector<HTMLInputElement>("input[type=file]")!;
  await userEvent.upload(input, new File(["no picture"], "broken.jpg", { type: "image/jpeg" }));
  await expect.element(page.getByRole("status")).toHaveTextContent("no picture");
  await userEvent.keyboard("{Escape}");
  expect(await picked).toBeNull();
});
