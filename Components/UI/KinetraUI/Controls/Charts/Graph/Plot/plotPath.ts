import { indexAtOrAfter, type TimeSeries } from "@framework";
import type { GraphFrame, Scale } from "../GraphFrame";
import type { TimeRange } from "../GraphProps";

/** True if the line continues from one point to the next. */
export type Condition = (before: number, after: number) => boolean;

export const always: Condition = () => true;
export const rises: Condition = (before, after) => before > after;
export const falls: Condition = (before, after) => before < after;

/** The line is interrupted where two samples are this many times further apart than the average. */
const GAP = 5;

/** A line without length, whose round ends make a single sample visible. */
const DOT = "h0";

type Plot = { samples: TimeSeries; scale: Scale; frame: GraphFrame };

const at = (x: number, y: number) => `${x.toFixed(1)} ${y.toFixed(1)}`;

function getLongestStep(samples: TimeSeries) {
  const last = samples.length - 1;
  return last > 0 ? (GAP * (samples[last][0] - samples[0][0])) / last : 0;
}

/** Includes the last sample before the range and the first one after it. */
function getSpan(samples: TimeSeries, { start, end }: TimeRange) {
  const from = indexAtOrAfter(samples, start);
  if (from === samples.length) return [];
  return samples.slice(Math.max(from - 1, 0), indexAtOrAfter(samples, end) + 1);
}

export function createLine({ samples, scale, frame }: Plot, range: TimeRange, goesOn: Condition) {
  const longestStep = getLongestStep(samples);
  let path = "";
  let isDrawing = false;
  let before: { time: number; y: number } | undefined;
  for (const [time, value] of getSpan(samples, range)) {
    const y = frame.getY(value, scale);
    isDrawing =
      !!before && time <= before.time + longestStep && (goesOn(before.y, y) || (before.y === y && isDrawing));
    path += `${isDrawing ? "L" : "M"}${at(frame.getX(time), y)}`;
    if (!isDrawing && goesOn === always) path += DOT;
    before = { time, y };
  }
  return path;
}

export function createArea({ samples, scale, frame }: Plot, range: TimeRange) {
  const span = getSpan(samples, range);
  if (!span.length) return "";
  const top = span.map(([time, value]) => `L${at(frame.getX(time), frame.getY(value, scale))}`).join("");
  const [start, end] = [span[0][0], span[span.length - 1][0]].map((time) => frame.getX(time));
  return `M${at(start, frame.baseline)}${top}L${at(end, frame.baseline)}`;
}
