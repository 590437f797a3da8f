import { snapdom } from "@zumer/snapdom";

/** A PNG of a mounted view, given by its handle, `width` pixels wide whatever its size on the screen. */
export async function takeSnapshot(view: Element, width = 1080): Promise<Blob> {
  const pictures = [...view.querySelectorAll("img")];
  await Promise.allSettled([document.fonts.ready, ...pictures.map((picture) => picture.decode())]);
  return snapdom.toBlob(view as HTMLElement, { type: "png", dpr: 1, width, embedFonts: true });
}
