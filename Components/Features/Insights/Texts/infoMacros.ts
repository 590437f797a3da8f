/*
 * Supplies the values for placeholders in texts about a single `InsightInfo`, which has a current
 * split and perhaps a previous one. A split holds either activities or plain values, and the
 * helpers at the top hide that difference by returning empty lists where a kind of data is absent.
 * Macros take the first item of such a list, so an empty split leads to undefined and not to an
 * exception. Results are finished texts, or amounts and dates that the template code finishes.
 */
import { findText } from "@features/Common/findText";
import {
  type ActivityRecord,
  type AppImpl,
  activityTypeOf,
  dayjs,
  type Insight,
  type InsightInfo,
  type InsightSplit,
  monthName,
  substituteValues,
  windowOfSplit,
} from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import type { InsightTextOptions } from "./InsightTextOptions";
import type { MacroResult } from "./template";

export type InfoContext = { app: AppImpl; insight: Insight; info: InsightInfo; options: InsightTextOptions };

type Macro = (context: InfoContext, args: string[]) => MacroResult;

const amount = (value: number | null | undefined): MacroResult =>
  value == null ? undefined : { amount: value };

/**
 * A split of values gives an empty list, so callers can destructure the first activity and need
 * only check it for undefined.
 */
const activitiesOf = (split: InsightSplit | null | undefined) =>
  split?.type === "activities" ? split.activities : [];

/** The times of the split's activities or values, by the user's clock at the time. */
const timesOf = (split: InsightSplit | null | undefined) =>
  split?.type === "values"
    ? split.values.map(({ time }) => time)
    : activitiesOf(split).map(({ start_datetime_user }) => dayjs(start_datetime_user));

const featureOf = (app: AppImpl, activity: ActivityRecord | undefined) =>
  activity && findActivityFeature(app, activity.activity_type_id_hx);

/**
 * Counts values as well as activities. A missing split is counted as 0, not left out.
 */
const count = (app: AppImpl, split: InsightSplit | null | undefined) =>
  app.getLocalizer().formatNumber(timesOf(split).length, { maximumFractionDigits: 0 });

/**
 * The first item stands for the whole split, so a split that spans two months is named after the
 * month of that item.
 */
const monthOf = (app: AppImpl, split: InsightSplit | null | undefined) => {
  const [time] = timesOf(split);
  return time && { date: monthName(app.strings(), time.month()) };
};

/**
 * Undefined if there are no metres or no distance metric. `between` separates the figure from its
 * unit.
 */
const distanceText = (app: AppImpl, metres: number | null | undefined, between: string) => {
  const text =
    metres == null ? undefined : app.getMetrics().getMetricForType("distance")?.formatValue(metres);
  return text && text.value + between + text.unit;
};

/**
 * Offset 0 gives the "this" phrase. Otherwise 7 days with offset 6 or 7 are "last", and with
 * offset 13 "previous", since 13 is more than 7. A single period, such as one month with offset 1,
 * is "previous" because its count is not above 1.
 */
function periodPhrase(app: AppImpl, { options }: InsightSplit) {
  const { period, periodOffset = 0, periodCount = 1 } = options;
  if (!period) return;
  if (!periodOffset) return findText(app, `insight_info_previous_this_${period}`);
  // The last 7 days begin 6 days ago, or 7 if today does not count yet.
  const isLast = periodCount > 1 && periodOffset <= periodCount;
  const word = isLast ? "last" : "previous";
  return substituteValues(findText(app, `insight_info_${word}_${period}`), periodCount);
}

function activityName(app: AppImpl, split: InsightSplit) {
  const [activity] = activitiesOf(split);
  if (!activity) return;
  // An activity split with offset 1 gets a general phrase for its activity group, even if the
  // activity has a name of its own.
  if (split.options.offset === 1)
    return findText(app, `insight_info_previous_${activityTypeOf(activity.activity_type_id_hx).group}`);
  // `||` lets an empty name fall through to the name of the activity type, which `??` would not.
  return activity.labels?.name || featureOf(app, activity)?.getAssets().name;
}

/**
 * Looks for a text about the sub type first: "10km" with "_detailed" reads
 * `personal_best__distance_group_10km_detailed`. Where there is none, the activity type of the
 * first current activity gives the name.
 */
const subTypeText =
  (suffix: string): Macro =>
  ({ app, insight: { activitySubType }, info }) => {
    if (!activitySubType) return;
    return (
      findText(app, `personal_best__distance_group_${activitySubType}${suffix}`) ??
      featureOf(app, activitiesOf(info.currentSplit)[0])?.getAssets().name
    );
  };

export const infoMacros: Record<string, Macro> = {
  newValue: ({ info }) => amount(info.newValue),
  oldValue: ({ info }) => amount(info.oldValue),
  // Missing values count as 0. From 12 to 15 this gives 3, and `valueDiffDecrease` gives -3;
  // neither drops the sign.
  valueDiffIncrease: ({ info }) => amount((info.newValue ?? 0) - (info.oldValue ?? 0)),
  valueDiffDecrease: ({ info }) => amount((info.oldValue ?? 0) - (info.newValue ?? 0)),

  numberOfCurrentActivities: ({ app, info }) => count(app, info.currentSplit),
  numberOfPreviousActivities: ({ app, info }) => count(app, info.previousSplit),
  currentActivityName: ({ app, info }) => activityName(app, info.currentSplit),
  currentActivityDateTime({ info, options }) {
    const [time] = timesOf(info.currentSplit);
    return time && options.relativeTimeSession?.getRelativeTimeSubscribeIfSooner(time);
  },
  currentActivityDistance({ app, info }) {
    const [activity] = activitiesOf(info.currentSplit);
    const metres = activity && app.getMetrics().getMetricForType("distance")?.getAggregateValue(activity);
    return distanceText(app, metres, " ");
  },

  thisTimePeriod: ({ app, info }) => periodPhrase(app, info.currentSplit),
  // The year is that of the info's creation, not of the split's window, and other periods yield
  // undefined.
  thisTimePeriodNumber: ({ info }) =>
    info.currentSplit.options.period === "year" ? info.creationTime.format("YYYY") : undefined,
  currentMonth: ({ app, info }) => monthOf(app, info.currentSplit),
  lastMonth: ({ app, info }) => monthOf(app, info.previousSplit),
  lastDay({ info }) {
    // The empty object stands in for a missing previous split, so that `options` is undefined and
    // the macro yields nothing.
    const { options } = info.previousSplit ?? {};
    return options?.period ? { date: windowOfSplit(options, dayjs()).end.format("dddd") } : undefined;
  },

  activitySubType: subTypeText(""),
  activitySubTypeLong: subTypeText("_detailed"),
  // Macro arguments arrive as strings, hence `Number`. Figure and unit are joined without a space,
  // unlike in `currentActivityDistance`.
  distanceInUserUnits: ({ app }, [metres]) => distanceText(app, Number(metres), ""),
  vo2max: ({ options }) => options.vo2max?.toString(),
  numberOfHoles: ({ info }) => info.extraData?.numberOfHoles.toString(),
};
