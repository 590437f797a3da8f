/*
 * Draws the calendar sheet as an SVG and remembers each picture by day and colour, so lines with
 * the same day of the month share one picture.
 */
import { icon, type Picture } from "@framework";

const drawn = new Map<string, Picture>();

const leaf = (day: number) =>
  `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 24 24" fill="none" stroke="currentColor" stroke-linecap="round" stroke-linejoin="round"><rect x="3.5" y="4.5" width="17" height="16" rx="2"/><path d="M3.5 8.5h17M8 2.5v3.5M16 2.5v3.5"/><text x="12" y="17.6" font-family="sans-serif" font-size="8" font-weight="700" text-anchor="middle" fill="currentColor" stroke="none">${day}</text></svg>`;

/** A calendar sheet with the number of a day. */
export function calendarDay(day: number, color = "#757575"): Picture {
  // Day 12 in the default colour has the key "12#757575".
  const key = `${day}${color}`;
  const picture = drawn.get(key) ?? icon(leaf(day), color);
  drawn.set(key, picture);
  return picture;
}
