import { drawView } from "./drawView";
import { DENSITY } from "./toPixels";

/** In Safari, a timeout of the app may end before React has drawn what the app changed. */
const whenDrawn = () => new Promise((resolve) => requestAnimationFrame(() => setTimeout(resolve)));

export async function takeSnapshot(view: Element): Promise<Blob> {
  await whenDrawn();
  const canvas = await drawView(view as HTMLElement, DENSITY);
  return new Promise((resolve, reject) =>
    canvas.toBlob((picture) => (picture ? resolve(picture) : reject(new Error("The view is too large.")))),
  );
}
