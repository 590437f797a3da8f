/*
 * Supplies the values for placeholders in texts that compare two periods. A macro reads the
 * comparison in its context and returns a finished text, an object with an amount or a date for
 * the template code to finish, or undefined if the data is lacking. The small factories build
 * families of macros that differ only in a sum, a rounding or a choice of day.
 */
import { type AppImpl, type Dayjs, type Insight, type InsightComparison, monthName, Units } from "@framework";
import type { InsightTextOptions } from "./InsightTextOptions";
import type { MacroResult } from "./template";

export type ComparisonContext = {
  app: AppImpl;
  insight: Insight;
  comparison: InsightComparison;
  options: InsightTextOptions;
};

type Macro = (context: ComparisonContext) => MacroResult;

/**
 * Only null and undefined count as missing; a value of 0 is still an amount.
 */
const amount = (value: number | null | undefined): MacroResult =>
  value == null ? undefined : { amount: value };

/**
 * A missing old value counts as 0, so with a new value of 5 `totalValue` is 5 and
 * `compDecreaseValue` is 0 - 5 + 1 = -4.
 */
const difference =
  (count: (newValue: number, oldValue: number) => number): Macro =>
  ({ comparison: { newValue, oldValue } }) =>
    amount(count(newValue, oldValue ?? 0));

/**
 * Without an achievement the amount is 0, whereas `target` is then undefined.
 */
const ofGoal =
  (count: (value: number, target: number) => number): Macro =>
  ({ comparison: { achievement } }) =>
    amount(achievement ? count(achievement.value, achievement.target) : 0);

/**
 * Compares the new value with the last of the additional periods. For 6000 against 4000, a factor
 * of 100 without decimals gives 150, and a factor of 1 with one decimal gives 1.5.
 */
const ofLandmark =
  (maximumFractionDigits: number, factor: number): Macro =>
  ({ app, comparison: { additionalFixedPeriods, newValue } }) => {
    const landmark = additionalFixedPeriods?.at(-1)?.comparisonValue;
    // Zero is turned away together with a missing value, because it is the divisor below.
    if (!landmark) return;
    return app.getLocalizer().formatNumber((factor * newValue) / landmark, { maximumFractionDigits });
  };

/**
 * Without a session in the options the macro yields undefined, so a caller that wants day names in
 * its texts must pass one.
 */
const dayName =
  (dayOf: (comparison: InsightComparison) => Dayjs, possessive?: boolean): Macro =>
  ({ comparison, options }) =>
    options.relativeTimeSession?.getRelativeTimeSubscribeIfSooner(dayOf(comparison), {
      granularity: "day",
      possessive,
    });

const currentStart = ({ currentPeriod }: InsightComparison) => currentPeriod.startTime;
const previousStart = ({ previousPeriod }: InsightComparison) => previousPeriod.startTime;

/**
 * The keys are the names that templates use. A renamed key is no longer found by
 * `renderInsightTemplate`, which then reports the macro as unknown with null.
 */
export const comparisonMacros: Record<string, Macro> = {
  oldValue: ({ comparison }) => amount(comparison.oldValue),
  newValue: ({ comparison }) => amount(comparison.newValue),
  diffValue: difference((newValue, oldValue) => Math.abs(newValue - oldValue)),
  // one more than the difference: so many steps, say, are needed to be ahead
  compDecreaseValue: difference((newValue, oldValue) => oldValue - newValue + 1),
  compDecreaseValueMetric: difference((newValue, oldValue) => oldValue - newValue),
  compIncreaseValue: difference((newValue, oldValue) => newValue - oldValue + 1),
  compIncreaseValueMetric: difference((newValue, oldValue) => newValue - oldValue),
  totalValue: difference((newValue, oldValue) => newValue + oldValue),

  target: ({ comparison }) => amount(comparison.achievement?.target),
  remaining: ofGoal((value, target) => target - value),
  overAchievement: ofGoal((value, target) => value - target),

  // Takes the month in which the current period ends, while `lastMonth` takes the one in which the
  // previous period starts.
  currentMonth: ({ app, comparison }) => ({
    date: monthName(app.strings(), comparison.currentPeriod.endTime.month()),
  }),
  lastMonth: ({ app, comparison }) => ({
    date: monthName(app.strings(), previousStart(comparison).month()),
  }),
  currentYear: ({ comparison }) => currentStart(comparison).format("YYYY"),
  lastYear: ({ comparison }) => previousStart(comparison).format("YYYY"),
  lastDay: ({ comparison }) => ({ date: comparison.previousPeriod.endTime.format("dddd") }),
  currentDayName: dayName(currentStart),
  previousDayName: dayName(previousStart),
  currentDayNamePossessive: dayName(currentStart, true),
  previousDayNamePossessive: dayName(previousStart, true),

  // Undefined for insights that are not about distance, as the long unit name comes from the
  // user's unit of length.
  unitLong: ({ app, insight }) =>
    ["distance", "cumulative-distance"].includes(insight.type)
      ? Units.toStringLong(app.strings(), app.getUserPreferences().unitOfLength)
      : undefined,

  lastAdditionalPeriodValue: ({ comparison }) =>
    amount(comparison.additionalFixedPeriods?.at(-1)?.comparisonValue),
  lastAdditionalPeriodPercentage: ofLandmark(0, 100),
  lastAdditionalPeriodMultiple: ofLandmark(1, 1),
};
