/*
 * Builds the title, callout and description of a recommendation in the app's language. Title and
 * callout depend on the type, with the run types having callouts of their own. The description is
 * looked up by a key put together from the zone and the user's activity class.
 */
import type { AppImpl } from "../Application/AppImpl";
import type { StringTable } from "../Localization/locales";
import { getHeartRateZonesPreset } from "../Metrics/Graphs/heartRateZones";
import type { Recommendation, RecommendationType } from "./Recommendation";

const TITLES: Record<RecommendationType, keyof StringTable> = {
  be_active: "recommendations__title_be_active",
  improve: "recommendations__title_improve",
  run_for_better_fitness: "recommendations__title_run_for_better_fitness_title",
  run_for_better_vo2max: "recommendations__title_fit_user_run_for_better_fitness_title",
};

const RUN_CALLOUTS: Partial<Record<RecommendationType, keyof StringTable>> = {
  run_for_better_fitness: "recommendations__title_run_for_better_fitness_text",
  run_for_better_vo2max: "recommendations__title_fit_user_run_for_better_fitness_text",
};

/** Upper ends of the classes; who is in a higher class is given harder exercises. */
const ACTIVITY_CLASS_BANDS = [50, 70, 100];

export const recommendationTitle = ({ type }: Recommendation, app: AppImpl) =>
  type ? app.strings()[TITLES[type]] : "";

export function recommendationCallout({ type, zoneIndex, secondsLeft }: Recommendation, app: AppImpl) {
  const strings = app.strings();
  const ofRun = type && RUN_CALLOUTS[type];
  // The texts for runs are complete in themselves, so they return before minutes and zone are
  // filled in.
  if (ofRun) return strings[ofRun];
  const localizer = app.getLocalizer();
  // At most one decimal: 1500 seconds give 25 and 100 seconds give 1.7, written in the localizer's
  // number format.
  const minutes = localizer.formatNumber(secondsLeft / 60, { maximumFractionDigits: 1 });
  const text = localizer.substituteKey(strings.recommendations__callout, "minutes", minutes);
  return localizer.substituteKey(text, "zone", getHeartRateZonesPreset(strings)[zoneIndex]?.name);
}

export function recommendationDescription(
  { type, zoneIndex }: Recommendation,
  activityClass: number | undefined,
  app: AppImpl,
) {
  if (activityClass === undefined || (type && type in RUN_CALLOUTS)) return "";
  // Takes the first limit that is not below the class, so 50 is in band 0, 51 and 70 are in band
  // 1, and 71 is in band 2.
  const band = ACTIVITY_CLASS_BANDS.findIndex((limit) => limit >= activityClass);
  // zoneIndex counts from 0 but the keys count zones from 1: index 2 with class 60 gives
  // recommendations__description_zone3_ac1. A key that the table lacks yields an empty text.
  const key = `recommendations__description_zone${zoneIndex + 1}_ac${band}` as keyof StringTable;
  return app.strings()[key] ?? "";
}
