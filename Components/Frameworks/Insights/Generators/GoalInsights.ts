/*
 * Sets tracked daily values against the user's daily goals, giving one insight for the newest
 * tracked day and one for its week. `start` observes goals and tracked values separately, and
 * `newInsight` joins the two by tracking type. Listeners are first told once values have come,
 * because goals alone yield nothing. The same method serves the generated list and the single
 * insight for a detail page.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { sum } from "@framework/Basics/sum";
import type { TrackedValue } from "@framework/Goals/trackingSeries";
import { getMetricTypeForTrackingType, type TrackingType } from "@framework/Goals/trackingTypes";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { daysBetween } from "@framework/Periods/periods";
import type { Insight, InsightComparison, InsightPeriod, InsightType } from "../Insight";
import type { GeneratorOptions, InsightGenerator, TrackingInsightOptions } from "../InsightGenerator";
import { changeOfTotal } from "../Splits/changeOfTotal";
import { epochOf } from "../Splits/epochOf";

/**
 * Also decides what is observed: `TRACKED` is made of these keys, and a tracking type without an
 * entry gets no insight.
 */
const TYPES: Partial<Record<TrackingType, InsightType>> = {
  steps_sum: "steps",
  distance_sum: "tracked-distance",
  active_time_sum: "duration",
  energy_sum: "energy",
};
const TRACKED = Object.keys(TYPES) as TrackingType[];

const DISPLAY_TYPES = { day: "goal-short", week: "goal-long" } as const;
/**
 * Factor for the daily target: a goal of 10,000 steps a day becomes 70,000 for the week.
 */
const DAYS = { day: 1, week: 7 };
type GoalPeriod = keyof typeof DAYS;

const SAME = 0.05;
/** How many days of a week must have been tracked before it is compared. */
export const FEWEST_TRACKED_DAYS = 4;

/** How far the newest tracked day and its week have come towards the daily goals. */
export class GoalInsights implements InsightGenerator {
  readonly kinds = Object.values(DISPLAY_TYPES);
  /** Daily targets by tracking type. */
  private targets = new Map<string, number>();
  /**
   * Holds only values above 0, the oldest first; `newInsight` finds the newest by searching from
   * the end.
   */
  private values = new Map<string, TrackedValue[]>();

  constructor(private readonly app: AppImpl) {}

  start(notify: () => void) {
    const goals = this.app.getGoals();
    let isTracked = false;
    goals.queryGoals({ sourceTypes: ["tracking"] }).observe({
      changed: (progress) => {
        // the goal that was set last comes first, and must win
        this.targets = new Map(progress.reverse().map(({ type, target }) => [type, target]));
        if (isTracked) notify();
      },
    });
    goals.queryTracking({ types: TRACKED, valueOffsets: [{ start: 0, count: 60 }] }).observe({
      changed: (series) => {
        // Days with 0 are dropped, so they count neither as the newest day nor as tracked days
        // when weeks are compared.
        this.values = new Map(
          series.map(({ type, values }) => [type, values.filter(({ value }) => value > 0)]),
        );
        isTracked = true;
        notify();
      },
    });
  }

  /**
   * Tracked values belong to no sport, so callers that filter by sport or want activities only get
   * nothing. An empty list is no filter.
   */
  generateInsights({ activityTypes = [], activityInsightsOnly }: GeneratorOptions, now: Dayjs): Insight[] {
    if (activityTypes.length || activityInsightsOnly) return [];
    return TRACKED.flatMap((type) =>
      (["day", "week"] as const).flatMap((period) => this.newInsight(type, period, now) ?? []),
    );
  }

  /** The week's insight, because the detail page shows more than one day. */
  getInsightForTrackingType(trackingType: TrackingType, { now = dayjs() }: TrackingInsightOptions) {
    return this.newInsight(trackingType, "week", now);
  }

  private newInsight(trackingType: TrackingType, period: GoalPeriod, now: Dayjs): Insight | null {
    const type = TYPES[trackingType];
    // A missing goal becomes 0 and is refused below by `!(target > 0)`, which also catches NaN.
    const target = (this.targets.get(trackingType) ?? 0) * DAYS[period];
    // Values after `now` are passed over. If the newest day lies three days back, the insight is
    // about that day, and `epoch` tells how far back it is.
    const newest = this.values.get(trackingType)?.findLast(({ time }) => !time.isAfter(now));
    const metricType = getMetricTypeForTrackingType(trackingType);
    const metric = metricType && this.app.getMetrics().getMetricForType(metricType);
    if (!type || !(target > 0) || !newest || !metric) return null;

    // Both ends are included, and untracked days are simply absent, so the length of the result is
    // the number of tracked days.
    const daysOf = ({ startTime, endTime }: InsightPeriod) =>
      (this.values.get(trackingType) ?? [])
        .filter(({ time }) => !time.isBefore(startTime) && !time.isAfter(endTime))
        .map(({ value }) => value);
    const startTime = newest.time.startOf(period);
    const epoch = epochOf(startTime, now, period);
    const before = startTime.subtract(1, period);
    const current = { period, startTime, endTime: startTime.endOf(period) };
    // a week that is not over is compared with the same part of the week before
    const isRunning = epoch === "present" && period === "week";
    // With weeks that begin on Monday and `now` at Wednesday 15:00, the earlier part ends on the
    // Wednesday before at 15:00, so three days stand against three.
    const previous = {
      period,
      startTime: before,
      endTime: isRunning ? now.subtract(1, "week") : before.endOf(period),
    };
    const [days, daysBefore] = [daysOf(current), daysOf(previous)];
    const [value, oldValue] = [sum(days), sum(daysBefore)];
    // Fewer days are asked for when the compared part is short. With `daysBetween` giving 2 from
    // Monday to Wednesday, it is min(4, 2 + 1) = 3; a single day asks for 1, a full week for 4.
    const fewest = Math.min(FEWEST_TRACKED_DAYS, daysBetween(before, previous.endTime) + 1);
    // The target is not reduced for a running week: 25,000 steps by Wednesday are held against the
    // full 70,000.
    const comparison: InsightComparison = {
      currentPeriod: current,
      previousPeriod: previous,
      epoch,
      newValue: value,
      oldValue,
      changeType: { direction: changeOfTotal(metric, days, daysBefore, { margin: SAME, fewest }) },
      achievement: { target, value, achieved: value >= target },
    };
    return {
      type,
      metricType,
      activityType: "none",
      displayType: DISPLAY_TYPES[period],
      unit: metric.getBaseUnit(),
      creationTime: newest.time,
      valueComparisons: { default: comparison },
    };
  }
}

export const newGoalInsightsGenerator = ({ app }: { app: AppImpl }) => new GoalInsights(app);
