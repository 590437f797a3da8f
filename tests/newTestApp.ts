import {
  type AppImpl,
  localeLoaders,
  metricFactories,
  newApp,
  newLocalizer,
  type UserPreferences,
} from "@framework";
import { DEFAULT_PREFERENCES } from "@framework/Application/UserPreferences";
import type { KinetraUI } from "@ui/KinetraUI";

export const IMPERIAL: UserPreferences = {
  ...DEFAULT_PREFERENCES,
  unitOfLength: "mi",
  unitOfEnergy: "kJ",
  unitOfMass: "lbs",
};

/** Some of the members, each with its own type. */
type Some<T> =
  T extends Promise<unknown>
    ? T
    : T extends readonly (infer E)[]
      ? Some<E>[]
      : T extends object
        ? Partial<T>
        : T;

type Replaced = {
  [K in keyof AppImpl]?: (...given: Parameters<AppImpl[K]>) => Some<ReturnType<AppImpl[K]>>;
} & { getUi?: () => Partial<KinetraUI> };

/** The real app in English, not started. `replaced` has members to use in place of the real ones. */
export function newTestApp(replaced: Replaced = {}): AppImpl {
  const app = Object.assign(newApp({ name: "KinetraApp", platform: "android" }), replaced);
  app.registerLocalizer(newLocalizer({ app, localeLoaders }));
  for (const newMetric of Object.values(metricFactories)) app.getMetrics().registerMetric(newMetric({ app }));
  return app;
}
