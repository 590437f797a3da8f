/*
 * Prepares the figures of the summary. getSummaryValues drops those that would be shown as zero or
 * empty, and splitOffScore then separates the fitness points from the rest and tags the values
 * that are personal bests. The result also feeds the footer about points.
 */
import type {
  ActivityDetails,
  ActivityRecord,
  AppImpl,
  PersonalBestRecord,
  SummaryMetricEntry,
  SummaryType,
} from "@framework";
import { Theme } from "@ui/Theme/Theme";

export type SummaryValue = Omit<SummaryMetricEntry, "icon"> &
  Partial<Pick<SummaryMetricEntry, "icon">> & { tag?: string; tagColor?: string };

export type SummaryValues = {
  values: SummaryValue[];
  /** The fitness points. */
  score: SummaryValue | null;
};

/** Looks at the text that is shown: true for "0,80", false for "0:00" and "--". */
export const isAboveZero = (text: string) => /^[\d\s.,:'’]*[1-9]/.test(text);

/**
 * Stands in when a heart rate was recorded but no points came with it, so that the page can show
 * 0.
 */
const NO_SCORE: SummaryValue = {
  type: "activity_score",
  value: "0",
  rawValue: 0,
  label: "Activity Score",
  unit: "",
};

const BESTS: Partial<Record<SummaryType, "distance" | "zone">> = {
  distance_total: "distance",
  speed_avg: "zone",
};

function tagBest(app: AppImpl, value: SummaryValue, best: PersonalBestRecord | null): SummaryValue {
  // For types that are not in BESTS the key is undefined, which finds no entry, so the value is
  // returned untagged.
  const entry = best?.[BESTS[value.type]!];
  if (!entry) return value;
  return {
    ...value,
    tag: app.getPersonalBests().getTag(entry) || undefined,
    tagColor: Theme.colors.medalColors[entry.medal],
  };
}

export function getSummaryValues(
  app: AppImpl,
  activity: ActivityRecord,
  details: ActivityDetails | null,
  hasAutoPauses: boolean,
) {
  const values = app.getMetrics().availableSummaryMetrics(activity, details, hasAutoPauses);
  // isAboveZero accepts no minus sign, so "-2" passes only by way of `canBeNegative`.
  return values.filter(({ value, canBeNegative }) => canBeNegative || isAboveZero(value));
}

/** Takes the fitness points out of the list. If points are counted, an activity with a heart rate has at least 0. */
export function splitOffScore(
  app: AppImpl,
  values: SummaryMetricEntry[],
  best: PersonalBestRecord | null,
  arePointsCounted: boolean,
): SummaryValues {
  const hasHeartRate = values.some(({ type }) => type === "heartrate_avg");
  const score = values.find(({ type }) => type === "activity_score");
  return {
    values: values.filter(({ type }) => type !== "activity_score").map((value) => tagBest(app, value, best)),
    score: score ?? (arePointsCounted && hasHeartRate ? NO_SCORE : null),
  };
}
