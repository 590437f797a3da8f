/*
 * Draws ten battery pictures once, when the module loads, and picks one by charge: 35 gives index
 * 3, the picture for 40.
 */
import { drawing } from "@ui/Pictures/drawing";

const LOW = "#d93025";
const FULL = "#079e5f";

const levels = [10, 20, 30, 40, 50, 60, 70, 80, 90, 100].map((level) => {
  // The bar is 15 wide at 100 and 3 wide at 20, which is still drawn in the low colour.
  const charge = `<rect x="-8.5" y="-3.5" width="${0.15 * level}" height="7" rx="1" fill="${level > 20 ? FULL : LOW}" stroke="none"/>`;
  const shell = `<g stroke-width="1.5"><rect x="-11" y="-6" width="20" height="12" rx="3"/><path d="M11.5-2v4"/></g>`;
  return drawing(shell + charge, { width: 26, height: 16 });
});

/** `charge` is in percent, and rounded up to the next picture. */
export const batteryPicture = (charge: number) => levels[Math.min(Math.floor(charge / 10), 9)];
