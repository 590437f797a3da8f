import type { GraphLensInfo, GraphMetric, Pause, StringTable } from "@framework";
import type { ReactNode } from "react";
import type { StyleProp, ViewStyle } from "react-native";

export type GraphTheme = "light" | "dark";
export type PlotGradientName = "normal" | "heat" | "secondary" | "markers" | "secondaryMarkers";
/** In seconds. */
export type TimeRange = { start: number; end: number };

/** Margins that other views cover, and where the graph draws nothing important. */
export type GraphSafeArea = { marginVertical: number; marginHorizontal: number; debug?: boolean };

/** The values in the middle of the view, where a line is drawn while the user drags the graph. */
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
  /** Has its scale on the left. Pointers, average and pauses refer to it. */
  primaryMetric?: GraphMetric | null;
  /** Has its scale on the right. */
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
  /** The steps of a workout. Without it, none are drawn. */
  showMarkers?: "none" | "simple" | "full";
  showAutoPauses?: "none" | "top" | "bottom" | "bottom-offset";
  /** Automatic pauses. Times are those of the series. */
  autoPauseSegments?: Pause[];
  pauseIconSpacing?: number;
  /** Lets the user drag and zoom. */
  isInteractive?: boolean;
  onLensValuesChanged?: OnLensValuesChanged;
  /** `start` and `end` are in seconds from the start of the graph. */
  onViewportChanged?(start: number, end: number): void;
  /** Moves the view there, unless the user is holding the graph. */
  viewport?: TimeRange | null;
  /** The part that is drawn in colour. The rest is grey. */
  highlight?: TimeRange | null;
  /** "summary" smooths the series first. */
  purpose?: string;
  safeArea?: GraphSafeArea;
  style?: StyleProp<ViewStyle>;
  /** Drawn on top of the graph. */
  children?: ReactNode;
};
