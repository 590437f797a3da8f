import { dayjs } from "@framework";
import type { Viewport } from "./Geometry/viewport";

/** A text for screen readers with the days in view. */
export function describeTime({ leftX, width, secondsPerPixel }: Viewport, timeUnitLength: number) {
  const half = timeUnitLength / 2;
  const first = dayjs.unix(leftX + half).format("LL");
  const last = dayjs.unix(leftX + width * secondsPerPixel - half).format("LL");
  return first === last ? first : `${first} – ${last}`;
}
