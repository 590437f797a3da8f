/*
 * Holds the insight types that can be shown as one number, and how each looks. An entry of the
 * table finds the trend, draws an overlay and lists background pictures; `lookOfCompactInsight`
 * puts these together. Without an info or an entry the look is an empty object.
 */
import { FITAGE_MIN_VALUE, type Insight, type InsightInfo, type InsightType, type Picture } from "@framework";
import { KinetraFitAgeNumber } from "@ui/Vantaro/KinetraFitAgeNumber";
import type { ReactNode } from "react";
import { insightPictures } from "../Pictures/insightPictures";
import { getFitAgeInsightTrend, getRealAge } from "../Rules/fitAge";
import type { InsightTextOptions } from "../Texts/InsightTextOptions";

export type Trend = "increase" | "stable" | "decrease";

type CompactInsightDescriptor = {
  /**
   * Undefined while the data for it is incomplete; then no background is chosen either.
   */
  getTrend(info: InsightInfo, options: InsightTextOptions): Trend | undefined;
  /** Drawn on top of the picture. */
  getAsset(info: InsightInfo, options: InsightTextOptions): ReactNode;
  /**
   * A trend may lack a picture, as "stable" does for `fit_age`.
   */
  backgroundImages: Partial<Record<Trend, Picture>>;
};

/** Insights that can be told with one number. */
const descriptors: Partial<Record<InsightType, CompactInsightDescriptor>> = {
  fit_age: {
    getTrend: ({ newValue }, { userProfile }) =>
      userProfile && newValue ? getFitAgeInsightTrend(newValue, getRealAge(userProfile)) : undefined,

    getAsset({ newValue }, { userProfile }) {
      if (!userProfile) return null;
      const age = getRealAge(userProfile);
      // Raises the number to FITAGE_MIN_VALUE, or to the real age if the user is younger. Were the
      // minimum 20, a value of 15 would show as 20 at age 30, but as 18 at age 18. The trend is
      // then taken from the raised number.
      const fitAge = Math.max(newValue, Math.min(age, FITAGE_MIN_VALUE));
      const trend = getFitAgeInsightTrend(fitAge, age);
      return trend === "decrease" ? null : <KinetraFitAgeNumber value={fitAge} trend={trend} />;
    },

    backgroundImages: {
      increase: insightPictures.bg_graphic_fitage_positive,
      decrease: insightPictures.bg_graphic_fitage_negative,
    },
  },
};

export const isCompactInsight = ({ type }: Insight) => type in descriptors;

export function lookOfCompactInsight(
  { type }: Insight,
  info: InsightInfo | undefined,
  options: InsightTextOptions,
) {
  const descriptor = descriptors[type];
  if (!info || !descriptor) return {};
  const trend = descriptor.getTrend(info, options);
  return {
    trend,
    asset: descriptor.getAsset(info, options),
    assetImage: trend && descriptor.backgroundImages[trend],
  };
}
