import type { Picture } from "@framework/Pictures/icon";
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import type { GraphRange, RangeCalculator } from "./ranges";

export type { GraphRange };

export type GraphType =
  "workout" | "elevation" | "ascent" | "descent" | "pace" | "speed" | "heartrate" | "cadence";

type ProcessorOptions = {
  /** As many as the view can show. */
  numberOfSamples: number;
  /** Graphs with one are smoothed first, as it needs. */
  purpose?: string;
};
export type Processor = (series: TimeSeries, options: ProcessorOptions) => TimeSeries;

/** The sample under the lens of a graph. */
export type GraphLensInfo = { index: number; x: number; y: number };

/** A step of a workout: its target as percentages of the graph's height. */
export type WorkoutMarkerBand = {
  xStart: number;
  xEnd?: number;
  yMin?: number;
  yMax?: number;
  styleIndex: number;
  relatedType?: GraphType;
};

/** Everything that a view needs to draw one series of an activity. */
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
  /** Times without manual pauses. The pace graph plots speeds. */
  data: TimeSeries;
  markersData?: WorkoutMarkerBand[];
  /** On the scale of `data`. */
  average: number | null;
  rangeCalculator: RangeCalculator;
  processor: Processor;
  formatter(y: number): string;
  downsampleRange(series: TimeSeries, start: number, end: number): { start: number; end: number };
  getPickerValues(lens?: GraphLensInfo | null): { value: string; unit: string; label: string };
  icon: Picture;
  iconLight: Picture;
};
