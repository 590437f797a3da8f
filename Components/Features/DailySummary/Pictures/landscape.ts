/*
 * Composes hills, two trees and a cottage under a sky and hands the markup to `drawing`. In SVG
 * later shapes cover earlier ones, so the order in the template is the depth: sky, `above`, far
 * hill, trees and cottage, near hill, `things`.
 */
import { drawing } from "@ui/Pictures/drawing";

export type Weather = { sky: string; far: string; near: string; above: string; house?: string };

/**
 * The point is the foot of the trunk; the crown's tip lies 32 above it.
 */
const tree = (x: number, y: number, color: string) =>
  `<path d="M${x} ${y}v-10"/><path d="M${x - 9} ${y - 8}l9-24 9 24z" fill="${color}"/>`;

const cottage = (x: number, y: number, window: string) =>
  `<path d="M${x} ${y}v-16h26v16z"/><path d="M${x - 5} ${y - 15}l18-14 18 14z" fill="#d9a57c"/>
   <path d="M${x + 9} ${y - 10}h8v8h-8z" fill="${window}"/>`;

/** Hills under a sky. `things` is drawn around the middle of the horizon. */
export function landscape(width: number, height: number, weather: Weather, things = "") {
  const { sky, far, near, above, house = "#ffffff" } = weather;
  // A size of 380 by 80 gives 190 and 57.6. Shapes count from the top left corner, and the outer
  // group then shifts them by half the size, which puts the picture's centre at 0, 0.
  const [middle, ground] = [width / 2, height * 0.72];
  return drawing(
    `<g fill="#ffffff" transform="translate(${-middle} ${-height / 2})">
     <path d="M0 0h${width}v${height}H0z" fill="${sky}" stroke="none"/>
     <g transform="translate(${middle} ${ground})">${above}</g>
     <path d="M-4 ${ground + 4}c${width * 0.2}-34 ${width * 0.36}-34 ${width * 0.52}-8s${width * 0.36} 4 ${width * 0.5}-14v${height}H-4z" fill="${far}"/>
     ${tree(width * 0.16, ground - 2, near)}${tree(width * 0.21, ground - 4, near)}${cottage(width * 0.64, ground + 2, house)}
     <path d="M-4 ${ground + 12}c${width * 0.3} 14 ${width * 0.7} 10 ${width + 8}-6v${height}H-4z" fill="${near}"/>
     <g transform="translate(${middle} ${ground + 10})">${things}</g></g>`,
    { width, height },
  );
}
