import { ChartText } from "@ui/Controls/Charts/Drawing/ChartText";
import { Theme } from "@ui/Theme/Theme";
import { Path } from "react-native-svg";
import { getBaseline } from "../Geometry/plot";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";

const TICK = 7;
const LINE_HEIGHT = 13;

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
      {ticks.flatMap(({ time, x, lines }) =>
        lines.map((line, number) => (
          <ChartText
            key={`${time} ${line}`}
            x={x}
            top={baseline + 11 + LINE_HEIGHT * number}
            align="middle"
            color={axisText}
          >
            {line}
          </ChartText>
        )),
      )}
    </>
  );
}
