export type ConfigurationValue = boolean | number | string;

type Feature = {
  /** Its name on the developers' form, and its key. */
  id: string;
  default: ConfigurationValue | null;
  /** What developers can choose from; "On" and "Off" when absent. */
  values?: ConfigurationValue[];
};

export const PRODUCTION_CONFIGURATION = {
  features: [
    { id: "Social", default: true },
    { id: "Vantaro Fake Data", default: false },
    { id: "Workouts Fake Data", default: false },
    { id: "Use Native Rating if available", default: true },
  ],
} as const satisfies { features: readonly Feature[] };

export type FeatureName = (typeof PRODUCTION_CONFIGURATION.features)[number]["id"];
export type ConfiguredFeature = Feature & { id: FeatureName };
export type DefaultConfiguration = { features: readonly ConfiguredFeature[] };

/** App stores take no ratings of test builds: there the app's own cards are shown. */
export const TEST_CONFIGURATION: DefaultConfiguration = {
  features: PRODUCTION_CONFIGURATION.features.map((feature) =>
    feature.id === "Use Native Rating if available" ? { ...feature, default: false } : feature,
  ),
};
