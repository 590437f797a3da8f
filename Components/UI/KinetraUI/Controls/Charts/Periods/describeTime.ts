import { dayjs } from "@framework";
import type { Viewport } from "./Geometry/viewport";

/** Only browsers bend the months of Czech and Slovak, but they take all English for American. */
function writeDay(seconds: number) {
  const day = dayjs.unix(seconds);
  const language = dayjs.locale();
  if (language === "en") return day.format("LL");
  return day.toDate().toLocaleDateString(language, { calendar: "gregory", dateStyle: "long" });
}

/** A text for screen readers with the days in view. */
export function describeTime({ leftX, width, secondsPerPixel }: Viewport, timeUnitLength: number) {
  const half = timeUnitLength / 2;
  const first = writeDay(leftX + half);
  const last = writeDay(leftX + width * secondsPerPixel - half);
  return first === last ? first : `${first} – ${last}`;
}
