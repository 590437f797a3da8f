/*
 * Puts the whole app together and starts it. The lists at the top name what is registered; main
 * waits for the texts, makes the app, and then registers features, metrics, analytics, devices and
 * the UI. Everything gets the same app object and finds the other parts through it, so start comes
 * last, when all of them are in place.
 */
import { newGolfFeature } from "@features/Activities/Golf/GolfFeature";
import { sportFeatures } from "@features/Activities/Sports";
import { newTrailFeature } from "@features/Activities/Trails/TrailFeature";
import { newDailyActivityFeature } from "@features/DailyActivity/DailyActivityFeature";
import { newDailySummaryFeature } from "@features/DailySummary/DailySummaryFeature";
import { newBaseDeviceFeature } from "@features/Devices/Common/BaseDeviceFeature";
import { newMeriloFeature } from "@features/Devices/Merilo/MeriloFeature";
import { newFairloFeature, newTarvikFeature } from "@features/Devices/Tarvik/TarvikFeature";
import { newInsightFeature } from "@features/Insights/InsightFeature";
import { newRecommendationsFeature } from "@features/Recommendations/RecommendationsFeature";
import { newSocialFeature } from "@features/Social/SocialFeature";
import { newSuggestionsFeature } from "@features/Suggestions/SuggestionsFeature";
import { newTrackingFeature } from "@features/Tracking/TrackingFeature";
import { newWeightMeasurementFeature } from "@features/WeightMeasurement/WeightMeasurementFeature";
import {
  FAIRLO_DEVICE_TYPE,
  KinetraDaemon,
  MERILO_DEVICE_TYPE,
  MockDaemon,
  metricFactories,
  newApp,
  newConnector,
  newGoogleAnalytics,
  TARVIK_DEVICE_TYPE,
  textsAreRead,
} from "@framework";
import { KinetraUI } from "@ui/KinetraUI";
import { Theme } from "@ui/Theme/Theme";
import { globalErrors } from "#phone/errors";
import { getPlatform } from "#phone/platform";

/**
 * In main, newFeature is split off and the other two fields are handed to newConnector, so a field
 * added here reaches the connector but not the feature.
 */
const DEVICES = [
  { newFeature: newTarvikFeature, identifier: "watchconnector", deviceType: TARVIK_DEVICE_TYPE },
  { newFeature: newMeriloFeature, identifier: "meriloconnector", deviceType: MERILO_DEVICE_TYPE },
  { newFeature: newFairloFeature, identifier: "golfconnector", deviceType: FAIRLO_DEVICE_TYPE },
];

/** When features are asked for a card or a page, the first that has one is used. */
const FEATURES = [
  ...sportFeatures,
  newTrailFeature,
  newGolfFeature,
  newDailySummaryFeature,
  newTrackingFeature,
  newInsightFeature,
  newWeightMeasurementFeature,
  newDailyActivityFeature,
  newRecommendationsFeature,
  newSocialFeature,
];

/**
 * Shared by the connectors of all DEVICES. It is spread last in main, so its fields win over
 * fields of the same name in DEVICES.
 */
const DAEMONS = { daemon: KinetraDaemon, mockDaemon: MockDaemon, mockActiveDefault: false };

function setupJS() {
  // A promise can be rejected with null or undefined. The empty object gives report something to
  // work with even then.
  globalErrors.onUnhandledRejection((error) => globalErrors.report(error ?? {}));
}

/** Makes the whole app. Features are asked, and everything is started, in the order of registration. */
export async function main() {
  setupJS();
  // Components/index.ts has asked for the texts before this code was loaded, so often little
  // waiting is left. The app is made only after it.
  await textsAreRead;
  const app = newApp({ name: "KinetraApp", platform: getPlatform() });
  // Not waited for: registration and start go on while the theme may still be loading.
  void Theme.initialise(app);
  const ui = KinetraUI.newInstance({ app });
  for (const newFeature of FEATURES) app.registerFeature(newFeature({ app }));
  for (const newMetric of Object.values(metricFactories)) app.getMetrics().registerMetric(newMetric({ app }));
  app.registerAnalytics(newGoogleAnalytics({ app }));
  // These features come after all of FEATURES, so a card or page that one of those offers is used
  // before one of a device.
  for (const { newFeature, ...connector } of DEVICES) {
    app.registerFeature(newFeature({ app }));
    app.registerConnector(newConnector({ app, ...connector, ...DAEMONS }));
  }
  app.registerFeature(newSuggestionsFeature({ app }));
  app.registerFeature(
    newBaseDeviceFeature({ app, identifier: "testconnector", deviceType: TARVIK_DEVICE_TYPE }),
  );
  app.registerUI(ui);
  app.start();
  return app;
}
