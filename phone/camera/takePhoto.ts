import { toJpeg } from "../gallery/toJpeg";

type Source = HTMLVideoElement | HTMLImageElement;

/** Pixels for each point on the sharpest screens. */
const DENSITY = 3;
const LIGHT_TIME = 300;

const sizeOf = (source: Source) =>
  source instanceof HTMLVideoElement
    ? { width: source.videoWidth, height: source.videoHeight }
    : { width: source.naturalWidth, height: source.naturalHeight };

/** Draws the whole picture, but not larger than the view needs on the sharpest screen. */
function draw(source: Source) {
  const seen = sizeOf(source);
  const { clientWidth, clientHeight } = source;
  const scale = Math.min(1, DENSITY * Math.max(clientWidth / seen.width, clientHeight / seen.height));
  const width = Math.round(seen.width * scale);
  const height = Math.round(seen.height * scale);
  const canvas = Object.assign(document.createElement("canvas"), { width, height });
  canvas.getContext("2d")!.drawImage(source, 0, 0, width, height);
  return canvas;
}

function lighten(canvas: HTMLCanvasElement) {
  const pen = canvas.getContext("2d")!;
  pen.fillStyle = "#fff3";
  pen.fillRect(0, 0, canvas.width, canvas.height);
  return canvas;
}

/** Cameras without a lamp make the picture lighter instead. */
export async function takePhoto(source: Source, isLit: boolean, lamp?: (on: boolean) => Promise<void>) {
  if (!isLit) return toJpeg(draw(source));
  if (!lamp) return toJpeg(lighten(draw(source)));
  await lamp(true);
  try {
    await new Promise((resolve) => setTimeout(resolve, LIGHT_TIME));
    return await toJpeg(draw(source));
  } finally {
    await lamp(false);
  }
}
