/*
 * Lays one translucent rectangle over each side of a range of time, across the full height of the
 * drawing.
 */
import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import { Rect } from "react-native-svg";
import type { TimeRange } from "../GraphProps";
import type { Scene } from "../Scene";

/** Darkens everything outside `range`. */
export function Darkening({ scene: { frame, getName }, range }: { scene: Scene; range: TimeRange }) {
  const { width, height } = frame.size;
  // Limits both ends to the view, so no width is negative. In a view of 300, ends at 75 and 400
  // darken 75 points on the left and none on the right.
  const [start, end] = [range.start, range.end].map((time) => clamp(frame.getX(time), 0, width));
  return (
    <>
      <Rect testID={getName("darkened_left")} width={start} height={height} fill="rgba(0,0,0,0.25)" />
      <Rect
        testID={getName("darkened_right")}
        x={end}
        width={width - end}
        height={height}
        fill="rgba(0,0,0,0.25)"
      />
    </>
  );
}
