/*
 * Puts the bear together from strings of SVG. They have no svg element of their own and take the
 * outline's colour and round ends from the one around them. bear paints the arms first, so that
 * the shirt overlaps their upper ends, and the head last.
 */
import { at } from "./pieces";

const FUR = "#8a5a3c";
const MUZZLE = "#e8cdb4";
const SHIRT = "#bdd731";

/**
 * Paints the same way twice: 17 wide in the inherited outline colour, then 12 wide in FUR, which
 * leaves an edge of (17 - 12) / 2 = 2.5 on either side.
 */
const arm = (way: string) =>
  `<path d="${way}" stroke-width="17"/><path d="${way}" stroke="${FUR}" stroke-width="12"/>`;

/** Drawn from the shoulder. */
export const arms = {
  down: `${arm("M-36 34c-8 8-10 16-9 26")}${arm("M36 34c8 8 10 16 9 26")}`,
  waving: `${arm("M-36 34c-8 8-10 16-9 26")}${arm("M36 34c14-6 20-20 20-36")}`,
  cheering: `${arm("M-36 34c-14-6-20-20-20-36")}${arm("M36 34c14-6 20-20 20-36")}`,
};

/** The mouth, and what else shows how the bear feels. */
export const moods = {
  glad: `<path d="M-7 15c4 5 10 5 14 0"/>`,
  worried: `<path d="M-7 19c4-5 10-5 14 0M-19-13l10-4M19-13l-10-4"/>`,
};

/** 72 by 72. */
export const bearHead = (mood = moods.glad) =>
  `<g fill="${FUR}"><circle cx="-25" cy="-24" r="11"/><circle cx="25" cy="-24" r="11"/>
  <path d="M0-34c21 0 33 13 33 32S21 31 0 31-33 17-33-2s12-32 33-32z"/></g>
  <ellipse cy="12" rx="15" ry="12" fill="${MUZZLE}" stroke="none"/>
  <path d="M-5 5h10l-5 5z" fill="#444444" stroke-width="2"/><g stroke-width="2">${mood}</g>
  <g fill="#444444" stroke="none"><circle cx="-13" cy="-5" r="3.4"/><circle cx="13" cy="-5" r="3.4"/></g>`;

/** The app's bear, 100 by 130. */
export const bear = (pose: string = arms.down, shirt = SHIRT) =>
  `${pose}<path d="M-42 68c0-40 14-56 42-56s42 16 42 56z" fill="${shirt}"/>
  ${at(0, -22, bearHead())}`;
