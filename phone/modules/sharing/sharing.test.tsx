import { expect, test } from "vitest";
import { page, userEvent } from "vitest/browser";
import { cropPicture } from "./cropPicture";
import { share } from "./share";

/** Red, green and blue, side by side. */
async function createFlag() {
  const canvas = Object.assign(document.createElement("canvas"), { width: 300, height: 100 });
  const pen = canvas.getContext("2d")!;
  ["#f00", "#0f0", "#00f"].forEach((colour, index) => {
    pen.fillStyle = colour;
    pen.fillRect(index * 100, 0, 100, 100);
  });
  return new Promise<Blob>((resolve) => canvas.toBlob((picture) => resolve(picture!)));
}

test("a picture is cut to what its frame shows, unless the dialog is left", async () => {
  const flag = await createFlag();
  const cropped = cropPicture(flag, 50, 50);
  await page.getByRole("button", { name: "Choose" }).click();
  const picture = await createImageBitmap(await cropped);
  expect([picture.width, picture.height]).toEqual([50, 50]);
  const pen = new OffscreenCanvas(50, 50).getContext("2d")!;
  pen.drawImage(picture, 0, 0);
  for (const x of [5, 45]) {
    const [red, green, blue] = pen.getImageData(x, 25, 1, 1).data;
    expect(green).toBeGreaterThan(red + blue + 100);
  }

  const left = expect(cropPicture(flag, 50, 50)).rejects.toThrow("No picture");
  await expect.element(page.getByRole("button", { name: "Choose" })).toBeVisible();
  await userEvent.keyboard("{Escape}");
  await left;
});

test("without a share sheet of the browser the phone shows its own", async () => {
  const isShared = share({ picture: await createFlag(), title: "A run", text: "In the park" });
  await page.getByRole("button", { name: "Cancel" }).click();
  expect(await isShared).toBe(false);
});
