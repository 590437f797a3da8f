/*
 * Takes real snapshots of a small view and checks the colours of single points in them. Each layer
 * has its own colour: a photo at the back, a half transparent band at the left, and text made of
 * solid blocks, so one pixel tells whether a layer was drawn and where.
 */
import { findNodeHandle, Image, StyleSheet, TextInput, View } from "react-native";
import { expect, test } from "vitest";
import { render } from "vitest-browser-react";
import { takeSnapshot } from ".";

const SIZE = 100;

/**
 * The result is an address that works only until it is revoked, which the last test uses.
 */
async function newPhoto(colour: string) {
  const canvas = Object.assign(document.createElement("canvas"), { width: 1200, height: 1200 });
  const pen = canvas.getContext("2d")!;
  pen.fillStyle = colour;
  pen.fillRect(0, 0, canvas.width, canvas.height);
  return URL.createObjectURL(await new Promise<Blob>((done) => canvas.toBlob((photo) => done(photo!))));
}

const Canvas = ({ photo, text }: { photo: string; text: string }) => (
  <View style={styles.canvas}>
    <Image source={{ uri: photo }} style={StyleSheet.absoluteFill} />
    <View style={styles.band} />
    <TextInput
      multiline
      defaultValue={text}
      placeholder="████"
      placeholderTextColor="#ff0"
      style={styles.text}
    />
  </View>
);

/** Takes a picture of the view. The result gives the colour at a point. */
async function photograph(container: HTMLElement) {
  const handle = findNodeHandle(container.firstElementChild as unknown as View) as unknown as Element;
  const picture = await createImageBitmap(await takeSnapshot(handle));
  // Three pixels for each point, so 100 points give 300 pixels.
  expect([picture.width, picture.height]).toEqual([3 * SIZE, 3 * SIZE]);
  const pen = new OffscreenCanvas(picture.width, picture.height).getContext("2d")!;
  pen.drawImage(picture, 0, 0);
  // Takes points, not pixels, and leaves out the opacity.
  return (x: number, y: number) => [...pen.getImageData(3 * x, 3 * y, 1, 1).data.slice(0, 3)];
}

test("a picture of a view holds the photo just set, what lies over it, and the part of a long text that is seen", async () => {
  const { container, rerender } = await render(<Canvas photo={await newPhoto("#f00")} text="" />);
  const empty = await photograph(container);
  expect(empty(50, 90)).toEqual([255, 0, 0]);
  // Black at half opacity over red: 255 * 0.5 = 127.5, drawn as 127.
  expect(empty(10, 90)).toEqual([127, 0, 0]);
  expect(empty(45, 10)).toEqual([255, 255, 0]);

  // The new key mounts a fresh field, since a default value counts only at mounting. The blocks
  // are on the sixth line, which begins at 5 * 20 = 100. The breaks after them make 8 lines, 160
  // high, so a field of 60 can scroll by just that 100. The control character is one that XML
  // forbids and would spoil the drawing if it stayed.
  await rerender(<Canvas key="long" photo={await newPhoto("#00f")} text={"\n\u000b\n\n\n\n████\n\n"} />);
  container.querySelector("textarea")!.scrollTop = 100;
  const long = await photograph(container);
  expect(long(50, 90)).toEqual([0, 0, 255]);
  // Green at the top means that the copy was moved up by the scrolled distance.
  expect(long(45, 10)).toEqual([0, 255, 0]);
});

test("an image that cannot be fetched any more is left out of the picture", async () => {
  const photo = await newPhoto("#f00");
  const { container } = await render(<Canvas photo={photo} text="████" />);
  // The page must have loaded the photo before its address is revoked, so that only the snapshot's
  // own fetch fails.
  await expect.poll(() => container.querySelector("img")).toHaveProperty("complete", true);
  URL.revokeObjectURL(photo);
  const colourAt = await photograph(container);
  expect(colourAt(45, 10)).toEqual([0, 255, 0]);
});

/**
 * The margin at the left would shift the picture by 20 points if the copy kept it.
 */
const styles = StyleSheet.create({
  canvas: { width: SIZE, height: SIZE, marginLeft: 20 },
  band: { position: "absolute", width: 20, height: SIZE, backgroundColor: "#000", opacity: 0.5 },
  text: { marginLeft: 30, width: 70, height: 60, fontSize: 20, lineHeight: 20, color: "#0f0" },
});
