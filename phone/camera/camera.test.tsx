/*
 * Tests Camera through its handle, with getUserMedia replaced: once by a stream from a canvas,
 * once by a refusal. open renders a view of 300 by 300 points and returns takePhoto, which reads
 * the picture back from the address that capture gives.
 */
import { createRef } from "react";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { render } from "vitest-browser-react";
import { phone } from "../controls";
import { gallery } from "../gallery/gallery";
import { Camera, type CameraHandle, type CameraType } from ".";

beforeEach(() => phone.set({ permissions: "granted" }));
afterEach(() => void vi.restoreAllMocks());

const answerCamera = (answer: () => Promise<MediaStream>) =>
  vi.spyOn(navigator.mediaDevices, "getUserMedia").mockImplementation(answer);

async function open(type: CameraType) {
  const camera = createRef<CameraHandle>();
  const { unmount } = await render(
    <Camera ref={camera} type={type} flash="off" style={{ width: 300, height: 300 }} />,
  );
  return {
    unmount,
    async takePhoto() {
      const { path } = await camera.current!.capture();
      return (await fetch(path)).blob();
    },
  };
}

test("a photo of 12 megapixels is kept as large as its view can show it, and the camera is let go", async () => {
  const canvas = Object.assign(document.createElement("canvas"), { width: 4000, height: 3000 });
  // Drawing creates the context and gives the stream a frame to show.
  canvas.getContext("2d")!.fillRect(0, 0, 1, 1);
  const stream = canvas.captureStream(10);
  answerCamera(async () => stream);
  const { takePhoto, unmount } = await open("back");
  const photo = await takePhoto();
  const { width, height } = await createImageBitmap(photo);
  // The larger of 300 / 4000 and 300 / 3000 is 0.1; times 3 pixels for each point this gives a
  // scale of 0.3, so 4000 by 3000 becomes 1200 by 900.
  expect([width, height]).toEqual([1200, 900]);
  const [newest] = await gallery.list();
  expect((await gallery.read(newest.path)).size).toBe(photo.size);
  await unmount();
  // Unmounting closes the camera in a promise that nobody here can await, so the test looks until
  // the stream has ended.
  await vi.waitFor(() => expect(stream.active).toBe(false));
});

test("where the browser opens no camera, each side has a drawn picture of its own", async () => {
  answerCamera(() => Promise.reject(new DOMException("", "NotAllowedError")));
  const photos = [];
  for (const type of ["back", "front"] as const) {
    const { takePhoto, unmount } = await open(type);
    photos.push(await (await takePhoto()).text());
    await unmount();
  }
  expect(photos[0]).not.toBe(photos[1]);
});
