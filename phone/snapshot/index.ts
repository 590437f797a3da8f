import { drawView } from "./drawView";

/** As sharp as the sharpest phone shows it. */
const DENSITY = 3;

/** A PNG of a mounted view, given by its handle. */
export async function takeSnapshot(view: Element): Promise<Blob> {
  const canvas = await drawView(view as HTMLElement, DENSITY);
  return new Promise((resolve, reject) =>
    canvas.toBlob((picture) => (picture ? resolve(picture) : reject(new Error("The view is too large.")))),
  );
}
