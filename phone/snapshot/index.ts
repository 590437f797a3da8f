import { drawView } from "./drawView";
import { DENSITY } from "./toPixels";

export async function takeSnapshot(view: Element): Promise<Blob> {
  const canvas = await drawView(view as HTMLElement, DENSITY);
  return new Promise((resolve, reject) =>
    canvas.toBlob((picture) => (picture ? resolve(picture) : reject(new Error("The view is too large.")))),
  );
}
