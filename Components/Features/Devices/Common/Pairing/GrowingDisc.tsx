/*
 * Draws a coloured circle that fades in while it grows from half to full size in the second after
 * mounting, with one animated value behind both effects.
 */
import { useEffect, useRef } from "react";
import { Animated, StyleSheet } from "react-native";

const SIZE = 200;

/** Grows to its full size behind a device that has just been paired. */
export function GrowingDisc({ color }: { color: string }) {
  const growth = useRef(new Animated.Value(0)).current;

  useEffect(() => {
    const animation = Animated.timing(growth, { toValue: 1, duration: 1000, useNativeDriver: true });
    animation.start();
    return () => animation.stop();
  }, [growth]);

  // Halfway, at growth 0.5, the disc has a scale of 0.75 and an opacity of 0.5.
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
  return (
    <Animated.View
      testID="Pairing Successful"
      style={[styles.disc, { backgroundColor: color, opacity: growth, transform: [{ scale }] }]}
    />
  );
}

const styles = StyleSheet.create({
  disc: { position: "absolute", width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
});
