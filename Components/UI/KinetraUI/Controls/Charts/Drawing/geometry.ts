export type Point = { x: number; y: number };
export type Size = { width: number; height: number };

export const clamp = (value: number, min: number, max: number) => Math.min(Math.max(value, min), max);

export const toRadians = (degrees: number) => (degrees * Math.PI) / 180;

/** Angles are in radians. 0 points to the right, and they grow clockwise. */
export const onCircle = (centre: Point, radius: number, angle: number): Point => ({
  x: centre.x + radius * Math.cos(angle),
  y: centre.y + radius * Math.sin(angle),
});
