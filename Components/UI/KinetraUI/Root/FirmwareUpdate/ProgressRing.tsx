/*
 * Draws a pale full circle and over it a coloured arc for the percentage.
 */
import { useMoving } from "@ui/Controls/Charts/Drawing/useMoving";
import { Easing } from "react-native";
import Svg, { Circle } from "react-native-svg";

const SIZE = 200;
const WIDTH = 8;
/**
 * A stroke lies half on each side of its line: 96 plus 4 reaches exactly the edge at 100.
 */
const RADIUS = (SIZE - WIDTH) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
const MOVEMENT = { duration: 500, easing: Easing.out(Easing.quad) };

/** Fills clockwise, beginning at the top. */
export function ProgressRing({ percent, color }: { percent: number; color: string }) {
  // The circumference is about 603, so 25 percent gives a dash of about 151. The gap after it is a
  // full circumference, so no second dash appears.
  const filled = (useMoving(percent, MOVEMENT) / 100) * LENGTH;
  const circle = { cx: SIZE / 2, cy: SIZE / 2, r: RADIUS, strokeWidth: WIDTH, fill: "none" };
  return (
    <Svg width={SIZE} height={SIZE}>
      <Circle {...circle} stroke="#F9F9F9" />
      {filled > 0 ? (
        <Circle
          {...circle}
          stroke={color}
          strokeLinecap="round"
          strokeDasharray={[filled, LENGTH]}
          transform={`rotate(-90 ${SIZE / 2} ${SIZE / 2})`}
        />
      ) : null}
    </Svg>
  );
}
