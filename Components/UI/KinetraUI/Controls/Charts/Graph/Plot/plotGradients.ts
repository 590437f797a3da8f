/*
 * Holds the colours of plots and workout markers for each theme. The direction decides what a
 * colour tells: horizontal gradients follow time, vertical ones follow height or value.
 */
import { Theme } from "@ui/Theme/Theme";
import type { GraphTheme, PlotGradientName } from "../GraphProps";

export type PlotGradient = { from: string; to: string; direction: "horizontal" | "vertical" };

/**
 * With one argument both ends get the same colour, which gives a flat fill in the form of a
 * gradient.
 */
const vertical = (from: string, to = from): PlotGradient => ({ from, to, direction: "vertical" });
const horizontal = (from: string, to = from): PlotGradient => ({ from, to, direction: "horizontal" });

const normal = horizontal("#bdd731", "#08b26b");
const heat = vertical("#2900ff", "#ff1400");

type Gradients = Record<PlotGradientName | "area", PlotGradient>;

export const plotGradients: Record<GraphTheme, Gradients> = {
  light: {
    normal,
    heat,
    markers: normal,
    secondary: vertical("#cccccc", "#aaaaaa"),
    area: vertical("#e3e3e3", Theme.colors.common.gray),
    secondaryMarkers: vertical("#999999", "#666666"),
  },
  dark: {
    normal,
    heat,
    markers: normal,
    secondary: vertical("#999999", "#666666"),
    area: vertical("#666666", "#555555"),
    secondaryMarkers: horizontal("#333333"),
  },
};

/** For warm-up and cool-down, for work, and for rest. */
const coloured = [horizontal("#07AAFF"), horizontal("#BDD731", "#08B464"), horizontal("#FFB618")];
const quiet = { light: vertical("#cccccc", "#aaaaaa"), dark: vertical("#333333") };

/**
 * Style indexes beyond the list wrap around: with three entries, index 4 takes entry 1. Markers
 * that are not coloured ignore the index and share one grey per theme.
 */
export const getMarkerGradient = (theme: GraphTheme, styleIndex: number, isColoured: boolean) =>
  isColoured ? coloured[styleIndex % coloured.length] : quiet[theme];
