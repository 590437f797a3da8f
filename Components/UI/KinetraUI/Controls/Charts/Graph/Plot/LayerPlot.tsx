/*
 * Draws one layer, either as a curve or as the steps of a workout, and sets off the highlighted
 * part. A curve gets the range itself, while steps are drawn whole and darkened outside it. Both
 * start from the same range, limited to the times of the graph.
 */
import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import type { KinetraGraphProps, TimeRange } from "../GraphProps";
import type { Scene } from "../Scene";
import { WorkoutMarkers } from "../Workout/WorkoutMarkers";
import { Darkening } from "./Darkening";
import { SeriesPlot } from "./SeriesPlot";
import type { Layer } from "./useLayers";

type LayerPlotProps = { scene: Scene; layer: Layer; graph: KinetraGraphProps; hasLens: boolean };

/** Moves both ends to samples that are drawn: thinning has removed many. */
function snapToSamples({ start, end }: TimeRange, { series, samples }: Layer): TimeRange {
  // There is nothing to snap to, so the range stays as it is.
  if (!samples.length) return { start, end };
  const last = samples[samples.length - 1][0];
  const range = series.metric.downsampleRange(samples, start, end);
  // If the samples end at 3590, an end of 3600 becomes 3590.
  return { start: range.start, end: end > last ? last : range.end };
}

export function LayerPlot({ scene, layer, graph, hasLens }: LayerPlotProps) {
  const { showMarkers = "none", primaryMetric, highlight } = graph;
  const { min, max } = scene.frame.times;
  // Without a highlight this stays empty, and nothing is snapped or darkened.
  const stretch = highlight && {
    start: clamp(highlight.start, min, max),
    end: clamp(highlight.end, min, max),
  };
  if (layer.series.metric.graphType !== "markers")
    return <SeriesPlot scene={scene} layer={layer} highlight={stretch && snapToSamples(stretch, layer)} />;
  // Comes after the curves, so this option hides only steps.
  if (showMarkers === "none") return null;
  return (
    <>
      <WorkoutMarkers
        scene={scene}
        series={layer.series}
        isSecondary={layer.side === "right"}
        primaryType={primaryMetric?.type}
        withDots={showMarkers === "full"}
        hasLens={hasLens}
      />
      {stretch && <Darkening scene={scene} range={stretch} />}
    </>
  );
}
