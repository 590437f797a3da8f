/*
 * Draws the graph as SVG for the current viewport and reads the values in its middle. A change in
 * the view store starts a redraw: the viewport gives the layers and the frame, and the frame goes
 * into the scene that the shapes share. The readings go to ReadableGraph, to the lens and, while
 * the lens is up, to the parent through onLens. Marks, average and pause bands need a layer on the
 * left.
 */
import { useEffect, useId, useSyncExternalStore } from "react";
import Svg, { Defs } from "react-native-svg";
import type { Size } from "../Drawing/geometry";
import { measureTexts } from "../Drawing/textWidths";
import { GraphFrame } from "./GraphFrame";
import type { KinetraGraphProps } from "./GraphProps";
import type { GraphView } from "./GraphView";
import { Lens, type LensReading } from "./Lens/Lens";
import { getLensSeconds, readLens } from "./Lens/readLens";
import { LayerPlot } from "./Plot/LayerPlot";
import { plotGradients } from "./Plot/plotGradients";
import { SeriesGradient } from "./Plot/SeriesGradient";
import { type Layer, useLayers } from "./Plot/useLayers";
import { ReadableGraph } from "./ReadableGraph";
import type { Scene } from "./Scene";
import { PauseBands, PauseIcons } from "./Shapes/AutoPauses";
import { AverageLine } from "./Shapes/AverageLine";
import { AxisLabels, AxisLines, getScaleWidth } from "./Shapes/Axes";
import { getMinLabel, MaxPointer, MinPointer } from "./Shapes/Pointers";
import { SafeAreaOutline } from "./Shapes/SafeAreaOutline";
import { SideFades } from "./Shapes/SideFades";
import type { Times } from "./series";

type GraphSurfaceProps = {
  graph: KinetraGraphProps;
  view: GraphView;
  size: Size;
  times: Times;
  /** Called after each drawing while the user drags the graph. */
  onLens(readings: LensReading[]): void;
  onStep(step: 1 | -1): void;
};

const describe = ({ side, series: { metric } }: Layer) =>
  ` ${side === "left" ? "primary" : "secondary"}=${metric.graphType}-${metric.type}`;

function PrimaryMarks({ scene, layer, graph }: { scene: Scene; layer: Layer; graph: KinetraGraphProps }) {
  const { strings, showMin, showMinLabel = true, showMax, showMaxLabel, safeArea } = graph;
  // Shared by both pointers and by the label text for the pause icons, which is undefined unless
  // the minimum and its label are both shown.
  const pointer = { scene, series: layer.series, color: layer.color, strings };
  return (
    <>
      <PauseIcons
        scene={scene}
        pauses={graph.autoPauseSegments ?? []}
        row={graph.showAutoPauses ?? "none"}
        spacing={graph.pauseIconSpacing ?? 0}
        label={showMin && showMinLabel ? getMinLabel(pointer) : undefined}
      />
      {showMin && <MinPointer {...pointer} hasLabel={showMinLabel} />}
      {showMax && <MaxPointer {...pointer} hasLabel={showMaxLabel} safeArea={safeArea} />}
    </>
  );
}

/** The drawing itself. While the user drags, nothing else is drawn again. */
export function GraphSurface({ graph, view, size, times, onLens, onStep }: GraphSurfaceProps) {
  const id = useId();
  // The viewport comes from the store and not from props, so a drag redraws this component without
  // its parent.
  const { viewport, hasLens } = useSyncExternalStore(view.subscribe, view.get);
  // Layers are made for the width of the whole zoomed graph, not of the view: 300 points at scale
  // 2 count as 600.
  const layers = useLayers(graph, size.width * viewport.scale, id);
  const primary = layers.find(({ side }) => side === "left");
  const { colorTheme, strings, showAxes, showAutoPauses = "none", safeArea } = graph;
  // Empty for "none", so that the lens does not call a time paused when no pauses are shown.
  const pauses = showAutoPauses === "none" ? [] : (graph.autoPauseSegments ?? []);

  const frame = new GraphFrame(size, times, viewport, graph);
  const parts = layers.toReversed().map(describe).join("");
  // Gives 0 without axes or without a layer on that side, so that no room is taken for a missing
  // scale.
  const sideOf = (side: Layer["side"]) => {
    const layer = showAxes && layers.find((one) => one.side === side);
    return layer ? getScaleWidth(layer.series) : 0;
  };
  const scene: Scene = {
    frame,
    sides: { left: sideOf("left"), right: sideOf("right") },
    theme: colorTheme,
    id,
    getName: (part) => `KinetraGraph: ${part}${parts}`,
  };
  // The lens counts from the start of the graph, the samples in their own times: 2400 seconds into
  // a graph that starts at 60 is read at 2460.
  const lensTime = times.min + getLensSeconds(frame);
  const readings = graph.isInteractive
    ? layers.map((layer) => ({ layer, info: readLens(layer.series, lensTime) }))
    : [];

  // Has no dependency list, as the readings are a new array in each drawing. The parent's takeLens
  // drops those that equal the last ones.
  useEffect(() => {
    if (hasLens) onLens(readings);
  });
  useEffect(() => {
    if (showAxes) measureTexts(layers.flatMap(({ series }) => series.range.guideLines));
  });

  // In SVG, later elements cover earlier ones. The side fades therefore lie over the plots but
  // under the axis labels, and the lens comes last, above the rest.
  return (
    <ReadableGraph
      layers={layers}
      times={times}
      lens={graph.isInteractive ? { time: lensTime, readings } : undefined}
      onStep={onStep}
    >
      <Svg width={size.width} height={size.height}>
        <Defs>
          {layers.map(({ color, gradient, series }) => (
            <SeriesGradient
              key={color}
              id={color}
              gradient={plotGradients[colorTheme][gradient]}
              frame={frame}
              series={series}
            />
          ))}
        </Defs>
        {safeArea?.debug && <SafeAreaOutline size={size} safeArea={safeArea} />}
        {showAxes && <AxisLines scene={scene} />}
        {layers.map((layer) => (
          <LayerPlot key={layer.side} scene={scene} layer={layer} graph={graph} hasLens={hasLens} />
        ))}
        {primary && <PrimaryMarks scene={scene} layer={primary} graph={graph} />}
        {graph.showFadeOutEdges && <SideFades scene={scene} />}
        {showAxes &&
          layers.map(({ side, series }) => (
            <AxisLabels key={side} scene={scene} series={series} side={side} />
          ))}
        {primary && pauses.length > 0 && <PauseBands scene={scene} pauses={pauses} />}
        {primary && graph.showAverage && (
          <AverageLine scene={scene} series={primary.series} color={primary.color} />
        )}
        {hasLens && <Lens scene={scene} readings={readings} pauses={pauses} strings={strings} />}
      </Svg>
    </ReadableGraph>
  );
}
