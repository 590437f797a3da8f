/*
 * Turns a colour type and a theme into the gradients, opacity and optional dash of a metric. The
 * coloured types come from a fixed table that is the same in both themes, while "secondary" is
 * built on request because its grays depend on the theme. Colours that belong to the chart as a
 * whole stand apart, in one constant at the end.
 */
import type { ColorStops } from "@ui/Controls/Charts/Drawing/ChartGradient";
import type { KinetraDiscreteChartProps } from "../KinetraDiscreteChartProps";
import type { DiscreteChartColorType } from "../MetricVisual";

type ColorTheme = KinetraDiscreteChartProps["colorTheme"];
type ColorType = { normal: ColorStops; beyond: ColorStops; secondaryOpacity: number; dash?: string };

/**
 * Each pair is a colour and its place from 0 to 1, so ["#08b26b", 0] becomes { color: "#08b26b",
 * at: 0 }.
 */
const stops = (...colors: [string, number][]): ColorStops => colors.map(([color, at]) => ({ color, at }));
const overAchievement = stops(["#bd0084", 0], ["#760384", 1]);

const getGray = (theme: ColorTheme): ColorType => ({
  normal: theme === "dark" ? stops(["#555555", 0], ["#666666", 1]) : stops(["#f9f9f9", 0], ["#e3e3e3", 1]),
  beyond: theme === "dark" ? stops(["#555555", 0], ["#666666", 1]) : stops(["#e2e2e2", 0], ["#cccccc", 1]),
  secondaryOpacity: 0.2,
});

/**
 * Excluding "secondary" from the key makes the compiler demand an entry here for each other colour
 * type.
 */
const colorTypes: Record<Exclude<DiscreteChartColorType, "secondary">, ColorType> = {
  progress: {
    normal: stops(["#08b26b", 0], ["#bdd731", 1]),
    beyond: overAchievement,
    secondaryOpacity: 0.2,
  },
  heat: {
    normal: stops(["#f74921", 0], ["#8943ff", 0.5], ["#08aaff", 1]),
    beyond: overAchievement,
    secondaryOpacity: 0.2,
  },
  coldhot: {
    normal: stops(["#ffb618", 0], ["#c14590", 0.33], ["#1071ff", 1]),
    beyond: overAchievement,
    secondaryOpacity: 0.2,
  },
  comparison: {
    normal: stops(["#e2e2e2", 0], ["#cccccc", 1]),
    beyond: stops(["#e2e2e2", 0], ["#cccccc", 1]),
    secondaryOpacity: 1,
    dash: "1 4",
  },
};

export const getColorType = (type: DiscreteChartColorType, theme: ColorTheme) =>
  type === "secondary" ? getGray(theme) : colorTypes[type];

/**
 * Where a colour has eight digits, the last two are its opacity: 7f is about half.
 */
export const chartColors = {
  light: { background: ["#FFFFFF", "#F8F8F8"], areaAbove: "#f8f8f8ff", areaText: "#444444" },
  dark: { background: ["#555555", "#666666"], areaAbove: "#0000001E", areaText: "#DADADA" },
  areas: [
    ["#bd00847f", "#08009C7f"],
    ["#bdd7317f", "#08b26b7f"],
  ],
  indicator: "#444444",
};
