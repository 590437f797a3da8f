/*
 * Shows goal rings, body goal gauges and bar charts with fixed data chosen around their limits.
 * Ring wraps KinetraGoal with the theme's colours and a quantity in its centre, and Moving drives
 * one Ring through changing percentages. The gauges table is turned into one example per row, all
 * sharing the props in weight, while both bar charts draw the same zones.
 */
import { KinetraButton } from "@ui/Controls/Buttons/KinetraButton";
import { KinetraBarChart } from "@ui/Controls/Charts/Bars/KinetraBarChart";
import { KinetraSmallBarChart } from "@ui/Controls/Charts/Bars/KinetraSmallBarChart";
import { KinetraBodyGoal } from "@ui/Controls/Charts/Goals/KinetraBodyGoal";
import { KinetraGoal } from "@ui/Controls/Charts/Goals/KinetraGoal";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { Theme } from "@ui/Theme/Theme";
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

const row = { flexDirection: "row", flexWrap: "wrap", alignItems: "center", gap: 16 } as const;

/**
 * The caller's props come after the colours and the rotation and so can override them. The number
 * in the centre is derived from the percentage, as if the goal were 10000 steps: 75 shows "7500",
 * and NaN shows "NaN".
 */
const Ring = ({ fillPercentage, ...ring }: ComponentProps<typeof KinetraGoal>) => (
  <KinetraGoal {...Theme.colors.goalRing} rotation={0} {...ring} fillPercentage={fillPercentage}>
    <View style={{ flex: 1, alignItems: "center", justifyContent: "center" }}>
      <KinetraQuantity
        isVertical
        value={String(fillPercentage * 100)}
        unit="steps"
        style={{ alignItems: "center" }}
      />
    </View>
  </KinetraGoal>
);

function Moving() {
  // Each press adds 40 and wraps at 200, so the ring runs through 40, 80, 120, 160 and 0, which
  // covers an overfilled ring and the fall back to empty.
  const [percentage, setPercentage] = useState(40);
  return (
    <View style={row}>
      <Ring animated fillPercentage={percentage} />
      <KinetraButton onPress={() => setPercentage((percentage + 40) % 200)}>Walk on</KinetraButton>
    </View>
  );
}

const weight = {
  lineWidth: 8,
  unit: "kg",
  goalTitle: "Goal",
  // Gives "80 kg" for 80 with the unit and "80" without it.
  formatter: (value: number, withUnit: boolean) => (withUnit ? `${value} kg` : String(value)),
};

/**
 * The numbers are start, goal and current value, in that order. "On the way down" is halfway, 5 of
 * 10 kg; in the last row start and goal are equal, so the distance to divide by is zero.
 */
const gauges: [string, number, number, number][] = [
  ["on the way down", 80, 70, 75],
  ["reached and beyond", 80, 70, 68],
  ["behind the start", 80, 70, 82],
  ["on the way up", 20, 25, 23],
  ["up and reached", 20, 25, 25],
  ["without a way to go", 70, 70, 70],
];

/**
 * The values add up to 100, and the last one is 0 to show a bar without length.
 */
const zones = {
  label: "Heart rate zones",
  unit: "%",
  data: [
    { label: "Höchstleistung", value: 2, color: "#FF1400" },
    { label: "Leistung", value: 45, color: "#CA0F40" },
    { label: "Cardio", value: 33, color: "#940A80" },
    { label: "Fettverbrennung", value: 20, color: "#5F05BF" },
    { label: "Leicht", value: 0, color: "#2900FF" },
  ],
};

export const examples: Example[] = [
  {
    name: "KinetraGoal",
    element: (
      <View style={row}>
        {[0, 0.4, 25, 75, 100, 150, 250, Number.NaN].map((fillPercentage) => (
          <Ring key={fillPercentage} fillPercentage={fillPercentage} />
        ))}
      </View>
    ),
  },
  {
    name: "KinetraGoal as a heptagon, and small",
    element: (
      <View style={row}>
        <Ring shape="heptagon" fillPercentage={65} />
        <Ring shape="heptagon" fillPercentage={130} />
        <KinetraGoal
          {...Theme.colors.goalRing}
          rotation={0}
          fillPercentage={65}
          size={40}
          lineWidth={4}
          useSimplifiedCircle
          hideValuePoint
          showAchievementFlag={false}
        />
      </View>
    ),
  },
  { name: "KinetraGoal in motion", element: <Moving /> },
  ...gauges.map(([name, startValue, goalValue, currentValue]) => ({
    name: `KinetraBodyGoal ${name}`,
    element: <KinetraBodyGoal {...weight} {...{ startValue, goalValue, currentValue }} />,
  })),
  { name: "KinetraSmallBarChart", element: <KinetraSmallBarChart metric={zones} /> },
  { name: "KinetraSmallBarChart without a metric", element: <KinetraSmallBarChart /> },
  { name: "KinetraBarChart", element: <KinetraBarChart chartMetric={zones} /> },
];
