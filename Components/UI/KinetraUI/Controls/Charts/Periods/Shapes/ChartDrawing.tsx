/*
 * Turns a frame and its metric layers into one SVG. SVG paints in document order, so the order of
 * the elements is the stacking: background, guide lines and trend lines lie lowest, then come the
 * shapes of the metrics, the lens line and the extra indicators, and last the guide texts and the
 * axis. The gradients are defined under a shared id prefix, by which the shapes refer to them.
 */
import { ChartGradient } from "@ui/Controls/Charts/Drawing/ChartGradient";
import { TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { Theme } from "@ui/Theme/Theme";
import { useId } from "react";
import Svg, { Defs, Path, Rect } from "react-native-svg";
import { MARGIN } from "../Geometry/plot";
import { AxisBand } from "./AxisBand";
import type { ChartFrame } from "./ChartFrame";
import { ChartPaints, getPaintUrl } from "./ChartPaints";
import { chartColors } from "./colors";
import { type Guide, getGuides } from "./guides";
import { Indicators } from "./Indicators";
import { getExtraIndicators } from "./indicatorPlaces";
import type { MetricLayer } from "./layers";
import { MetricShapes } from "./MetricShapes";
import type { PointInView } from "./pointsInView";
import { getTrendPaths } from "./trends";

type ChartDrawingProps = {
  frame: ChartFrame;
  /**
   * Drawn in this order, so the shapes of a later layer cover those of an earlier one.
   */
  layers: MetricLayer[];
  /** The point in the middle, while the chart rests there. */
  held?: PointInView;
};

const { axisLines, lensLine } = Theme.colors.graphs;

/**
 * The gradient ends at `totalHeight`, as the rectangle does, so the second colour is reached just
 * at the lower edge of the drawing.
 */
function Background({ id, frame: { plot, props } }: { id: string; frame: ChartFrame }) {
  const [top, bottom] = chartColors[props.colorTheme].background;
  const stops = [
    { color: top, at: 0 },
    { color: bottom, at: 1 },
  ];
  return (
    <>
      <Defs>
        <ChartGradient id={`${id}background`} from={{ y: 0 }} to={{ y: plot.totalHeight }} stops={stops} />
      </Defs>
      <Rect
        testID="KinetraDiscreteChart: background"
        width={plot.width}
        height={plot.totalHeight}
        fill={`url(#${id}background)`}
      />
    </>
  );
}

/** Both metrics use the same lines, each with its own texts. */
const GuideLines = ({ guides, width }: { guides: Guide[]; width: number }) => (
  <Path
    testID="KinetraDiscreteChart: guideLines"
    d={[...new Set(guides.map(({ y }) => `M0 ${y}H${width}`))].join("")}
    stroke={axisLines}
  />
);

export function ChartDrawing({ frame, layers, held }: ChartDrawingProps) {
  // Differs between mounted charts, so that each finds its own gradients when several are on
  // screen.
  const id = useId();
  const { props, plot } = frame;
  const { width, totalHeight } = plot;
  // Worked out once and used twice: the lines go under the shapes, the texts above them. Without
  // axes the list is empty, which leaves out the texts as well.
  const guides = props.showAxes ? getGuides(frame, layers) : [];
  // The lens line goes through the held point. With none it stands in the middle, at 150 for a
  // width of 300.
  const lensX = held?.x ?? width / 2;
  return (
    <Svg width={width} height={totalHeight}>
      <ChartPaints
        id={id}
        colorTheme={props.colorTheme}
        metricVisuals={props.metricVisuals}
        height={totalHeight - 2 * MARGIN}
      />
      {props.showBackground && <Background id={id} frame={frame} />}
      {props.showAxes && <GuideLines guides={guides} width={width} />}
      {layers
        .flatMap((layer) => getTrendPaths(frame, layer))
        .map(({ path, isPrimary }) => (
          <Path
            key={path}
            testID="KinetraDiscreteChart: trendLine"
            d={path}
            fill="none"
            stroke={getPaintUrl(id, isPrimary ? "progress" : "secondary")}
            strokeWidth={isPrimary ? 6 : 2}
          />
        ))}
      {layers.map((layer) => (
        <MetricShapes key={layer.isPrimary ? "primary" : "secondary"} id={id} frame={frame} layer={layer} />
      ))}
      {frame.hasBeenDragged && (
        <Path
          testID="KinetraDiscreteChart: lensLine"
          d={`M${lensX} 0V${totalHeight - 2 * MARGIN}`}
          stroke={lensLine}
        />
      )}
      {layers.map((layer) => (
        <Indicators key={String(layer.isPrimary)} indicators={getExtraIndicators(frame, layer)} />
      ))}
      {guides.map(({ x, y, align, text, isPrimary }) => (
        <TextCapsule
          key={`${y} ${isPrimary}`}
          theme={props.colorTheme}
          {...{ text, x, align }}
          top={y - 16}
        />
      ))}
      {props.showAxes && <AxisBand frame={frame} />}
    </Svg>
  );
}
