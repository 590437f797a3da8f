import type { TimeSeries } from "@framework/Records/ActivityDetails";

type Smoothing = "lots-mwa" | "none";

/** How many samples one mean covers on each side, as a share of all samples. */
const SHARE = 1 / 60;
/** Of a whole day too, a mean must not be longer than one run down the slope. */
const MOST_SECONDS = 60;

/** "lots-mwa" is a moving-window average. The window narrows towards the ends, which keep their values. */
export function smoothData(series: TimeSeries, { type }: { type: Smoothing }): TimeSeries {
  const { length } = series;
  if (type === "none" || length < 3) return series;
  const secondsApart = (series[length - 1][0] - series[0][0]) / (length - 1);
  const reach = Math.ceil(Math.min(length * SHARE, MOST_SECONDS / secondsApart));
  const sums = new Float64Array(length + 1);
  for (let i = 0; i < length; i++) sums[i + 1] = sums[i] + series[i][1];
  return series.map((sample, i) => {
    const side = Math.min(reach, i, length - 1 - i);
    return [sample[0], (sums[i + side + 1] - sums[i - side]) / (2 * side + 1)];
  });
}
