/*
 * Makes the components of the app from two tables of factories and hands each one to `add` under
 * its key. The collections of the store are created between the two tables, because they need the
 * store manager of the first and have to precede the components of the second. `add` must make a
 * component reachable through `app` before it returns, since later steps ask `app` for it.
 */
import { settings } from "#phone/settings";
import { newActivityManager } from "../Activities/ActivityManager";
import { newStorePolicyManager } from "../Activities/StorePolicyManager";
import { newTrailsManager } from "../Activities/TrailsManager";
import { newWorkoutsManager } from "../Activities/WorkoutsManager";
import { newAnalyticsDispatcher } from "../Analytics/AnalyticsDispatcher";
import { newConfigurationManager } from "../Configuration/ConfigurationManager";
import { PRODUCTION_CONFIGURATION, TEST_CONFIGURATION } from "../Configuration/defaultConfigurations";
import { newKillSwitchManager } from "../Configuration/KillSwitchManager";
import { newLatestManager } from "../Feed/LatestManager";
import { newFeedbackManager } from "../Feedback/FeedbackManager";
import { newMapUtility } from "../Geography/MapUtility";
import { newGoals } from "../Goals/Goals";
import { newInsights } from "../Insights/Insights";
import { newMetrics } from "../Metrics/Metrics";
import { newMigrationManager } from "../Migration/MigrationManager";
import { NativeApp } from "../Native/NativeApp";
import { newPermissionManager } from "../Permissions/PermissionManager";
import { newPersonalBests } from "../PersonalBests/PersonalBests";
import { newInteractionManager } from "../Queries/InteractionManager";
import { newRecommendationsManager } from "../Recommendations/RecommendationsManager";
import { newRelativeTime } from "../RelativeTime/RelativeTime";
import { newSocialManager } from "../Social/SocialManager";
import { newStoreManager } from "../Store/StoreManager";
import { getStoreSchemas } from "../Store/schemas";
import { newCohortsSettingManager } from "../User/CohortsSettingManager";
import { newNativeActivityTracking } from "../User/NativeActivityTracking";
import { newUserManager } from "../User/UserManager";
import { newWebConnector } from "../Web/WebConnector";
import type { AppImpl } from "./AppImpl";
import type { BaseComponent } from "./BaseComponent";
import { newUIManager } from "./UIManager";
import { userAgentOf } from "./userAgent";

type Parts = { app: AppImpl };

function newDefaultConfigurationManager({ app }: Parts) {
  // Decides which defaults the feature switches start from; overrides that a developer stored
  // still take precedence over them.
  const defaultConfiguration = NativeApp.USE_TEST_IDS ? TEST_CONFIGURATION : PRODUCTION_CONFIGURATION;
  return newConfigurationManager({ app, defaultConfiguration });
}

function newDefaultWebConnector({ app }: Parts) {
  const { test, production } = settings.servers;
  const { testConfiguration } = app.getAppInfo();
  // With test ids, a server URL from the app's test configuration goes before the one in the
  // settings. Without test ids that configuration is ignored.
  const testUrl = NativeApp.USE_TEST_IDS ? (testConfiguration.fitwsServerUrl ?? test) : test;
  // The mode starts as production, so the test URL matters only after a switch of mode. Beta
  // shares the production server.
  return newWebConnector({
    app,
    defaultServerUrls: { test: testUrl, production, beta: production },
    defaultServerMode: "production",
    userAgent: userAgentOf(app.getAppInfo(), app.getPlatform()),
  });
}

/** Made, and later started, in this order. Each may use those above it from its constructor on. */
const BEFORE_COLLECTIONS = {
  interactionManager: newInteractionManager,
  activityManager: newActivityManager,
  trailsManager: newTrailsManager,
  workoutsManager: newWorkoutsManager,
  storeManager: newStoreManager,
  storePolicyManager: newStorePolicyManager,
  configurationManager: newDefaultConfigurationManager,
  feedbackManager: newFeedbackManager,
  socialManager: newSocialManager,
  killSwitchManager: newKillSwitchManager,
  latestManager: newLatestManager,
  uiManager: newUIManager,
  permissionManager: newPermissionManager,
  analytics: newAnalyticsDispatcher,
  migrationManager: newMigrationManager,
};

/**
 * The constructors of these run after `createCollection` has been called for every schema. A
 * component that needs a collection while it is being made belongs here, not in the first table.
 */
const AFTER_COLLECTIONS = {
  webConnector: newDefaultWebConnector,
  nativeActivityTracking: newNativeActivityTracking,
  metrics: newMetrics,
  insights: newInsights,
  userManager: newUserManager,
  relativeTime: newRelativeTime,
  goals: newGoals,
  personalBests: newPersonalBests,
  mapUtility: newMapUtility,
  cohortsSettingManager: newCohortsSettingManager,
  recommendationsManager: newRecommendationsManager,
};

/**
 * Maps each key to what its factory returns, so `uiManager` becomes a `UIManager`. A new table
 * entry thereby appears in `CoreComponents` without further typing.
 */
type Made<T extends Record<string, (parts: Parts) => BaseComponent>> = { [K in keyof T]: ReturnType<T[K]> };
export type CoreComponents = Made<typeof BEFORE_COLLECTIONS> & Made<typeof AFTER_COLLECTIONS>;

export function createCoreComponents(app: AppImpl, add: (name: string, component: BaseComponent) => void) {
  // `Object.entries` keeps the order in which the keys are written, which makes the order of the
  // table the order of construction. Moving a line can break a constructor that uses a component
  // above it.
  for (const [name, make] of Object.entries(BEFORE_COLLECTIONS)) add(name, make({ app }));
  // Opens the database right away, so that the list is there when the first screen asks for it.
  for (const schema of getStoreSchemas()) app.getStoreManager().createCollection(schema);
  for (const [name, make] of Object.entries(AFTER_COLLECTIONS)) add(name, make({ app }));
}
