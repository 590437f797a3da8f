/*
 * Turns a view into a picture, given either as a blob or as an object URL that holds the picture
 * until it is revoked or the page goes.
 */
import { inBrowser } from "../../inBrowser";

/** Null in tests without a page. */
export async function takePicture(view: Element): Promise<Blob | null> {
  if (!inBrowser) return null;
  const { takeSnapshot } = await import("../../snapshot");
  return takeSnapshot(view);
}

export const KinetraViewSnapshotter = {
  async takeSnapshot(view: Element) {
    const picture = await takePicture(view);
    return picture && URL.createObjectURL(picture);
  },
};
