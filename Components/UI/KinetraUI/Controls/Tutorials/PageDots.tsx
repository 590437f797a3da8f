/*
 * Draws a row of dots with the current one highlighted, and presents it to screen readers as one
 * progress bar.
 */
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { spoken } from "../spoken";

type PageDotsProps = { count: number; current: number; bottom: number };

export function PageDots({ count, current, bottom }: PageDotsProps) {
  // Pages count from 0 but are spoken from 1: page 0 of 3 is announced as 1 in a range of 1 to 3.
  return (
    <View
      role="progressbar"
      aria-label={spoken.progress}
      aria-valuemin={1}
      aria-valuemax={count}
      aria-valuenow={current + 1}
      style={[styles.dots, { bottom }]}
    >
      {Array.from({ length: count }, (_, index) => (
        // biome-ignore lint/suspicious/noArrayIndexKey: a dot is its place in the row
        <View key={index} style={[styles.dot, index === current && styles.current]} />
      ))}
    </View>
  );
}

/**
 * With its margins each dot takes 16 points.
 */
const styles = StyleSheet.create({
  dots: { position: "absolute", left: 0, right: 0, flexDirection: "row", justifyContent: "center" },
  dot: { width: 8, height: 8, margin: 4, borderRadius: 4, backgroundColor: "#cccccc" },
  current: { backgroundColor: Theme.colors.common.text },
});
