import type { Picture } from "@framework/Pictures/icon";
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import type { GraphRange, RangeCalculator } from "./ranges";

export type { GraphRange };

export type GraphType =
  "workout" | "elevation" | "ascent" | "descent" | "pace" | "speed" | "heartrate" | "cadence";

type ProcessorOptions = {
  /** As many as the view can show. */
  numberOfSamples: number;
  /** "summary" smooths the series first. */
  purpose?: string;
};
export type Processor = (series: TimeSeries, options: ProcessorOptions) => TimeSeries;

/** The sample that the user points at. */
export type GraphLensInfo = { index: number; x: number; y: number };

/** The target of a workout's step, in percent of the graph's height. */
export type WorkoutMarkerBand = {
  xStart: number;
  xEnd?: number;
  yMin?: number;
  yMax?: number;
  styleIndex: number;
  relatedType?: GraphType;
};

/** One series of an activity, with all that is needed to draw it. */
export type GraphMetric = {
  graphType: "solid" | "ascents" | "descents" | "line" | "markers";
  type: GraphType;
  label: string;
  /** Of `value`. */
  unit: string;
  value: string;
  colorType: "normal" | "heat" | "markers";
  secondaryColorType?: "secondaryMarkers";
  /** Boundaries of the heart-rate zones. */
  colorScale?: number[];
  /** Times do not count manual pauses. The pace graph has speeds here. */
  data: TimeSeries;
  markersData?: WorkoutMarkerBand[];
  /** On the same scale as `data`. */
  average: number | null;
  rangeCalculator: RangeCalculator;
  processor: Processor;
  formatter(y: number): string;
  downsampleRange(series: TimeSeries, start: number, end: number): { start: number; end: number };
  getPickerValues(lens?: GraphLensInfo | null): { value: string; unit: string; label: string };
  icon: Picture;
  iconLight: Picture;
};
