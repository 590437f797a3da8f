import { toJpeg } from "../gallery/toJpeg";
import type { Lens } from "./openLens";

/** Pixels for each point on the sharpest screens. */
const DENSITY = 3;
const LIGHT_TIME = 300;

const sizeOf = (element: Lens["element"]) =>
  element instanceof HTMLVideoElement
    ? { width: element.videoWidth, height: element.videoHeight }
    : { width: element.naturalWidth, height: element.naturalHeight };

/** Draws the whole picture, but not larger than the view needs on the sharpest screen. */
function draw({ element, light }: Lens, isLit: boolean) {
  const seen = sizeOf(element);
  const { clientWidth, clientHeight } = element;
  const scale = Math.min(1, DENSITY * Math.max(clientWidth / seen.width, clientHeight / seen.height));
  const width = Math.round(seen.width * scale);
  const height = Math.round(seen.height * scale);
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  const pen = canvas.getContext("2d")!;
  pen.drawImage(element, 0, 0, width, height);
  if (!isLit || light) return canvas;
  pen.fillStyle = "#fff3"; // makes the picture lighter, in place of a lamp
  pen.fillRect(0, 0, width, height);
  return canvas;
}

export async function takePhoto(lens: Lens, isLit: boolean) {
  if (!isLit || !lens.light) return toJpeg(draw(lens, isLit));
  await lens.light(true);
  try {
    await new Promise((resolve) => setTimeout(resolve, LIGHT_TIME));
    return await toJpeg(draw(lens, isLit));
  } finally {
    await lens.light(false);
  }
}
