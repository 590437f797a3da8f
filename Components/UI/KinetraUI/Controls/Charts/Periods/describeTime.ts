import { dayjs } from "@framework";
import { type ChartSection, findSection } from "./Geometry/sections";
import type { Viewport } from "./Geometry/viewport";

/** A week, month or year is told as a whole if at least this share of it is in view. */
const NEARLY_ALL = 0.95;

/** Only browsers bend the months of Czech and Slovak, but they take all English for American. */
function writeDay(seconds: number) {
  const day = dayjs.unix(seconds);
  const language = dayjs.locale();
  if (language === "en") return day.format("LL");
  return day.toDate().toLocaleDateString(language, { calendar: "gregory", dateStyle: "long" });
}

/** Charts show a little more than the period in their middle. */
function getTimes({ leftX, width, secondsPerPixel }: Viewport, unit: number, sections: ChartSection[]) {
  const rightX = leftX + width * secondsPerPixel;
  const section = sections[findSection(sections, (leftX + rightX) / 2)];
  if (!section) return [leftX, rightX];
  const { start } = section;
  const end = start + section.length * unit;
  const seen = Math.min(end, rightX) - Math.max(start, leftX);
  return seen < NEARLY_ALL * (end - start) ? [leftX, rightX] : [start, end];
}

/** A text for screen readers with the days in view. */
export function describeTime(view: Viewport, timeUnitLength: number, sections: ChartSection[]) {
  const [start, end] = getTimes(view, timeUnitLength, sections);
  const half = timeUnitLength / 2;
  const first = writeDay(start + half);
  const last = writeDay(end - half);
  return first === last ? first : `${first} – ${last}`;
}
