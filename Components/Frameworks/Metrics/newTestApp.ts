/*
 * Builds a partial app object whose getters serve preferences, a localizer and metrics, then
 * registers a metric from each factory. The getters close over `localizer` and `metrics`, which
 * are assigned after `app`: calling those getters before both exist would throw.
 */
import type { AppImpl, UserCalculatedValues } from "../Application/AppImpl";
import { DEFAULT_PREFERENCES, type UserPreferences } from "../Application/UserPreferences";
import { newLocalizer } from "../Localization/Localizer";
import { LOCALE_KEYS, type LocaleLoaders } from "../Localization/locales";
import en from "../Localization/strings/en.json";
import { newMetrics } from "./Metrics";
import { metricFactories } from "./Quantities/metricFactories";

/**
 * Each locale key loads the same English strings, so the locale that is picked makes no difference
 * to the text.
 */
const localeLoaders = Object.fromEntries(LOCALE_KEYS.map((key) => [key, () => en])) as LocaleLoaders;

export const METRIC: Partial<UserPreferences> = {
  unitOfLength: "km",
  unitOfEnergy: "kcal",
  unitOfMass: "kg",
};
export const IMPERIAL: Partial<UserPreferences> = {
  unitOfLength: "mi",
  unitOfEnergy: "kJ",
  unitOfMass: "lbs",
};

/** For tests: as much of the app as metrics ask for, in English, with every metric registered. */
export function newTestApp({ age = 0, ...preferences }: Partial<UserPreferences> & { age?: number } = {}) {
  const app = {
    // Passed preferences win over the defaults; a key passed as undefined also replaces its
    // default.
    getUserPreferences: () => ({ ...DEFAULT_PREFERENCES, ...preferences }),
    getUserCalculatedValues: (): UserCalculatedValues => ({ birthdate: null, age }),
    getLocalizer: () => localizer,
    strings: () => localizer.getStrings(),
    getMetrics: () => metrics,
  } as unknown as AppImpl;
  const localizer = newLocalizer({ app, localeLoaders });
  const metrics = newMetrics({ app });
  for (const newMetric of metricFactories) metrics.registerMetric(newMetric({ app }));
  return app;
}
