import { drawing } from "@ui/Pictures/drawing";
import { mix } from "@ui/Theme/colors";
import { onCircle, toRadians } from "../Drawing/geometry";
import { arc } from "../Drawing/paths";
import { getRadius, type Ring, type RingPart } from "./ringShape";

type Half = 0 | 50;

const CENTRE = { x: 0, y: 0 };
/** Where the colours stand in a straight gradient, so that they seem evenly spread along the half circle. */
const STOPS = [0, 0.25, 0.75, 1];

/** Kept, because all rings of a list have the same colours. */
const gradients = new Map<string, string>();

function newGradient(id: string, radius: number, { start, end }: RingPart, from: Half) {
  const side = from ? -radius : radius;
  const stops = STOPS.map((offset, step) => {
    const color = mix({ start, end }, (from + (50 * step) / 3) / 100);
    return `<stop offset="${offset}" stop-color="${color}"/>`;
  });
  return `<linearGradient id="${id}" gradientUnits="userSpaceOnUse" x1="${side}" x2="${-side}">${stops.join("")}</linearGradient>`;
}

/** The gradient runs from one side of the ring to the other. */
function drawHalf(radius: number, part: RingPart, from: Half) {
  const to = Math.min(part.part, from + 50);
  if (to <= from) return "";
  const id = part.role + from;
  const key = [id, radius, part.start, part.end].join();
  const gradient = gradients.get(key) ?? newGradient(id, radius, part, from);
  gradients.set(key, gradient);
  const place = (percent: number) => onCircle(CENTRE, radius, toRadians(3.6 * percent));
  return `${gradient}<path d="${arc(place(from), place(to), radius, true)}" stroke="url(#${id})"/>`;
}

/** A simpler ring than `RingStroke`, for lists with many of them. */
export function ringPicture(ring: Ring, parts: RingPart[], rotation: number) {
  const radius = getRadius(ring);
  const halves = parts.map((part) => drawHalf(radius, part, 0) + drawHalf(radius, part, 50));
  const look = `transform="rotate(${rotation})" stroke-width="${ring.lineWidth}" stroke-linecap="butt"`;
  return drawing(`<g ${look}>${halves.join("")}</g>`, { width: ring.size, height: ring.size });
}
