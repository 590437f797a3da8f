/*
 * Turns an insight's type, periods and outcome into the keys of its texts. Parts that don't apply
 * become empty values and are dropped on joining, so the order of each list is the format of the
 * key. Texts about a single info get a whole key, while a comparison gets just the start, ending
 * in an underscore, to which the caller adds the rest.
 */
import { getInsightComparisonForUsage, type Insight, type InsightInfo, type InsightSplit } from "@framework";
import type { InsightTextOptions } from "./InsightTextOptions";

export type TextPart = "headline" | "description" | "context";

/**
 * Dropping empty pieces avoids double underscores: "a", false and "b" give "a_b".
 */
const joined = (pieces: (string | null | undefined | false)[]) => pieces.filter(Boolean).join("_");

/**
 * An active-duration info in a duration insight counts as the insight's own type, so the key says
 * just "duration". A number insight with a duration info gives "number_duration".
 */
function typePiece({ type }: Insight, info: InsightInfo) {
  const isOwn = type === info.type || (type === "duration" && info.type === "active-duration");
  return isOwn ? type : `${type}_${info.type}`;
}

function splitPiece(split: InsightSplit | null | undefined) {
  if (!split) return;
  const { splitType, valueType, options } = split;
  // Without a number, or with 0, a last_n split has no limit: a sum gives "all_sum", but with
  // number 5 it gives "last_n_sum".
  const isAll = splitType === "last_n" && !options.number && (valueType === "sum" || valueType === "average");
  return `${isAll ? "all" : splitType}_${valueType}`;
}

/** True if the text names the distance, such as 10 km, that all activities have in common. */
function namesSubType({ usageHint, currentSplit, previousSplit }: InsightInfo, part: TextPart) {
  if (usageHint === "primary") return part === "context";
  return currentSplit.splitType !== "nth_activity" && !previousSplit;
}

/** Key of a text about certain activities or values. */
export function infoKey(
  insight: Insight,
  info: InsightInfo,
  { gender, trend }: InsightTextOptions,
  part: TextPart,
) {
  // The present epoch leaves no trace in the key, nor does the change type of an info that isn't
  // primary.
  const { changeType, usageHint, epoch } = info;
  return `insight_info__${joined([
    typePiece(insight, info),
    insight.activityType,
    splitPiece(info.currentSplit),
    splitPiece(info.previousSplit),
    usageHint === "primary" && changeType !== "no-comparison" && changeType,
    epoch !== "present" && epoch,
    namesSubType(info, part) && insight.activitySubType,
    gender,
    trend,
    part,
  ])}`;
}

/** The common start of all keys for an insight that compares two periods. */
export function comparisonKeyBase(insight: Insight, withAchievement: boolean): string | undefined {
  const comparison = getInsightComparisonForUsage(insight, "headline");
  if (!comparison) return;
  const { type, activityType, displayType, isSplitPeriodInsight } = insight;
  const { currentPeriod, epoch, changeType, achievement } = comparison;
  const { period } = currentPeriod;
  const { direction } = changeType;
  if (displayType === "goal-short") {
    // Reaching the target exactly counts as complete. Without an achievement the goal counts as
    // incomplete.
    const isComplete = achievement && achievement.value >= achievement.target;
    const end = epoch !== "ancient" && (isComplete ? "complete" : "incomplete");
    return `insight__${joined(["goal-short", type, period, epoch, end])}_`;
  }
  if (displayType === "goal-long") {
    // A present goal names its direction only if that is "no-comparison"; otherwise the end is
    // just "incomplete_present".
    const missed = ["incomplete", epoch, (epoch === "past" || direction === "no-comparison") && direction];
    const end = epoch === "ancient" ? ["ancient"] : achievement?.achieved ? ["complete"] : missed;
    return `insight__${joined(["goal-long", period, type, ...end])}_`;
  }
  // If there are several landmarks, the last one shapes the key.
  const landmark = comparison.additionalFixedPeriods?.at(-1);
  return `insight__${joined([
    activityType,
    type === "cumulative-distance" ? "distance" : type,
    isSplitPeriodInsight && "split",
    period,
    epoch,
    direction,
    landmark?.geographicalComparison,
    withAchievement && landmark?.achievement,
    type === "weight" && displayType,
  ])}_`;
}
