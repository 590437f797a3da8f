/*
 * Produces the headline, description and context of an insight. An insight with infos is described
 * by its primary info; one without is described by its comparison of two periods. Either way a key
 * leads to a template, which `renderInsightTemplate` fills, and a missing key, info or template
 * ends in an empty string. Fitness Age descriptions take a detour that first adds the trend and
 * gender to the options.
 */
import { findText } from "@features/Common/findText";
import {
  type AppImpl,
  FITAGE_MIN_VALUE,
  getInsightComparisonForUsage,
  type Insight,
  type InsightInfo,
} from "@framework";
import { getFitAgeInsightBracket, getRealAge } from "../Rules/fitAge";
import { primaryInfoOf } from "../Rules/insightPeriods";
import type { InsightTextOptions } from "./InsightTextOptions";
import { renderInsightTemplate } from "./renderInsightTemplate";
import { comparisonKeyBase, infoKey, type TextPart } from "./textKeys";

/** A total's own headline is written for the period before, which is listed below the newest. */
const NEWEST_TOTALS: Partial<Record<string, string>> = {
  day: "insight_info__distance_running_all_in_time_period_sum_headline",
  month: "insight_info__energy_none_all_in_time_period_sum_headline",
};

/**
 * Applies only to the headline of a primary total that has no previous split. Other cases, and
 * periods besides day and month, return undefined, so that the caller falls back to `infoKey`.
 */
function newestTotalKey({ usageHint, currentSplit, previousSplit }: InsightInfo, part: TextPart) {
  const { type, splitType, options } = currentSplit;
  const isTotal = type === "values" && splitType === "all_in_time_period";
  if (!isTotal || usageHint !== "primary" || previousSplit || part !== "headline") return;
  return NEWEST_TOTALS[options.period ?? ""];
}

export function getInsightInfoString(
  app: AppImpl,
  insight: Insight,
  info: InsightInfo,
  options: InsightTextOptions,
  part: TextPart,
): string {
  const template = findText(app, newestTotalKey(info, part) ?? infoKey(insight, info, options, part));
  return template ? renderInsightTemplate(app, insight, template, info, options) : "";
}

/**
 * Numbers start at 1 and the search ends at the first gap: with `headline1`, `headline2` and
 * `headline4` only two variants are found. New variants must therefore be numbered without holes.
 */
function variantsOf(app: AppImpl, base: string) {
  const variants: string[] = [];
  for (;;) {
    const text = findText(app, `${base}headline${variants.length + 1}`);
    if (!text) return variants;
    variants.push(text);
  }
}

/** Chooses one of several headlines by the end of the period, so that it stays the same everywhere. */
function chooseHeadline(app: AppImpl, insight: Insight, base: string) {
  const variants = variantsOf(app, base);
  const end = getInsightComparisonForUsage(insight, "default")?.currentPeriod.endTime.unix() ?? 0;
  // An end of 150 gives floor(150 / 1.49) = 100, and with three variants 100 % 3 = 1 picks the
  // second. Without variants the index is NaN, the result undefined and the headline empty.
  return variants[Math.floor(end / 1.49) % variants.length];
}

function getString(app: AppImpl, insight: Insight, options: InsightTextOptions, part: TextPart): string {
  // Even an empty list of infos takes this branch, so such an insight gets empty texts and its
  // comparison is not consulted.
  if (insight.infos) {
    const info = primaryInfoOf(insight);
    // The context is looked up and filled without options, so macros that need a session or a VO2
    // max yield nothing there.
    return info ? getInsightInfoString(app, insight, info, part === "context" ? {} : options, part) : "";
  }
  const base = comparisonKeyBase(insight, part !== "context");
  if (!base) return "";
  const template = part === "headline" ? chooseHeadline(app, insight, base) : findText(app, base + part);
  return template ? renderInsightTemplate(app, insight, template, null, options) : "";
}

/** The texts name 20 as the lowest Fitness Age. Users who are younger than that read their own age. */
function getFitAgeDescription(app: AppImpl, insight: Insight, options: InsightTextOptions) {
  const { userProfile } = options;
  const fitAge = primaryInfoOf(insight)?.newValue;
  if (!userProfile || fitAge === undefined) return getString(app, insight, options, "description");
  // NaN without a date of birth. Comparisons with NaN are false, so the bracket is "f" unless the
  // Fitness Age is one of the off-the-scale values, and the replacement below does not happen.
  const age = getRealAge(userProfile);
  const trend = `trend_${getFitAgeInsightBracket(fitAge, age)}`;
  const text = getString(app, insight, { ...options, trend, gender: userProfile.gender }, "description");
  // Both ages must be below the minimum. `replace` with a string changes only the first "20" in
  // the text.
  return Math.max(fitAge, age) < FITAGE_MIN_VALUE ? text.replace("20", String(age)) : text;
}

export const getHeadlineStringForInsight = (app: AppImpl, insight: Insight, options: InsightTextOptions) =>
  getString(app, insight, options, "headline");

export const getDescriptionStringForInsight = (
  app: AppImpl,
  insight: Insight,
  options: InsightTextOptions,
) =>
  insight.type === "fit_age" && insight.infos
    ? getFitAgeDescription(app, insight, options)
    : getString(app, insight, options, "description");

export const getContextStringForInsight = (app: AppImpl, insight: Insight, options: InsightTextOptions) =>
  getString(app, insight, options, "context");
