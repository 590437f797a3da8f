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

/** A text of several lines begins a year or a month; `place` counts the texts since then. */
type Tick = { time: number; x: number; lines: string[]; place: number };

const STEPS = [1, 2, 3, 4, 6];
const halfWidth = (text: string) => getTextWidth(text) / 2 + 1;

function toTicks({ labels, view }: ChartFrame): Tick[] {
  let place = -1;
  return labels.map(({ x, label }) => {
    const lines = label ? label.split("\n") : [];
    if (lines.length) place = lines.length > 1 ? 0 : place + 1;
    return { time: x, x: toScreenX(view, x), lines, place };
  });
}

/** Where texts would touch, every second, third… is written, so that none is missing by chance. */
function thinOut(ticks: Tick[]) {
  const written = ticks.filter(({ lines }) => lines.length);
  const every = (step: number) => written.filter(({ place }) => place % step === 0);
  const isRoomy = (step: number) =>
    every(step).every(({ x, lines, place }, index, all) => {
      const before = all[index - 1];
      if (!place || !before) return true;
      const half = halfWidth(before.lines[0]);
      // The first of a year is moved into the chart by half its width.
      const end = before.x + (before.place ? half : 2 * half);
      return end + GAP <= x - halfWidth(lines[0]);
    });
  return every(STEPS.find(isRoomy) ?? 1);
}

/** Keeps the texts inside the chart, and leaves out those that would touch the one before. */
function placeTexts(ticks: Tick[], width: number) {
  const ends: number[] = [];
  return ticks.flatMap(({ time, x, lines }) =>
    lines.flatMap((text, line) => {
      const half = halfWidth(text);
      const middle = clamp(x, half, width - half);
      if (middle - half < ends[line] + GAP) return [];
      ends[line] = middle + half;
      return { key: `${time} ${text}`, text, x: middle, line };
    }),
  );
}

/** The ticks and texts below the chart. */
export function AxisBand({ frame }: { frame: ChartFrame }) {
  const { axisLines, axisText } = Theme.colors.graphs;
  const baseline = getBaseline(frame.plot);
  const { width } = frame.view;
  const ticks = toTicks(frame).filter(({ x }) => x >= 0 && x < width);
  return (
    <>
      <Path
        testID="KinetraDiscreteChart: tickMarks"
        d={ticks.map(({ x }) => `M${x} ${baseline}v${TICK}`).join("")}
        stroke={axisLines}
      />
      {placeTexts(thinOut(ticks), width).map(({ key, text, x, line }) => (
        <ChartText key={key} x={x} top={baseline + 11 + LINE_HEIGHT * line} align="middle" color={axisText}>
          {text}
        </ChartText>
      ))}
    </>
  );
}
