/*
 * Works out how far the user has come with each goal, from the tracked days. Goals are filtered
 * and sorted first, then each goes down one of three paths by its source: daily totals, matching
 * activities, or body values. The first two add up a total and share one calculation that weighs
 * it against the time passed, while body goals measure the distance from a starting value. Nothing
 * is stored between calls; the days, the goals and the current time decide the result.
 */
import { isTrackingActivity } from "../Activities/activityTypes";
import type { AppImpl } from "../Application/AppImpl";
import { sum } from "../Basics/sum";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import {
  durationOfPeriod,
  getEndTimeOfPeriod,
  getStartTimeOfPeriod,
  type PeriodDescription,
} from "../Periods/periods";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord, GoalSource } from "../Records/GoalRecord";
import { type TrackedDay, type TrackedDays, timeWithin } from "./TrackedDays";
import { findTrackingType, getTrackingType, type TrackingType } from "./trackingTypes";

export type GoalProgressSource = "tracking" | "activity" | "body";

export type GoalProgress = {
  source: GoalProgressSource;
  type: TrackingType;
  unit: string;
  /** For one day, week or month, as the goal was set. */
  target: number;
  /** Absent until a body value has been measured. */
  value?: number;
  startValue: number;
  achieved: boolean;
  /**
   * For totals: at least level with an even pace. For body values: no farther from the target than
   * at the start, and true as long as nothing has been measured.
   */
  doingWell: boolean;
  active: boolean;
  /** Of the newest data that counts. */
  time?: Dayjs;
  period: Pick<PeriodDescription, "period">;
  activityGoal: GoalRecord;
};

export type GoalOptions = {
  sourceTypes?: readonly GoalProgressSource[];
  types?: readonly string[];
  includeInactive?: boolean;
  /** For daily goals: the periods to report on. Other goals have a period of their own. */
  period?: PeriodDescription | PeriodDescription[];
  now?: Dayjs;
};

const SOURCES: Record<GoalSource, GoalProgressSource> = { watch: "tracking", web: "activity", body: "body" };

const current = (period: "day" | "week" | "month"): PeriodDescription => ({
  period,
  offsetPeriod: period,
  offsetCount: 0,
});

const SPORT_PERIODS: Record<string, PeriodDescription> = {
  weekly: current("week"),
  monthly: current("month"),
};

const SPORT_VALUES: Record<string, (activity: ActivityRecord) => number> = {
  distance_sum: ({ aggregates }) => aggregates?.distance_total ?? 0,
  // A moving time of 0 also falls through to the active time, which `??` would not do.
  active_time_sum: ({ aggregates }) => aggregates?.moving_time_total || aggregates?.active_time_total || 0,
};
const countOne = () => 1;

/**
 * The last entry of the targets counts. A goal without targets gets 0, which a summed goal can
 * never achieve.
 */
const targetOf = ({ targets }: GoalRecord) => Number(targets?.at(-1)?.value ?? 0);

function countedBy({ full_type }: GoalRecord, app: AppImpl): (activity: ActivityRecord) => boolean {
  if (full_type.activity === "all") return (activity) => !isTrackingActivity(activity);
  const sports = app.getFeaturesByOptions({ activityTypeId: Number(full_type.activity) });
  return (activity) => sports.some((sport) => sport.matchesActivityRecord?.(activity));
}

/** Compares a total that grows through the period with the share of the target that is due by now. */
function sumProgress(value: number, target: number, days: number, period: PeriodDescription, now: Dayjs) {
  const start = getStartTimeOfPeriod(now, period);
  // Capped at 1, so that a period that is over asks for the whole target and no more.
  const passed = Math.min(1, now.diff(start) / getEndTimeOfPeriod(now, period).diff(start));
  // A daily target of 10,000 over 7 days makes 70,000. Halfway through, 35,000 is due: a value of
  // 40,000 is doing well but has not achieved the goal. The reported target stays 10,000.
  const whole = target * days;
  return {
    value,
    target,
    startValue: 0,
    achieved: whole > 0 && value >= whole,
    doingWell: value >= whole * passed,
    period: { period: period.period },
  };
}

function dailyProgress(days: TrackedDays, goal: GoalRecord, period: PeriodDescription, now: Dayjs) {
  const spec = findTrackingType(getTrackingType(goal.type));
  const span = days.between(getStartTimeOfPeriod(now, period), getEndTimeOfPeriod(now, period));
  const value = sum(span.map((day) => spec?.value(day) ?? 0));
  return sumProgress(value, targetOf(goal), durationOfPeriod(now, "days", period), period, now);
}

function sportProgress(days: TrackedDays, goal: GoalRecord, now: Dayjs, app: AppImpl) {
  // Any period other than the two listed is treated as weekly.
  const period = SPORT_PERIODS[goal.full_type.period] ?? SPORT_PERIODS.weekly;
  const values = days
    .between(getStartTimeOfPeriod(now, period), getEndTimeOfPeriod(now, period))
    .flatMap(({ activities }) => activities.filter(countedBy(goal, app)))
    .map(SPORT_VALUES[goal.type] ?? countOne);
  // The target already covers the whole week or month, hence 1 in place of a number of days.
  return sumProgress(sum(values), targetOf(goal), 1, period, now);
}

