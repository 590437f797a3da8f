import type { GraphLensInfo, GraphMetric, Pause, StringTable } from "@framework";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type GraphTheme = "light" | "dark";
export type PlotGradientName = "normal" | "heat" | "secondary" | "markers" | "secondaryMarkers";
/** In seconds. */
export type TimeRange = { start: number; end: number };

/** Kept free for what lies over the graph. */
export type GraphSafeArea = { marginVertical: number; marginHorizontal: number; debug?: boolean };

/** What lies under the line that stands in the middle of a dragged graph. */
export type LensValues = {
  primary: GraphLensInfo | null;
  secondary: GraphLensInfo | null;
  x: number | null;
};
export type OnLensValuesChanged = (
  primary: LensValues["primary"],
  secondary: LensValues["secondary"],
  x: LensValues["x"],
) => void;

export type KinetraGraphProps = {
  strings: StringTable;
  colorTheme: GraphTheme;
  /** Against the left scale. Pointers, average and pauses belong to it. */
  primaryMetric?: GraphMetric | null;
  /** Against the right scale. */
  secondaryMetric?: GraphMetric | null;
  primaryPlotGradient?: PlotGradientName;
  secondaryPlotGradient?: PlotGradientName;
  primaryPlotLineWidth?: number;
  secondaryPlotLineWidth?: number;
  showAxes?: boolean;
  showMin?: boolean;
  showMinLabel?: boolean;
  showMax?: boolean;
  showMaxLabel?: boolean;
  showAverage?: boolean;
  showFadeOutEdges?: boolean;
  /** Of a workout; without it none are drawn. */
  showMarkers?: "none" | "simple" | "full";
  showAutoPauses?: "none" | "top" | "bottom" | "bottom-offset";
  /** Where the watch paused by itself, in seconds of the series. */
  autoPauseSegments?: Pause[];
  pauseIconSpacing?: number;
  /** Takes touches. */
  isInteractive?: boolean;
  onLensValuesChanged?: OnLensValuesChanged;
  /** In seconds from the start of the graph. */
  onViewportChanged?(start: number, end: number): void;
  /** Moves the graph there, in seconds from its start, until a lens is held. */
  viewport?: TimeRange | null;
  /** The stretch drawn in colour. */
  highlight?: TimeRange | null;
  /** "summary" smooths the series first. */
  purpose?: string;
  safeArea?: GraphSafeArea;
  style?: StyleProp<ViewStyle>;
  /** Drawn over the graph. */
  children?: ReactNode;
};
