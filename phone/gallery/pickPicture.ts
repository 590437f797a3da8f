/*
 * Leads from choosing through optional cropping to a JPEG. A null from either dialog skips the
 * later steps and becomes the result.
 */
import { choosePicture } from "./choosePicture";
import { cropPicture, MOST_ZOOM } from "./cropPicture";
import { toJpeg } from "./toJpeg";

type Options = { width: number; height: number; cropping: boolean };

/** Null if the user has left one of the dialogs. */
export async function pickPicture({ width, height, cropping }: Options) {
  // For 50 by 80 with cropping, the limit is 80 * MOST_ZOOM.
  const side = cropping ? MOST_ZOOM * Math.max(width, height) : Number.POSITIVE_INFINITY;
  const chosen = await choosePicture(side);
  const picture = chosen && cropping ? await cropPicture(chosen, width, height) : chosen;
  return picture && toJpeg(picture);
}
