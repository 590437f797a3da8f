import { ChartText } from "@ui/Controls/Charts/Drawing/ChartText";
import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import { getTextWidth } from "@ui/Controls/Charts/Drawing/textWidths";
import { Theme } from "@ui/Theme/Theme";
import { Path } from "react-native-svg";
import { getBaseline } from "../Geometry/plot";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";

const TICK = 7;
const LINE_HEIGHT = 13;
const GAP = 3;

type Tick = { time: number; x: number; lines: string[] };

/** Keeps the texts inside the chart, and leaves out those that would touch the one before. */
function placeTexts(ticks: Tick[], width: number) {
  const ends: number[] = [];
  return ticks.flatMap(({ time, x, lines }) =>
    lines.flatMap((text, line) => {
      const half = getTextWidth(text) / 2 + 1;
      const middle = clamp(x, half, width - half);
      if (middle - half < ends[line] + GAP) return [];
      ends[line] = middle + half;
      return { key: `${time} ${text}`, text, x: middle, line };
    }),
  );
}

/** The ticks and texts below the chart. */
export function AxisBand({ frame: { labels, view, plot } }: { frame: ChartFrame }) {
  const { axisLines, axisText } = Theme.colors.graphs;
  const baseline = getBaseline(plot);
  const ticks = labels
    .map(({ x, label }) => ({ time: x, x: toScreenX(view, x), lines: label ? label.split("\n") : [] }))
    .filter(({ x }) => x >= 0 && x < view.width);
  return (
    <>
      <Path
        testID="KinetraDiscreteChart: tickMarks"
        d={ticks.map(({ x }) => `M${x} ${baseline}v${TICK}`).join("")}
        stroke={axisLines}
      />
      {placeTexts(ticks, view.width).map(({ key, text, x, line }) => (
        <ChartText key={key} x={x} top={baseline + 11 + LINE_HEIGHT * line} align="middle" color={axisText}>
          {text}
        </ChartText>
      ))}
    </>
  );
}
