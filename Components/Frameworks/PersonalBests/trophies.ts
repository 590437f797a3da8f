/*
 * Draws three cups that differ in their two colours and their number. Both colours are written
 * straight into the SVG text, which `icon` keeps and encodes only when the `uri` of a cup is first
 * read.
 */
import { icon, type Picture } from "../Pictures/icon";

/**
 * The outline shared by the four shapes of a cup.
 */
const LINE = 'stroke="#444444" stroke-width="2" stroke-linejoin="round" stroke-linecap="round"';

/** A cup with a number on it. */
const trophy = (colour: string, shade: string, place: number): Picture =>
  icon(
    `<svg xmlns="http://www.w3.org/2000/svg" viewBox="0 0 40 40">
      <path d="M11 9H5c0 7 3 10 8 11M29 9h6c0 7-3 10-8 11" fill="none" ${LINE}/>
      <path d="M17 24h6v6h-6z" fill="${shade}" ${LINE}/>
      <path d="M11 5h18v10c0 6-4 10-9 10s-9-4-9-10z" fill="${colour}" ${LINE}/>
      <path d="M12 30h16v5H12z" fill="${shade}" ${LINE}/>
      <text x="20" y="18" text-anchor="middle" font-family="sans-serif" font-weight="bold" font-size="11" fill="#444444">${place}</text>
    </svg>`,
    colour,
    40,
  );

/** Gold, silver and bronze, by `position`. */
export const trophies = [
  trophy("#ffb619", "#d98f00", 1),
  trophy("#d5dae2", "#b0b6c1", 2),
  trophy("#d58f3c", "#a96a20", 3),
];