/** The day as it was known at that time. Its totals hold only the last weighing, so they are left out. */
function dayAsOf(day: TrackedDay, time: number): TrackedDay {
  const weighings = day.weighings.filter(({ datetime_user }) => Date.parse(datetime_user) <= time);
  // Weight falls back on the totals when no weighing remains, so keeping them would let a later
  // weighing in. Fat and muscle come only from the totals, so they have no value on such a day and
  // the search moves on to an older one.
  return weighings.length === day.weighings.length
    ? day
    : { ...day, start: day.start, weighings, totals: undefined };
}

function newestOf(days: TrackedDay[], valueOn: (day: TrackedDay) => number | undefined) {
  // Relies on the days being in order, oldest first. A day counts as soon as its value is defined.
  const day = days.findLast((one) => valueOn(one) !== undefined);
  return day && valueOn(day);
}

/** Measured from the value at the time when the goal was set. */
function bodyProgress(days: TrackedDays, goal: GoalRecord) {
  const spec = findTrackingType(goal.type);
  const valueOn = (day: TrackedDay) => spec?.value(day);
  const target = targetOf(goal);
  const setAt = Date.parse(goal.time);
  const value = newestOf(days.list, valueOn);
  // Tries the newest value known when the goal was set, then the first one ever measured, then 0.
  const startValue =
    newestOf(days.until(dayjs(setAt)), (day) => valueOn(dayAsOf(day, setAt))) ??
    days.list.map(valueOn).find((one) => one !== undefined) ??
    0;
  // What is left to go, positive until the target is reached in either direction. From 80 to 75, a
  // value of 78 leaves 3 of 5, and 82 leaves 7, which is no longer doing well. From 60 to 65, a
  // value of 63 gives -2 * -1 = 2.
  const left = value === undefined ? undefined : (value - target) * (startValue >= target ? 1 : -1);
  return {
    value,
    target,
    startValue,
    achieved: left !== undefined && left <= 0,
    doingWell: left === undefined || left <= Math.abs(startValue - target),
    period: { period: "all-time" as const },
  };
}

export function timeOfLastData(days: TrackedDays, goal: GoalRecord, app: AppImpl): Dayjs | undefined {
  if (goal.full_type.source === "web") {
    const isCounted = countedBy(goal, app);
    const day = days.list.findLast(({ activities }) => activities.some(isCounted));
    const newest = day?.activities.find(isCounted);
    return day && newest && timeWithin(day, dayjs(newest.start_datetime));
  }
  const spec = findTrackingType(getTrackingType(goal.type));
  // Tests for a truthy value, so days with a total of 0 are passed over and do not count as newest
  // data.
  const day = days.list.findLast((one) => spec?.value(one));
  return day && spec?.time(day);
}

/**
 * Only daily goals give one result for each period. The others ignore `periods` and give exactly
 * one.
 */
function progressOf(
  days: TrackedDays,
  goal: GoalRecord,
  periods: PeriodDescription[],
  now: Dayjs,
  app: AppImpl,
) {
  if (goal.full_type.source === "watch")
    return periods.map((period) => dailyProgress(days, goal, period, now));
  return [goal.full_type.source === "web" ? sportProgress(days, goal, now, app) : bodyProgress(days, goal)];
}

/** The goal that was set last comes first. */
export function goalProgress(
  days: TrackedDays,
  goals: GoalRecord[],
  options: GoalOptions,
  app: AppImpl,
): GoalProgress[] {
  const { sourceTypes, types, includeInactive = false, period = current("day"), now = dayjs() } = options;
  // Types are compared as the goal names them: a goal of type "pas_sum" is not found by asking for
  // "activity_score". An omitted list lets everything through, an empty one nothing.
  const isAsked = ({ type, active, full_type }: GoalRecord) =>
    (active || includeInactive) &&
    (!types || types.includes(type)) &&
    (!sourceTypes || sourceTypes.includes(SOURCES[full_type.source]));
  return goals
    .filter(isAsked)
    .sort((a, b) => Date.parse(b.time) - Date.parse(a.time))
    .flatMap((goal) => {
      // Shared by all results of a goal, so `time` is that of the newest data overall, even when
      // an earlier period is reported.
      const common = {
        source: SOURCES[goal.full_type.source],
        type: goal.type,
        unit: findTrackingType(getTrackingType(goal.type))?.unit ?? "",
        active: goal.active,
        time: timeOfLastData(days, goal, app),
        activityGoal: goal,
      };
      return progressOf(days, goal, [period].flat(), now, app).map((progress) => ({
        ...common,
        ...progress,
      }));
    });
}
