/*
 * Thins a series to the number of samples a view can show, and finds the sample times that enclose
 * a span. Both expect samples in order of time.
 */
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import { indexAtOrAfter } from "../Series/samples";

/** Largest-Triangle-Three-Buckets: keeps the samples that shape the curve, among them the first and the last. */
export function downsampleData(
  series: TimeSeries,
  { numberOfSamples }: { numberOfSamples: number },
): TimeSeries {
  if (!Number.isInteger(numberOfSamples))
    throw new Error(`numberOfSamples is ${numberOfSamples} not an integer when downsampling data`);
  if (numberOfSamples === 0) return [];
  const { length } = series;
  // The very same array comes back here, not a copy.
  if (numberOfSamples >= length) return series;

  // For 10 samples cut to 5 this is 8 / 3, and the buckets hold the indices 1–2, 3–5 and 6–8. For
  // 1 or 2 the loop does not run, and both ends are kept.
  const every = (length - 2) / (numberOfSamples - 2);
  const kept = [series[0]];
  let keptIndex = 0;
  for (let bucket = 0; bucket < numberOfSamples - 2; bucket++) {
    const start = Math.floor(bucket * every) + 1;
    const end = Math.floor((bucket + 1) * every) + 1;
    const nextEnd = Math.min(Math.floor((bucket + 2) * every) + 1, length);
    let averageX = 0;
    let averageY = 0;
    for (let i = end; i < nextEnd; i++) {
      averageX += series[i][0];
      averageY += series[i][1];
    }
    averageX /= nextEnd - end;
    averageY /= nextEnd - end;

    const [x, y] = series[keptIndex];
    let largest = -1;
    keptIndex = start;
    for (let i = start; i < end; i++) {
      // Twice the triangle's area; halving would not change which is largest.
      const area = Math.abs((x - averageX) * (series[i][1] - y) - (x - series[i][0]) * (averageY - y));
      if (area <= largest) continue;
      largest = area;
      keptIndex = i;
    }
    kept.push(series[keptIndex]);
  }
  kept.push(series[length - 1]);
  return kept;
}

/** The times of the samples around a span; 0 where there is none. */
export const downsampleRange = (series: TimeSeries, start: number, end: number) => {
  const after = indexAtOrAfter(series, start);
  // A sample exactly at the start counts; otherwise the one before it does.
  const before = series[after]?.[0] === start ? after : after - 1;
  return { start: series[before]?.[0] ?? 0, end: series[indexAtOrAfter(series, end)]?.[0] ?? 0 };
};
