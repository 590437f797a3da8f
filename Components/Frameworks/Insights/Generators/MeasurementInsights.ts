/*
 * Turns the user's weighings into at most one insight about their weight. The observer set up by
 * `start` keeps the points sorted from oldest to newest and then notifies; until it has answered,
 * the list is empty and no insight results. Each request walks `DETAILS` from the most demanding
 * row to the least, and `compare` pairs two points for each usage of the chosen row. All of this
 * relies on the sorting, since the ends of the list stand for the oldest and the newest weighing.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { mean } from "@framework/Basics/sum";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { ChangeType } from "@framework/Metrics/Quantities/changeTypes";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { getEndTimeOfPeriod, getStartTimeOfPeriod, type PeriodDescription } from "@framework/Periods/periods";
import type {
  ComparisonUsage,
  Insight,
  InsightComparison,
  InsightDisplayType,
  InsightValue,
} from "../Insight";
import type { GeneratorOptions, InsightGenerator, TrackingInsightOptions } from "../InsightGenerator";

const FEWEST_FOR_HEADLINE = 10;
const HEADLINE_DAYS = 60;
/** In kilograms; a scale shows less than that from one minute to the next. */
const SAME = 0.2;
/** 60.4 - 60.2 is 0.19999999999999574. */
const TINY = 1e-9;

/**
 * `newInsight` recognises this object by identity to skip the date filter, so a row of `DETAILS`
 * has to refer to the constant itself, not to an equal copy.
 */
const ALL_TIME: PeriodDescription = { period: "all-time", offsetCount: 0, offsetPeriod: "day" };
const THIS_YEAR: PeriodDescription = { period: "year", offsetCount: 0, offsetPeriod: "day" };

type Detail = {
  displayType: InsightDisplayType;
  period: PeriodDescription;
  fewest: number;
  usages: Extract<ComparisonUsage, "default" | "headline" | "primary">[];
};

/** The first row for which there are enough weighings is used. */
const DETAILS: Detail[] = [
  { displayType: "trend", period: THIS_YEAR, fewest: 10, usages: ["default", "headline", "primary"] },
  { displayType: "discrete", period: ALL_TIME, fewest: 5, usages: ["default"] },
  { displayType: "single-value", period: ALL_TIME, fewest: 1, usages: ["default"] },
];

type Pair = { from: InsightValue; to: InsightValue };

const firstAndLast = (points: InsightValue[]): Pair => ({ from: points[0], to: points.at(-1)! });

/**
 * Compares the newest weight with the highest of the last weeks when it is below their mean, otherwise with
 * the lowest.
 */
function peakOrLow(points: InsightValue[], now: Dayjs): Pair {
  const since = now.subtract(HEADLINE_DAYS, "day");
  // The copy matters because `points` is also read for the other usages, and reversing it in place
  // would swap their first and last. Reversing comes before filtering so that the index counts
  // from the newest: the tenth weighing stays even if it is 90 days old, while the eleventh goes
  // once it is past 60.
  const recent = [...points]
    .reverse()
    .filter(({ time }, index) => index < FEWEST_FOR_HEADLINE || time.isAfter(since));
  const [to] = recent;
  const average = mean(recent.map(({ value }) => value));
  const sign = to.value < average ? 1 : -1;
  // With 70, 74 and 72, newest first, the mean is 72, so the sign is 1 and the search ends at 74.
  // A newest value equal to the mean looks for the lowest. Ties keep the more recent point. An
  // empty list would throw, which the minimum of ten in the row rules out.
  const from = recent.reduce((found, one) => (sign * (one.value - found.value) > 0 ? one : found));
  return { from, to };
}

/** "primary" is the figure above the headline. It compares the same weighings, so that both say the same. */
const PAIRS = { default: firstAndLast, headline: peakOrLow, primary: peakOrLow };

function directionOf({ from, to }: Pair): ChangeType {
  // Without `TINY`, a step from 60.2 to 60.4 would fall just under the limit and count as the
  // same; one from 60.2 to 60.3 still does.
  if (Math.abs(to.value - from.value) < SAME - TINY) return "same";
  return from.value < to.value ? "increase" : "decrease";
}

function compare(
  usage: keyof typeof PAIRS,
  points: InsightValue[],
  period: PeriodDescription,
  now: Dayjs,
): InsightComparison {
  const pair = PAIRS[usage](points, now);
  const whole = {
    period: period.period,
    startTime: getStartTimeOfPeriod(now, period),
    endTime: getEndTimeOfPeriod(now, period),
  };
  const at = (point: InsightValue) => ({
    ...whole,
    startTime: point.time,
    endTime: point.time,
    values: [point],
  });
  // The default usage carries all points and leaves the previous period without values; the others
  // shrink each period to the moment of a single weighing.
  const isWhole = usage === "default";
  return {
    currentPeriod: isWhole ? { ...whole, values: points } : at(pair.to),
    previousPeriod: isWhole ? whole : at(pair.from),
    epoch: "present",
    newValue: pair.to.value,
    oldValue: pair.from.value,
    changeType: { direction: directionOf(pair) },
  };
}

/** How the user's weight goes. */
export class MeasurementInsights implements InsightGenerator {
  readonly kinds = ["weight"];
  private points: InsightValue[] = [];

  constructor(private readonly app: AppImpl) {}

  start(notify: () => void) {
    this.app
      .getActivityManager()
      .queryWeightMeasurements()
      .observe({
        changed: (measurements) => {
          this.points = measurements
            .map(({ weight_kg, datetime_user }) => ({
              value: weight_kg,
              time: dayjs(datetime_user),
              unit: "kg",
            }))
            .sort((a, b) => a.time.valueOf() - b.time.valueOf());
          notify();
        },
      });
  }

  generateInsights({ activityTypes = [], activityInsightsOnly }: GeneratorOptions, now: Dayjs) {
    const insight = activityTypes.length || activityInsightsOnly ? null : this.newInsight(now);
    return insight ? [insight] : [];
  }

  getInsightForTrackingType(trackingType: TrackingType, { now = dayjs() }: TrackingInsightOptions) {
    return trackingType === "weight" ? this.newInsight(now) : null;
  }

  private newInsight(now: Dayjs): Insight | null {
    // With 7 weighings this year and 12 in all, the first row fails and the second takes all 12.
    // The last row asks for just one, so null means that there are none.
    for (const { displayType, period, fewest, usages } of DETAILS) {
      const [start, end] = [getStartTimeOfPeriod(now, period), getEndTimeOfPeriod(now, period)];
      const points =
        period === ALL_TIME
          ? this.points
          : this.points.filter(({ time }) => !time.isBefore(start) && !time.isAfter(end));
      if (points.length < fewest) continue;
      return {
        type: "weight",
        metricType: "weight",
        activityType: "none",
        displayType,
        unit: "kg",
        creationTime: this.points.at(-1)!.time,
        isSplitPeriodInsight: false,
        valueComparisons: Object.fromEntries(
          usages.map((usage) => [usage, compare(usage, points, period, now)]),
        ),
      };
    }
    return null;
  }
}

export const newMeasurementInsightsGenerator = ({ app }: { app: AppImpl }) => new MeasurementInsights(app);
