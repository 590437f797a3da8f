import { Animated } from "react-native";

type Glide = {
  from: number;
  to: number;
  duration: number;
  delay?: number;
  onStep(value: number): void;
};

/** Animates a number, and ends exactly at `to`. The result stops it early. */
export function glide({ from, to, duration, delay, onStep }: Glide) {
  const value = new Animated.Value(from);
  value.addListener((state) => onStep(state.value));
  const movement = Animated.timing(value, {
    toValue: to,
    duration,
    delay,
    isInteraction: false,
    useNativeDriver: false,
  });
  movement.start(() => value.removeAllListeners());
  return () => movement.stop();
}
