/*
 * Bundles the props of a chart with the sections, labels, viewport, plot and ranges of one
 * drawing, so that the shape functions can share a single argument.
 */
import type { DiscreteChartLabel } from "../DiscreteChartMetric";
import type { Plot } from "../Geometry/plot";
import type { Ranges, ShownMetrics } from "../Geometry/scale";
import type { ChartSection } from "../Geometry/sections";
import type { Viewport } from "../Geometry/viewport";
import type { KinetraDiscreteChartProps } from "../KinetraDiscreteChartProps";

/** All that is needed to draw the chart once. */
export type ChartFrame = {
  props: KinetraDiscreteChartProps;
  sections: ChartSection[];
  labels: DiscreteChartLabel[];
  view: Viewport;
  plot: Plot;
  ranges: Ranges;
  shown: ShownMetrics;
  hasBeenDragged: boolean;
  /**
   * Once true, area charts no longer show the names of their bands.
   */
  hasBeenTouched: boolean;
};
