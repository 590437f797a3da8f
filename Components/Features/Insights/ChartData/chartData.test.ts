/*
 * Tests the chart data of activities, stacked measurements and landmark comparisons. Small
 * builders supply insights and runs, and `written` shortens sections to strings, so that a whole
 * chart can be compared in a few lines.
 */
import { newActivity, newTestTab } from "@features/Activities/newTestTab";
import { type ActivityRecord, dayjs, type Insight, type TrackingSeries, type TrackingType } from "@framework";
import { expect, test } from "vitest";
import {
  createDiscreteChartDataForActivitiesInsight,
  createDiscreteChartDataForComparisonInsight,
} from "./activityCharts";
import type { ChartSection } from "./sections";
import { createDiscreteChartDataForGoalTrackingInsight } from "./trackingCharts";

const { app } = newTestTab();
/**
 * Defaults to a running distance, which is drawn as bars; tests override the fields that matter to
 * them.
 */
const newInsight = (fields: Partial<Insight>): Insight => ({
  type: "distance",
  metricType: "distance",
  activityType: "running",
  displayType: "discrete",
  unit: "m",
  creationTime: dayjs(),
  ...fields,
});
const run = (day: string, distance_total: number) =>
  newActivity(0, `2026-${day}T10:00:00`, { aggregates: { distance_total } });

/**
 * Writes a section as its first day, its length in days and its points, with a bar between stacked
 * plots.
 */
const written = (sections: ChartSection[]) =>
  sections.map(({ start, length, dataPoints }) => {
    // Leaves out points at 0, or the empty slots of a bar chart would all be listed.
    const points = dataPoints.map((plot) =>
      plot.filter(({ y }) => y).map(({ x, y }) => `${dayjs.unix(x).format("MM-DD")}=${y}`),
    );
    return `${dayjs.unix(start).format("MM-DD")}+${length}: ${points.join(" | ")}`;
  });

// The first case gives its runs out of order, so it covers sorting too; the two runs of 01-31 make
// 5 + 2 = 7. In the second case the total restarts in February, which therefore shows 4 and not
// 11.
test.each<[string, Partial<Insight>, ActivityRecord[], string[]]>([
  [
    "a bar sums its day, a month without runs stays empty",
    {},
    [run("01-31", 5), run("03-02", 3), run("01-31", 2)],
    ["01-01+31: 01-31=7", "02-01+28: ", "03-01+31: 03-02=3"],
  ],
  [
    "a way grows through each month",
    { type: "cumulative-distance", activityType: "hiking" },
    [run("01-30", 5), run("01-31", 2), run("02-01", 4)],
    ["01-01+31: 01-30=5,01-31=7", "02-01+28: 02-01=4"],
  ],
  ["nothing", {}, [], []],
])("%s", (_, fields, activities, expected) => {
  expect(written(createDiscreteChartDataForActivitiesInsight(app, newInsight(fields), activities))).toEqual(
    expected,
  );
});

test("muscle is stacked on fat, also between two weighings", () => {
  const series = (type: TrackingType, values: [string, number][]): TrackingSeries => ({
    type,
    unit: "%",
    values: values.map(([day, value]) => ({ time: dayjs(`2026-${day}`), value })),
  });
  const sections = createDiscreteChartDataForGoalTrackingInsight(
    app,
    newInsight({ type: "body-composition", metricType: "fat_percentage" }),
    [
      series("fat_percentage", [
        ["06-01", 20],
        ["06-03", 22],
      ]),
      series("muscle_percentage", [
        ["06-02", 40],
        ["06-05", 41],
        ["07-01", 42],
      ]),
    ],
  );
  // On 06-02 fat lies halfway between 20 and 22, so muscle is drawn at 21 + 40 = 61. On 06-05 the
  // last fat value still holds, which gives 22 + 41 = 63. July has no fat, so muscle stands on the
  // ground at 42.
  expect(written(sections)).toEqual([
    "06-01+30: 06-01=20,06-03=22 | 06-02=61,06-05=63",
    "07-01+31: 07-01=42",
  ]);
});

test("a way is drawn after the landmark that it has half reached", () => {
  const period = {
    period: "all-time" as const,
    startTime: dayjs("2010-01-01"),
    endTime: dayjs("2026-06-30"),
  };
  const insight = newInsight({
    type: "cumulative-distance",
    valueComparisons: {
      default: {
        currentPeriod: period,
        previousPeriod: period,
        epoch: "present",
        newValue: 20_000,
        oldValue: 0,
        changeType: { direction: "no-comparison" },
        additionalFixedPeriods: [
          {
            values: [
              [0, 0],
              [100, 100],
            ],
            comparisonValue: 40_000,
            achievementProportion: 0.5,
            geographicalComparison: "inca-trail",
          },
        ],
      },
    },
  });
  // Together 20,000 of the landmark's 40,000, which agrees with the proportion of 0.5 above.
  const hikes = [run("06-01", 8000), run("06-11", 12_000)];
  const { dataSet, periodLength } = createDiscreteChartDataForComparisonInsight(app, insight, hikes);
  // Ten days between the hikes and a fifth in front make 12; at half the way the page is twice
  // that.
  expect(periodLength).toBe(24);
  expect(dataSet.map(({ dataPlotNames }) => dataPlotNames)).toEqual([["Inca Trail: 40 km"], ["20 km"]]);
  expect(dataSet[0].dataPoints[0].at(-1)?.y).toBe(40_000);
  // The user's line is a running total, so the second point is 8000 + 12,000.
  expect(dataSet[1].dataPoints[0].map(({ y }) => y)).toEqual([8000, 20_000]);

  // Changes the insight used above, so this has to come last. With nothing achieved no page length
  // can be worked out, and the chart is empty.
  insight.valueComparisons!.default!.additionalFixedPeriods![0].achievementProportion = 0;
  expect(createDiscreteChartDataForComparisonInsight(app, insight, hikes).dataSet).toEqual([]);
});
