/*
 * Checks in a browser that the list of documents scrolls to the day at which the chart points. The
 * data is eight weeks with one bar and one document for each day, and the view gets plain
 * functions in place of a presenter. The swipes are made once with the list open and once with the
 * summary open.
 */
import { type ActivityRecord, newKinetraActivityDocument } from "@framework";
import { moveFingers } from "@phone/testing/gestures";
import { View } from "react-native";
import { expect, test } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import type { InsightDetailProps } from "./InsightDetailProps";
import { InsightDetailView } from "./InsightDetailView";

const DAY = 86_400;
/**
 * Months count from 0, so this is local midnight on 1 June, in seconds.
 */
const START = new Date(2026, 5, 1).getTime() / 1000;
const DAYS = 56;

const weeks = Array.from({ length: DAYS / 7 }, (_, week) => {
  const start = START + 7 * week * DAY;
  const points = Array.from({ length: 7 }, (_, day) => ({ x: start + day * DAY, y: 5 }));
  return { start, length: 7, dataPoints: [points] };
});
const documents = weeks.flatMap(({ dataPoints: [points] }) =>
  points.map(({ x }) => newKinetraActivityDocument({ id: x } as ActivityRecord)),
);

const props = {
  title: "Steps",
  chart: {
    metric: {
      dataProvider: () => ({ data: weeks, dataVersion: 1 }),
      labelsProvider: () => [],
      dataStartX: START,
      dataEndX: START + (DAYS - 1) * DAY,
      viewportStartX: START + (DAYS - 7) * DAY,
    },
    metricVisuals: [{ chartType: "bar" }],
    timeUnitsPerPage: 7,
    timeUnitLength: DAY,
  },
  values: [],
  dailyWeeklySummaryMetrics: [],
  monthlySummaryMetrics: [],
  yearlySummaryMetrics: [],
  documents,
  showActivitiesList: true,
  summaryTabName: "SUMMARY",
  activityTabName: "ACTIVITY",
  createLineViewForDocument() {},
  // Counts from the newest day: the last day gives 0 and START gives 55. An undefined x is passed
  // through.
  findDocumentIndexForTime: (x?: number) => x && DAYS - 1 - Math.round((x - START) / DAY),
  onEndOfDataReached() {},
  onPeriodChanged() {},
} as Partial<InsightDetailProps> as InsightDetailProps;

test("the list follows the chart after quick swipes, also when it is opened later", async () => {
  await render(
    <View style={{ position: "absolute", inset: 0 }}>
      <InsightDetailView {...props} />
    </View>,
  );
  const chart = page.getByRole("slider");
  const swipeBack = async () => {
    const { left, top, width } = chart.element().getBoundingClientRect();
    const surface = document.elementFromPoint(left + width / 2, top + 50)!;
    // A drag of 100 pixels to the right brings earlier days into view.
    await moveFingers(surface, [[left + 50, top + 50]], [[left + 150, top + 50]]);
  };
  // Gives NaN while there is no list, so the poll goes on until one appears.
  const lineAtTop = () => Math.round((document.querySelector("[data-list]")?.scrollTop ?? Number.NaN) / 81);
  await expect.element(chart).toBeVisible();
  await page.getByText("ACTIVITY").click();
  await expect.poll(lineAtTop).toBe(0);
  await swipeBack();
  // The week before the last holds the indexes 7 to 13, and its middle is 10.
  await expect.poll(lineAtTop).toBe(10);
  await page.getByText("SUMMARY").click();
  await swipeBack();
  await page.getByText("ACTIVITY").click();
  // The second swipe took place while the summary was open, yet the list opens seven lines further
  // down.
  await expect.poll(lineAtTop).toBe(17);
});
