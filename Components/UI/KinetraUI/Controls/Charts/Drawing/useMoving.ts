/*
 * Moves a number towards a target and renders the component with each step.
 */
import { useEffect, useState } from "react";
import { Animated, type EasingFunction } from "react-native";

type Movement = { duration: number; delay?: number; easing?: EasingFunction };

/** An animated value that moves to `target`. */
export function useMoving(target: number, { duration, delay, easing }: Movement, start = target) {
  const [value] = useState(() => new Animated.Value(start));
  const [shown, setShown] = useState(start);
  useEffect(() => {
    const listener = value.addListener((state) => setShown(state.value));
    return () => value.removeListener(listener);
  }, [value]);
  // The value outlives this effect, so a new target is approached from where the value stands.
  // Keep `easing` the same function between renders, or each step restarts the movement.
  useEffect(() => {
    const movement = Animated.timing(value, {
      toValue: target,
      duration,
      delay,
      easing,
      isInteraction: false,
      useNativeDriver: false,
    });
    movement.start();
    return () => movement.stop();
  }, [value, target, duration, delay, easing]);
  return shown;
}
