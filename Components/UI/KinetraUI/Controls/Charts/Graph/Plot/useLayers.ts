import type { TimeSeries } from "@framework";
import type { KinetraGraphProps, PlotGradientName } from "../GraphProps";
import { type GraphSeries, getSeries } from "../series";
import { useSampleCount, useSamples } from "./useSamples";

export type Layer = {
  side: "left" | "right";
  series: GraphSeries;
  /** No more than the screen can show. */
  samples: TimeSeries;
  gradient: PlotGradientName;
  /** Id of its gradient. */
  color: string;
  lineWidth?: number;
};

function useLayer(layer: Omit<Layer, "series" | "samples">, graph: KinetraGraphProps, count: number) {
  const metric = layer.side === "left" ? graph.primaryMetric : graph.secondaryMetric;
  const series = metric ? getSeries(metric) : undefined;
  const samples = useSamples(series, count, graph.purpose);
  return series && { ...layer, series, samples };
}

/** The bottom layer comes first. `width` is that of the whole graph, which can be wider than the view. */
export function useLayers(graph: KinetraGraphProps, width: number, id: string): Layer[] {
  const count = useSampleCount(width);
  const secondary = useLayer(
    {
      side: "right",
      gradient: graph.secondaryPlotGradient ?? "secondary",
      color: `${id}secondary`,
      lineWidth: graph.secondaryPlotLineWidth,
    },
    graph,
    count,
  );
  const primary = useLayer(
    {
      side: "left",
      gradient: graph.primaryPlotGradient ?? "normal",
      color: `${id}primary`,
      lineWidth: graph.primaryPlotLineWidth,
    },
    graph,
    count,
  );
  return [secondary, primary].filter((layer) => layer !== undefined);
}
