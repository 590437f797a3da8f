/*
 * Makes a picture of a map: whenDrawn waits for the drawing, takePicture joins the map's canvases
 * and the markers on one canvas, and writePicture stores it as a PNG.
 */
import type OlMap from "ol/Map";
import { files } from "#phone/files";
import { phone } from "../../controls";
import { drawView } from "../../snapshot/drawView";

const LONGEST_WAIT = 3000;

/** Completes with false if parts of the map, such as tiles, are still missing after some time. */
export function whenDrawn(map: OlMap) {
  return new Promise<boolean>((resolve) => {
    // Listens before asking for a frame, so that the event cannot be missed.
    map.once("rendercomplete", () => resolve(true));
    map.render();
    // Whichever comes first decides; a promise ignores later calls of resolve.
    setTimeout(() => resolve(false), LONGEST_WAIT);
  });
}

export async function takePicture(map: OlMap) {
  // The drawn markers also set the size of the whole picture, in device pixels.
  const markers = await drawView(map.getOverlayContainer()!, devicePixelRatio);
  const picture = document.createElement("canvas");
  Object.assign(picture, { width: markers.width, height: markers.height });
  const context = picture.getContext("2d")!;
  for (const ground of map.getViewport()!.querySelectorAll<HTMLCanvasElement>(".ol-layer canvas")) {
    context.fillStyle = ground.parentElement!.style.backgroundColor;
    context.fillRect(0, 0, picture.width, picture.height);
    context.drawImage(ground, 0, 0);
  }
  // Last, so that the markers lie above the ground and the lines.
  context.drawImage(markers, 0, 0);
  return picture;
}

/** Writes the picture to the folder in which apps expect pictures of maps. */
export async function writePicture(picture: HTMLCanvasElement) {
  const start =
    phone.state.platform === "ios" ? `${files.documents}/snapshot-` : `${files.caches}/AirMapSnapshot`;
  // The random digits keep apart two pictures from the same millisecond.
  const path = `${start}${Date.now()}${Math.random().toString().slice(2)}.png`;
  const blob = await new Promise<Blob | null>((resolve) => picture.toBlob(resolve));
  if (!blob) throw new Error("The map could not be drawn as a picture.");
  await files.writeBytes(path, new Uint8Array(await blob.arrayBuffer()));
  return `file://${path}`;
}
