import { drawing } from "@ui/Pictures/drawing";
import { mix } from "@ui/Theme/colors";
import { onCircle, toRadians } from "../Drawing/geometry";
import { arc } from "../Drawing/paths";
import { getRadius, type Ring, type RingPart } from "./ringShape";

type Colors = Pick<RingPart, "start" | "end">;

const CENTRE = { x: 0, y: 0 };
/** In percent: short enough for one plain colour. */
const STEP = 5;
const OVERLAP = 0.5;

/** The same for all rings of a list. */
const wholeCircles = new Map<string, string[]>();

function drawPiece(radius: number, colors: Colors, from: number, to: number) {
  const place = (percent: number) => onCircle(CENTRE, radius, toRadians(3.6 * percent));
  return `<path d="${arc(place(from), place(to), radius, true)}" stroke="${mix(colors, from / 100)}"/>`;
}

function getWholeCircle(radius: number, colors: Colors) {
  const key = [radius, colors.start, colors.end].join();
  const known = wholeCircles.get(key);
  if (known) return known;
  const pieces = Array.from({ length: 100 / STEP }, (_, at) =>
    drawPiece(radius, colors, at * STEP, Math.min((at + 1) * STEP + OVERLAP, 100)),
  );
  wholeCircles.set(key, pieces);
  return pieces;
}

function drawPart(radius: number, { part, start, end }: RingPart) {
  const colors = { start, end };
  const whole = Math.floor(part / STEP);
  const pieces = getWholeCircle(radius, colors).slice(0, whole).join("");
  return whole * STEP < part ? pieces + drawPiece(radius, colors, whole * STEP, part) : pieces;
}

/** A plain circle in one piece, for lists that draw many. */
export function ringPicture(ring: Ring, parts: RingPart[], rotation: number) {
  const circle = parts.map((part) => drawPart(getRadius(ring), part)).join("");
  const look = `transform="rotate(${rotation})" stroke-width="${ring.lineWidth}" stroke-linecap="butt"`;
  return drawing(`<g ${look}>${circle}</g>`, { width: ring.size, height: ring.size });
}
