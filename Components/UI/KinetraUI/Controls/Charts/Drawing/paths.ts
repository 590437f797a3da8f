/*
 * Builds SVG path data from points, which `at` rounds to two decimals.
 */
import type { Point } from "./geometry";

const at = ({ x, y }: Point) => `${x.toFixed(2)} ${y.toFixed(2)}`;

export const polyline = (points: Point[]) =>
  points.map((point, index) => `${index ? "L" : "M"}${at(point)}`).join("");

/** Takes the shorter way around the circle. */
export const arc = (from: Point, to: Point, radius: number, isClockwise: boolean) =>
  `M${at(from)}A${radius} ${radius} 0 0 ${isClockwise ? 1 : 0} ${at(to)}`;

/**
 * Two half circles, because an arc that ends where it began draws nothing.
 */
export const circle = (x: number, y: number, radius: number) =>
  `M${x - radius} ${y}a${radius} ${radius} 0 1 0 ${2 * radius} 0a${radius} ${radius} 0 1 0 ${-2 * radius} 0`;
