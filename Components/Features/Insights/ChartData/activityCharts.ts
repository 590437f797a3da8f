/*
 * Turns activities into the sections and labels of insight charts. The discrete chart sorts the
 * activities and spreads their values over calendar periods, while the comparison chart sets the
 * user's running total after the curve of a landmark. Both measure through `heightsOf`. The
 * comparison and the labels take the first and last activity as they come, so there the caller has
 * to provide the order.
 */
import {
  type ActivityRecord,
  type AppImpl,
  dayjs,
  daysBetween,
  type Insight,
  parseStringToMomentInLocalTimezone,
} from "@framework";
import { getActivityInsightMetricValue } from "../Rules/activityValues";
import { getChartPeriod } from "../Rules/insightPeriods";
import { getComparisonIndicators } from "../Texts/valueTexts";
import { type ChartSection, createLabels, createSections, withoutEmptyStart } from "./sections";

export const isHistogramInsight = (insight: Insight | null | undefined) =>
  insight?.activityType === "start-stop" || insight?.type === "distance";

const isCumulative = ({ type }: Insight) => type === "cumulative-distance" || type === "descent";

/** Draws a faster pace higher up, though its figure is smaller. */
function heightsOf(app: AppImpl, insight: Insight) {
  const measure = getActivityInsightMetricValue(insight, app.getMetrics());
  if (insight.type !== "pace") return measure;
  // A pace of 300 becomes about 0.0033 and a slower one of 400 becomes 0.0025. A value of 0 or
  // none is returned as it is, which avoids dividing by 0.
  return (activity: ActivityRecord) => {
    const value = measure(activity);
    return value && 1 / value;
  };
}

export function createDiscreteChartDataForActivitiesInsight(
  app: AppImpl,
  insight: Insight,
  activities: ActivityRecord[] = [],
): ChartSection[] {
  const heightOf = heightsOf(app, insight);
  // `createSections` needs rising times. `toSorted` makes a copy, so the caller's list keeps its
  // order. A height of 0 or none leaves no point, except on a cumulative line, which gets 0 and
  // runs on flat.
  const values = activities
    .toSorted((a, b) => (a.start_datetime < b.start_datetime ? -1 : 1))
    .map((activity) => ({
      time: Date.parse(activity.start_datetime),
      value: heightOf(activity) || (isCumulative(insight) ? 0 : undefined),
    }));
  const options = { isHistogram: isHistogramInsight(insight), isCumulative: isCumulative(insight) };
  // Bar charts have a slot for each day or month, so their sections do not count as empty and
  // stay.
  return withoutEmptyStart(createSections(values, getChartPeriod(insight), options));
}

/** `activities` have the oldest first. */
export function createDiscreteChartLabelsForActivitiesInsight(
  insight: Insight,
  activities: ActivityRecord[],
) {
  const [first, last] = [activities[0], activities.at(-1)];
  if (!first || !last) return [];
  const timeOf = ({ start_datetime_user }: ActivityRecord) =>
    parseStringToMomentInLocalTimezone(start_datetime_user);
  return createLabels(timeOf(first), timeOf(last), getChartPeriod(insight));
}

const NOTHING = { dataSet: [], dataStartX: 0, dataEndX: 0, viewportStartX: 0, periodLength: 0 };

export type ComparisonChartData = Omit<typeof NOTHING, "dataSet"> & { dataSet: ChartSection[] };

/** First the line of the landmark, then that of the user, whose activities have the oldest first. */
export function createDiscreteChartDataForComparisonInsight(
  app: AppImpl,
  insight: Insight,
  activities: ActivityRecord[] = [],
): ComparisonChartData {
  const landmark = insight.valueComparisons?.default?.additionalFixedPeriods?.at(-1);
  const [oldest, newest] = [activities[0], activities.at(-1)];
  // A proportion of 0 must stop here, since the page length is divided by it below.
  if (!landmark?.achievementProportion || !oldest || !newest) return NOTHING;

  const last = dayjs(newest.start_datetime_user);
  let first = dayjs(oldest.start_datetime_user);
  // Activities within one day would give a page of almost no length, so the way is taken to have
  // begun ten days earlier.
  if (last.diff(first, "day") < 1) first = first.subtract(10, "day");
  // Adds a fifth of the span in front of the first activity: ten days become twelve.
  first = first.subtract(0.2 * last.diff(first, "day") * 86_400, "second");
  // Makes the page long enough to finish the landmark at the same rate. Twelve days for half of it
  // give 12 / 0.5 = 24. The cap at 1 keeps the page from getting shorter than the way once the
  // landmark is passed.
  const periodLength = daysBetween(first, last) / Math.min(1, landmark.achievementProportion);
  const length = periodLength * 86_400;
  const start = first.unix();
  // The landmark fills the page before `start` and ends one day short of it, which keeps the two
  // lines apart.
  const curveLength = length - 86_400;

  const { comparisonIndicator, achievedIndicator } = getComparisonIndicators(app, insight, landmark);
  // `time` and `share` are percentages: a share of 50 of 40,000 is drawn at 20,000.
  const curve = (landmark.values ?? []).map(([time, share]) => ({
    x: start - length + (curveLength * time) / 100,
    y: (landmark.comparisonValue * share) / 100,
  }));
  const heightOf = heightsOf(app, insight);
  let total = 0;
  const way = activities.map((activity) => {
    total += heightOf(activity) ?? 0;
    return { x: dayjs(activity.start_datetime).unix(), y: total };
  });
  return {
    dataSet: [
      {
        start: start - length,
        length: periodLength,
        dataPoints: [curve],
        dataPlotNames: [comparisonIndicator],
      },
      { start, length: periodLength, dataPoints: [way], dataPlotNames: [achievedIndicator] },
    ],
    dataStartX: start - length,
    dataEndX: start + length,
    viewportStartX: start,
    periodLength,
  };
}
