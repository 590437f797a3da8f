/*
 * Builds the documents for insights and for the tracking insight of one type. An insight is sorted
 * by its creation time plus a small or large delay, which puts good news first among equals and
 * holds back some plain comparisons.
 */
import { isEqual } from "@framework/Basics/isEqual";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { Insight, InsightComparison, InsightType } from "@framework/Insights/Insight";
import { newDocument } from "../FeedDocument";
import { byAge, FIXED } from "../relevancy";

const THREE_DAYS = 3 * 24 * 60 * 60 * 1000;
const LATE_TYPES = new Set<InsightType>(["tracked-distance", "steps", "energy", "duration"]);

/** Decides between insights of the same instant. */
const PREFERENCE: Partial<Record<InsightType, number>> = {
  pace: -0.2,
  distance: -0.2,
  "cumulative-distance": -0.2,
  "tracked-distance": -0.2,
  speed: -0.2,
  number: -0.2,
  duration: -0.2,
  fit_age: -0.1,
};

/**
 * With a headline, the id names the two compared periods by their start, the earlier one first, so
 * the same comparison keeps its id when its figures change. Otherwise the first info describes the
 * insight, and if there is none the creation time has to do.
 */
function insightId({ type, activityType, infos, creationTime }: Insight, headline?: InsightComparison) {
  if (headline) {
    const { currentPeriod, previousPeriod } = headline;
    const times = [previousPeriod, currentPeriod].map(({ startTime }) => startTime.toISOString());
    return ["insight", type, currentPeriod.period, activityType, ...times].join("_");
  }
  const [info] = infos ?? [];
  if (!info) return `insight_${creationTime.toISOString()}`;
  const { valueType, type: splitType } = info.currentSplit;
  return ["insight", activityType, type, info.usageHint, valueType, splitType].join("_");
}

/**
 * The smaller sum comes first. Good news about `pace` gives 0 + 0 - 0.2 = -0.2, other news about
 * it 0.8. A `steps` comparison of single values that shows an increase gets 259,200,000.
 */
function delay({ type, displayType }: Insight, headline?: InsightComparison) {
  const isLate = LATE_TYPES.has(type) && displayType === "single-value-comparison";
  const isGoodNews = headline?.changeType.direction === "increase";
  return (isGoodNews ? 0 : 1) + (isLate ? THREE_DAYS : 0) + (PREFERENCE[type] ?? 0);
}

export const newInsightDocument = (insight: Insight, headline?: InsightComparison) =>
  newDocument({
    type: "insight",
    id: insightId(insight, headline),
    data: insight,
    differs: (old, next) => !isEqual(old.data, next.data),
    relevancy(now) {
      // The delay goes to the second number only, so it never moves an insight to another tier.
      const [tier, age] = byAge(now, insight.creationTime, "insight");
      return [tier, age + delay(insight, headline)];
    },
  });

export const newTrackingInsightDocument = (trackingType: TrackingType) =>
  newDocument({
    type: "tracking_insight",
    id: `tracking_insight_${trackingType}`,
    data: { trackingType },
    differs: (old, next) => old.data !== next.data,
    relevancy: () => FIXED,
  });
