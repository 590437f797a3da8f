/*
 * Draws a disc that fades in and grows once after mounting, both driven by one animated value.
 */
import { useEffect, useState } from "react";
import { Animated, StyleSheet } from "react-native";

const GROWING_TIME = 1000;
const SIZE = 200;

/** A coloured disc that grows behind a device after a success. */
export function GrowingDisc({ color, testID }: { color: string; testID?: string }) {
  // Created once and kept; a new value at each render would start the animation again.
  const [growth] = useState(() => new Animated.Value(0));
  useEffect(() => {
    const growing = Animated.timing(growth, { toValue: 1, duration: GROWING_TIME, useNativeDriver: false });
    growing.start();
    return () => growing.stop();
  }, [growth]);
  // At a growth of 0.5 the scale is 0.75, so the disc is 150 wide and half opaque.
  const scale = growth.interpolate({ inputRange: [0, 1], outputRange: [0.5, 1] });
  return (
    <Animated.View
      testID={testID}
      style={[styles.disc, { backgroundColor: color, opacity: growth, transform: [{ scale }] }]}
    />
  );
}

const styles = StyleSheet.create({
  disc: { position: "absolute", width: SIZE, height: SIZE, borderRadius: SIZE / 2 },
});
