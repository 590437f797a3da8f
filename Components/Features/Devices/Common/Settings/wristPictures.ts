/*
 * Draws a hand wearing a watch once, and mirrors it with a horizontal scale of -1 for the other
 * wrist.
 */
import { drawing } from "@ui/Pictures/drawing";
import { hand } from "@ui/Pictures/hand";
import { at, watch } from "@ui/Pictures/pieces";

const worn = at(0, 62, `<g transform="rotate(90)">${watch("#bdd731")}</g>`, 0.42);

const wrist = (mirror: string) =>
  drawing(`<g transform="scale(${mirror} 1)">${hand}${worn}</g>`, { width: 130, height: 180 });

export const leftWrist = wrist("1");
export const rightWrist = wrist("-1");
