/*
 * Shows the daily summary card at each time of day and with each goal achieved, then the line for
 * a single day. The variants are generated from the lists `times` and `goals`, and a wrapper
 * supplies the card's remaining props. Some texts are German on purpose of variety in length and
 * number format, such as "2.140".
 */
import { DailyActivityLineView } from "@features/DailyActivity/Line/DailyActivityLineView";
import { DailySummaryCardView } from "@features/DailySummary/Card/DailySummaryCardView";
import type { GoalGraphicKey } from "@features/DailySummary/Day/dayGoal";
import type { TimeRef } from "@features/DailySummary/Day/timeOfDay";
import type { SummaryType } from "@framework";
import { metricPictures } from "@framework/Metrics/Pictures/pictures";
import { pictures } from "@ui/Pictures/pictures";
import { type ComponentProps, useState } from "react";
import { View } from "react-native";
import type { Example } from "../Example";

/**
 * `rawValue` is 1 for every metric, so only the text in `value` tells them apart. The icon is
 * looked up by key in its dark variant.
 */
const entry = (
  type: SummaryType,
  label: string,
  value: string,
  unit: string,
  icon: keyof typeof metricPictures,
) => ({
  type,
  rawValue: 1,
  label,
  value,
  unit,
  icon: metricPictures[icon].dark,
});

const metrics = [
  entry("steps_total", "Steps", "12,840", "", "steps"),
  entry("metabolic_energy_total", "Energie", "2.140", "kcal", "energy"),
  entry("distance_total", "Distance", "9.7", "km", "distance"),
  entry("active_time_total", "Aktive Zeit", "1:18", "Std.", "duration"),
];

type CardProps = Partial<ComponentProps<typeof DailySummaryCardView>>;

/**
 * -1 means that no menu item has been chosen; 0 is a real choice and shows "chosen: 0". The given
 * props are spread last, so they replace any default above them.
 */
function Card(props: CardProps) {
  const [chosen, setChosen] = useState(-1);
  return (
    <DailySummaryCardView
      timeRef="morningSummary"
      title="Morning summary"
      subtitle={chosen < 0 ? "12 min ago" : `chosen: ${chosen}`}
      metrics={metrics}
      heroMetric={{ rawValue: 521, value: "521" }}
      goalAchieved={false}
      goalGraphicKey="steps_sum"
      contextMenuItems={[{ text: "DISMISS", icon: pictures.ic_dismiss_gray24 }]}
      onContextMenuItemSelected={setChosen}
      hideMenu={false}
      showLogoBanner={false}
      onViewTagSet={() => {}}
      {...props}
    />
  );
}

const times: [TimeRef, string][] = [
  ["morningSummary", "Morning summary"],
  ["middaySummary", "Today's summary"],
  ["eveningSummary", "Evening summary"],
  ["dailySummary", "Daily activity"],
];
/**
 * The order must match `metrics`, since a goal is paired with its metric by position. For
 * "energy_sum" the index is 1, so the second metric, the energy one, is marked as achieved.
 */
const goals: GoalGraphicKey[] = ["steps_sum", "energy_sum", "distance_sum", "active_time_sum"];

/**
 * Shared by the three lines, each of which overrides some of it after the spread. 128 is a goal
 * exceeded, 40 one not yet reached.
 */
const line = {
  title: "Wednesday",
  subtitle: "Daily activity",
  day: 23,
  metricValue: "12,840",
  metricUnit: "steps",
  theme: "light" as const,
  showArrow: false,
  showGoalControl: true,
  goalPercentage: 128,
};

export const examples: Example[] = [
  ...times.map(([timeRef, title]) => ({
    name: `DailySummaryCardView, ${timeRef}`,
    element: <Card timeRef={timeRef} title={title} />,
  })),
  ...goals.map((goalGraphicKey) => ({
    name: `DailySummaryCardView with a goal achieved, ${goalGraphicKey}`,
    element: (
      <Card
        goalAchieved
        goalGraphicKey={goalGraphicKey}
        metrics={metrics.map((metric, index) => ({
          ...metric,
          achieved: index === goals.indexOf(goalGraphicKey),
        }))}
      />
    ),
  })),
  {
    name: "DailyActivityLineView",
    element: (
      <View>
        <DailyActivityLineView {...line} hierarchyDown />
        <DailyActivityLineView {...line} title="Donnerstag" day={1} goalPercentage={40} hierarchyUp />
        <DailyActivityLineView {...line} theme="dark" showArrow showGoalControl={false} />
      </View>
    ),
  },
];
