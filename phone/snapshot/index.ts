import { snapdom } from "@zumer/snapdom";

const WIDTH = 1080;

/** A PNG of a mounted view, given by its handle, equally wide whatever its size on the screen. */
export async function takeSnapshot(view: Element): Promise<Blob> {
  const pictures = [...view.querySelectorAll("img")];
  await Promise.allSettled([document.fonts.ready, ...pictures.map((picture) => picture.decode())]);
  return snapdom.toBlob(view as HTMLElement, { type: "png", dpr: 1, width: WIDTH, embedFonts: true });
}
