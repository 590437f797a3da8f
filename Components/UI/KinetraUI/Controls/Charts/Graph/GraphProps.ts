import type { GraphLensInfo, GraphMetric, StringTable } from "@framework";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type GraphTheme = "light" | "dark";
export type PlotGradientName = "normal" | "heat" | "secondary" | "markers" | "secondaryMarkers";
/** In seconds. */
export type TimeRange = { start: number; end: number };
/** Where the watch paused by itself, in seconds of the series. */
export type AutoPauseSegment = [start: number, duration: number];

/** Kept free for what lies over the graph. */
export type GraphSafeArea = { marginVertical: number; marginHorizontal: number; debug?: boolean };

export type OnLensValuesChanged = (
  primary: GraphLensInfo | null,
  secondary: GraphLensInfo | null,
  x: number | null,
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
  autoPauseSegments?: AutoPauseSegment[];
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
