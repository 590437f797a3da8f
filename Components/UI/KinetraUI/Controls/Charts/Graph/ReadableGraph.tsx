/*
 * Wraps the graph in a view that describes it in words. Without a lens it is a plain image with a
 * label. With one it becomes a slider whose value is the lens time, and key presses are passed on
 * through `onStep`. Slider times count from the start of the graph: with `times.min` at 60 and the
 * lens at 90, the value is 30.
 */
import { formatDurationPattern, type GraphLensInfo } from "@framework";
import type { ReactNode } from "react";
import { StyleSheet, View } from "react-native";
import { type Step, stepsByKey } from "#phone/touch";
import type { LensReading } from "./Lens/Lens";
import type { Layer } from "./Plot/useLayers";
import type { Times } from "./series";

type ReadableGraphProps = {
  layers: Layer[];
  times: Times;
  /** Absent if the graph cannot be moved. */
  lens?: { time: number; readings: LensReading[] };
  onStep(step: Step): void;
  children: ReactNode;
};

const formatTime = (seconds: number) => formatDurationPattern(seconds, "H:mm:ss");
/**
 * Gives the values under the lens if there is `info`, otherwise the metric's own value. Trimming
 * removes the space left by an empty unit.
 */
const formatValue = ({ series: { metric } }: Layer, info?: GraphLensInfo | null) => {
  const { label, value, unit } = info ? metric.getPickerValues(info) : metric;
  return `${label} ${value} ${unit}`.trim();
};

/** Lets screen readers read the graph, and keys move its lens. */
export function ReadableGraph({ layers, times, lens, onStep, children }: ReadableGraphProps) {
  // Layers come bottom first, so they are reversed to read the primary series before the secondary
  // one. The lens readings are reversed below for the same reason.
  const shown = layers.toReversed();
  const label = [...shown.map((layer) => formatValue(layer)), formatTime(times.max - times.min)].join(", ");
  if (!lens)
    return (
      <View role="img" aria-label={label} style={StyleSheet.absoluteFill}>
        {children}
      </View>
    );
  const values = lens.readings.toReversed().map(({ layer, info }) => formatValue(layer, info));
  return (
    <View
      role="slider"
      aria-label={label}
      aria-valuemin={0}
      aria-valuemax={times.max - times.min}
      aria-valuenow={lens.time - times.min}
      aria-valuetext={[formatTime(lens.time - times.min), ...values].join(", ")}
      {...stepsByKey(onStep)}
      style={StyleSheet.absoluteFill}
    >
      {children}
    </View>
  );
}
