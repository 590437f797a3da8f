/*
 * Adds to the points what the graph needs for its scale: the lowest and highest x and y, and the
 * mean length.
 */
import { mean } from "@framework";
import type {
  KinetraTeeShotsGraphProps,
  TeeShotPoint,
} from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";

type TeeShotPattern = Required<
  Pick<KinetraTeeShotsGraphProps, "dataSource" | "maxValues" | "averageDistance">
>;

/**
 * Without values, `Math.min` would give Infinity and `Math.max` -Infinity, so an empty list gets 0
 * to 0.
 */
const rangeOf = (values: number[]) => (values.length ? [Math.min(...values), Math.max(...values)] : [0, 0]);

export function getTeeShotPattern(dataSource: TeeShotPoint[]): TeeShotPattern {
  const lengths = dataSource.map(({ y }) => y);
  const [minValuesX, maxValuesX] = rangeOf(dataSource.map(({ x }) => x));
  const [minValuesY, maxValuesY] = rangeOf(lengths);
  const averageDistance = lengths.length ? mean(lengths) : 0;
  return { dataSource, maxValues: { minValuesX, maxValuesX, minValuesY, maxValuesY }, averageDistance };
}
