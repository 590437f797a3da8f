/*
 * Returns a function that prepares a series for a graph: it smooths it if the purpose is
 * "summary", downsamples it and remembers the outcome. Both maps are keyed by the series object
 * itself, so a series changed in place would still get its old samples.
 */
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import { downsampleData } from "./downsampleData";
import type { Processor } from "./GraphMetric";
import { smoothData } from "./smoothData";

type Result = { purpose?: string; samples: TimeSeries };

/**
 * Smooths series and reduces their samples for drawing. Results are kept until another number of samples is
 * asked for.
 */
export function newProcessor(): Processor {
  const results = new Map<TimeSeries, Result>();
  // Outlives a new number of samples, because smoothing does not depend on it.
  const summaries = new Map<TimeSeries, TimeSeries>();
  let lastNumber = 0;

  function smooth(series: TimeSeries) {
    const smoothed = summaries.get(series) ?? smoothData(series, { type: "lots-mwa" });
    summaries.set(series, smoothed);
    return smoothed;
  }

  return (series, { numberOfSamples, purpose }) => {
    if (numberOfSamples !== lastNumber) results.clear();
    lastNumber = numberOfSamples;
    const known = results.get(series);
    // One result is kept per series, so asking with another purpose replaces it.
    if (known && known.purpose === purpose) return known.samples;
    const samples = downsampleData(purpose === "summary" ? smooth(series) : series, { numberOfSamples });
    results.set(series, { purpose, samples });
    return samples;
  };
}
