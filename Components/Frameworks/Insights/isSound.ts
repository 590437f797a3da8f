import type { Insight } from "./Insight";

/** A figure that could not be computed must not reach a sentence. */
export function isSound({ valueComparisons = {}, infos = [] }: Insight): boolean {
  const figures = [
    ...Object.values(valueComparisons).flatMap(({ newValue, oldValue }) => [newValue, oldValue]),
    ...infos.flatMap(({ newValue, oldValue }) => [newValue, oldValue ?? 0]),
  ];
  return figures.every(Number.isFinite);
}
