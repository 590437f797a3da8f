import { clamp } from "../Drawing/geometry";
import type { TimeRange } from "./GraphProps";

/** The graph is `scale` times as wide as the view, and moved `offset` pixels to the left. */
export type Viewport = { scale: number; offset: number };
export type Ground = { width: number; seconds: number };

export const AT_REST: Viewport = { scale: 1, offset: 0 };

/** At the largest zoom a second is two pixels wide. */
const boundScale = (scale: number, { width, seconds }: Ground) =>
  clamp(scale, 1, Math.max(1, (2 * seconds) / width));

/** Limits the offset so that each second of the graph can reach the middle of the view. */
export const slide = (scale: number, offset: number, { width }: Ground): Viewport => ({
  scale,
  offset: clamp(offset, -width / 2, width * scale - width / 2),
});

/** Keeps the middle of the view where it is. */
export function zoom(from: Viewport, factor: number, ground: Ground): Viewport {
  const scale = boundScale(from.scale * factor, ground);
  const middle = ground.width / 2;
  return slide(scale, ((from.offset + middle) * scale) / from.scale - middle, ground);
}

export function toRange({ scale, offset }: Viewport, { width, seconds }: Ground): TimeRange {
  const start = (offset * seconds) / (scale * width);
  return { start, end: start + seconds / scale };
}

export function toViewport({ start, end }: TimeRange, ground: Ground): Viewport {
  const scale = boundScale(ground.seconds / (end - start), ground);
  const middle = (start + end) / 2 / ground.seconds;
  return { scale, offset: middle * ground.width * scale - ground.width / 2 };
}
