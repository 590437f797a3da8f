/*
 * Draws one layer of the graph as a filled area, a line, or both, depending on the metric's graph
 * type. The same samples go through `createArea` and `createLine` once for each time range, and
 * the ranges differ only in the gradient that strokes them. The grey and area gradients are
 * defined here, while the layer's `color` is the id of a gradient that has to be defined elsewhere
 * in the drawing.
 */
import { Defs, G, Path } from "react-native-svg";
import type { TimeRange } from "../GraphProps";
import type { Scene } from "../Scene";
import { Darkening } from "./Darkening";
import { plotGradients } from "./plotGradients";
import { always, type Condition, createArea, createLine, falls, rises } from "./plotPath";
import { SeriesGradient } from "./SeriesGradient";
import type { Layer } from "./useLayers";

type SeriesPlotProps = { scene: Scene; layer: Layer; highlight?: TimeRange | null };

/** These areas get an additional line where the values rise, or fall. */
const outlines: Partial<Record<string, Condition>> = { ascents: rises, descents: falls };
const AREAS = ["solid", "ascents", "descents"];

/** Drawn in colour. If a part is highlighted, only that part has colours and the rest is grey. */
export function SeriesPlot({ scene, layer, highlight }: SeriesPlotProps) {
  const { series, samples, color, lineWidth } = layer;
  const { frame, theme, id, getName } = scene;
  const { graphType } = series.metric;
  const isArea = AREAS.includes(graphType);
  // A "solid" area has no entry in `outlines`, so its condition is undefined and no line is drawn.
  // Types that are not areas get an unbroken line.
  const condition = isArea ? outlines[graphType] : always;
  const plot = { samples, scale: series.range, frame };
  // Only the times between the two edges of the view are drawn, which keeps the paths short when
  // the user has zoomed in.
  const window = { start: frame.getTime(0), end: frame.getTime(frame.size.width) };
  const grey = `${id}grey`;
  // Order matters: the grey line covers the whole view and the coloured part is painted over it.
  const ranges = highlight
    ? [
        { range: window, stroke: grey },
        { range: highlight, stroke: color },
      ]
    : [{ range: window, stroke: color }];
  return (
    <>
      <Defs>
        <SeriesGradient id={grey} gradient={plotGradients[theme].secondary} frame={frame} />
        <SeriesGradient id={`${id}area`} gradient={plotGradients[theme].area} frame={frame} />
      </Defs>
      {isArea && (
        <G fill={`url(#${id}area)`} opacity={0.5}>
          {ranges.map(({ range, stroke }) => (
            <Path key={stroke} testID={getName("area")} d={createArea(plot, range)} />
          ))}
        </G>
      )}
      {condition && (
        <G fill="none" strokeWidth={lineWidth} strokeLinecap="round">
          {ranges.map(({ range, stroke }) => (
            <Path
              key={stroke}
              testID={getName(isArea ? "outline" : "plot")}
              d={createLine(plot, range, condition)}
              stroke={`url(#${stroke})`}
            />
          ))}
        </G>
      )}
      {highlight && <Darkening scene={scene} range={highlight} />}
    </>
  );
}
