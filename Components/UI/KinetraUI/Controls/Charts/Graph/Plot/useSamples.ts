import { useMemo, useRef } from "react";
import type { GraphSeries } from "../series";

const PIXELS_PER_SAMPLE = 2;

/** Changes in large steps while the user zooms, so that most frames can use the same samples. */
export function useSampleCount(width: number) {
  const held = useRef(0);
  const wanted = width / PIXELS_PER_SAMPLE;
  const ratio = wanted / held.current;
  if (!(ratio >= 0.6 && ratio <= 1.4)) held.current = wanted;
  return Math.floor(held.current);
}

export const useSamples = (series: GraphSeries | undefined, numberOfSamples: number, purpose?: string) =>
  useMemo(
    () => series?.metric.processor(series.data, { numberOfSamples, purpose }) ?? [],
    [series, numberOfSamples, purpose],
  );
