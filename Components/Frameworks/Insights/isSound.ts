import type { Insight } from "./Insight";

/** False when a figure could not be computed: no text may show it. */
export function isSound({ valueComparisons = {}, infos = [] }: Insight): boolean {
  const figures = [
    ...Object.values(valueComparisons).flatMap(({ newValue, oldValue }) => [newValue, oldValue]),
    ...infos.flatMap(({ newValue, oldValue }) => [newValue, oldValue ?? 0]),
  ];
  return figures.every(Number.isFinite);
}
