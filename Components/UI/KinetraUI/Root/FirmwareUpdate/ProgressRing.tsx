import { useEffect, useState } from "react";
import { Animated, Easing } from "react-native";
import Svg, { Circle } from "react-native-svg";

const SIZE = 200;
const WIDTH = 8;
const RADIUS = (SIZE - WIDTH) / 2;
const LENGTH = 2 * Math.PI * RADIUS;
const MOVING_TIME = 500;

/** Follows a number smoothly. */
function useMoving(target: number) {
  const [value] = useState(() => new Animated.Value(target));
  const [shown, setShown] = useState(target);
  useEffect(() => {
    const listener = value.addListener((state) => setShown(state.value));
    return () => value.removeListener(listener);
  }, [value]);
  useEffect(() => {
    const movement = Animated.timing(value, {
      toValue: target,
      duration: MOVING_TIME,
      easing: Easing.out(Easing.quad),
      useNativeDriver: false,
    });
    movement.start();
    return () => movement.stop();
  }, [value, target]);
  return shown;
}

/** Fills from the top, clockwise. */
export function ProgressRing({ percent, color }: { percent: number; color: string }) {
  const filled = (useMoving(percent) / 100) * LENGTH;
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
