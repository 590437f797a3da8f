/*
 * Draws one metric layer in the way its chart type asks for. `MetricShapes` looks up the component
 * in a table; those for bars, dots and curves get path strings from helpers and a normal and a
 * dimmed paint from `getPaint`, and refer to gradients that the drawing must define under the same
 * `id`. Curves build on the dots: they draw their lines first and then `DotShapes` on top.
 */
import { Path } from "react-native-svg";
import { AreaShapes } from "./AreaShapes";
import type { ChartFrame } from "./ChartFrame";
import { getPaint, getPaintUrl } from "./ChartPaints";
import { getColorType } from "./colors";
import { getSectionCurves } from "./curves";
import { Indicators } from "./Indicators";
import { getEndIndicators } from "./indicatorPlaces";
import type { MetricLayer } from "./layers";
import { getBarPaths, getDotPaths } from "./marks";
import { smoothPath } from "./smoothPath";

export type MetricShapesProps = {
  /** Start of the ids of the chart's gradients. */
  id: string;
  frame: ChartFrame;
  layer: MetricLayer;
};

const getTestID = (role: string, { visual }: MetricLayer) =>
  `KinetraDiscreteChart: ${role} chartType=${visual.chartType}`;

function BarShapes({ id, frame, layer }: MetricShapesProps) {
  const { normal, normalCaps, dimmed, dimmedCaps } = getBarPaths(frame, layer);
  const plain = getPaint(frame, layer);
  const quiet = getPaint(frame, layer, true);
  // Listed from back to front. The two dimmed entries must stay first, because without
  // `useSecondaryMetric` the `slice` below drops them by position and keeps those from index 2 on.
  const shapes = [
    { role: "secondaryOverAchievementBars", d: dimmedCaps, paint: quiet, isBeyond: true },
    { role: "secondaryBars", d: dimmed, paint: quiet },
    { role: "primaryOverAchievementBars", d: normalCaps, paint: plain, isBeyond: true },
    { role: "primaryBars", d: normal, paint: plain },
  ];
  return shapes
    .slice(frame.props.metric.useSecondaryMetric ? 0 : 2)
    .map(({ role, d, paint, isBeyond }) => (
      <Path
        key={role}
        testID={getTestID(role, layer)}
        d={d}
        fill={getPaintUrl(id, paint.type, isBeyond ? "beyond" : "normal")}
        opacity={paint.opacity}
      />
    ));
}

function DotShapes({ id, frame, layer }: MetricShapesProps) {
  const { normal, dimmed } = getDotPaths(frame, layer);
  const plain = getPaint(frame, layer);
  const quiet = getPaint(frame, layer, true);
  // Dimmed dots are drawn for the type "dot" only; when a curve draws its dots through here, they
  // are left out.
  return (
    <>
      {layer.visual.chartType === "dot" && (
        <Path
          testID={getTestID("dots_secondary", layer)}
          d={dimmed}
          fill={getPaintUrl(id, quiet.type)}
          opacity={quiet.opacity}
        />
      )}
      <Path
        testID={getTestID("dots_primary", layer)}
        d={normal}
        fill={getPaintUrl(id, plain.type)}
        opacity={plain.opacity}
      />
    </>
  );
}

function CurveShapes({ id, frame, layer }: MetricShapesProps) {
  const quiet = getPaint(frame, layer, true);
  // A curve of the secondary layer gets the dimmed paint even for its current part, which then
  // differs from the past one only in width, 6 against 2.
  const strong = layer.isPrimary ? getPaint(frame, layer) : quiet;
  const curves = frame.sections.flatMap((section, index) => {
    const { current, past } = getSectionCurves(frame, layer, index);
    // Past before current, so that the thick line lies over the thin one of its section. The keys
    // rest on `section.start`, which therefore has to differ between sections.
    return [
      { key: `${section.start} past`, d: smoothPath(past), paint: quiet, width: 2 },
      { key: `${section.start}`, d: smoothPath(current), paint: strong, width: 6 },
    ];
  });
  return (
    <>
      {curves
        .filter(({ d }) => d)
        .map(({ key, d, paint, width }) => (
          <Path
            key={key}
            testID={getTestID("bezier curve", layer)}
            d={d}
            fill="none"
            stroke={getPaintUrl(id, paint.type, layer.isInverted ? "upwards" : "normal")}
            strokeWidth={width}
            strokeDasharray={getColorType(paint.type, frame.props.colorTheme).dash}
            opacity={paint.opacity}
          />
        ))}
      <DotShapes {...{ id, frame, layer }} />
      {frame.props.showPointIndicators && <Indicators indicators={getEndIndicators(frame, layer)} />}
    </>
  );
}

/**
 * A chart type needs an entry here, as the lookup has no fallback. The three curve types share one
 * component, so a switch among them keeps it mounted.
 */
const shapesOf = {
  bar: BarShapes,
  dot: DotShapes,
  curve: CurveShapes,
  "curve-with-past": CurveShapes,
  "inverse-curve-with-past": CurveShapes,
  area: AreaShapes,
};

export function MetricShapes(props: MetricShapesProps) {
  const Shapes = shapesOf[props.layer.visual.chartType];
  return <Shapes {...props} />;
}
