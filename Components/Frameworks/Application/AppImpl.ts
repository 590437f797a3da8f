/*
 * Holds the app's components, features and connectors, and hands them out by id or through a
 * getter for each core component. The constructor creates the core components, then listens to the
 * user's profile and asks about a crash in the last run. A UI must be registered before start(),
 * which starts the components and then the UI. Each profile that arrives renews the traits, age
 * and preferences kept here.
 */
import type { AnalyticsTracker } from "../Analytics/AnalyticsDispatcher";
import { isEqual } from "../Basics/isEqual";
import type { Connector } from "../Devices/Connector";
import type { DeviceType } from "../Devices/DeviceType";
import type { Localizer } from "../Localization/Localizer";
import { initCrashHandler } from "../Native/CrashHandler";
import { HostDeviceInfo } from "../Native/HostDeviceInfo";
import { Log } from "../Native/Log";
import { NativeApp } from "../Native/NativeApp";
import { NativeFabricModule } from "../Native/NativeFabricModule";
import { dayjs } from "../Periods/dayjs";
import { newQueryable } from "../Queries/Queryable";
import type { UserProfile } from "../Records/UserProfile";
import type { BaseComponent } from "./BaseComponent";
import { type CoreComponents, createCoreComponents } from "./coreComponents";
import type { Feature, FeatureOptions } from "./Feature";
import { Registry } from "./Registry";
import type { UserInterface } from "./UserInterface";
import { DEFAULT_PREFERENCES, preferencesOf, type UserPreferences } from "./UserPreferences";

export type Platform = "android" | "ios";
export type UserCalculatedValues = { birthdate: string | null; age: number };

/** The registry through which every component reaches the others. */
export class AppImpl {
  private readonly components = new Registry<BaseComponent>("Component");
  private readonly features = new Registry<Feature>("Feature");
  private readonly connectors = new Registry<Connector>("Connector");
  /**
   * Empty until the constructor fills it, so the getters below give undefined before their
   * component has been created.
   */
  private readonly core = {} as CoreComponents;
  /** Weeks begin as is usual in the phone's language until the profile has come, which is always a change. */
  private readonly userPreferences = newQueryable<UserPreferences>(
    { ...DEFAULT_PREFERENCES, weekStartDay: "" },
    "userpreferences",
  );
  private userCalculatedValues: UserCalculatedValues = { birthdate: null, age: 0 };
  private traits: string[] = [];
  private ui: UserInterface | null = null;
  private localizer: Localizer | null = null;
  /**
   * Both flags are read on Android only and stay false on iOS, which is why the methods that use
   * them look at the platform first.
   */
  private playStoreInstalled = false;
  private playServicesAvailable = false;

  constructor(
    private readonly name: string,
    private readonly platform: Platform,
  ) {
    if (!name) throw new Error("AppImpl(): name parameter is required");
    if (!platform) throw new Error("AppImpl(): platform parameter is required");
    initCrashHandler();
    // Each component is stored under its key as soon as it is handed over, and is also registered
    // so that start() reaches it. This has to come before getUserManager() below, which reads from
    // the same object.
    createCoreComponents(this, (key, component) => {
      Object.assign(this.core, { [key]: component });
      this.registerComponent(component);
    });
    this.getUserManager()
      .query()
      .observe({
        // A query result without content is skipped, so the values from the last profile stay in
        // place.
        changed: ({ profileInfo }) => profileInfo.content && this.takeProfile(profileInfo.content),
      });
    void this.checkPreviousRun();
  }

  start() {
    // Done before anything starts, so components and screens can ask about the store and maps from
    // their first moment.
    if (this.platform === "android") this.readPlayServices();
    const ui = this.ui;
    // Checked before the loop, so that a missing UI leaves no component started.
    if (!ui) throw new Error("AppImpl - start(): UI unset");
    for (const component of this.components.all()) component.start();
    ui.start();
  }

  getName() {
    return this.name;
  }

  getPlatform() {
    return this.platform;
  }

  getAppInfo() {
    return NativeApp.getAppInfo();
  }

  canLinkToAppStore() {
    return this.platform === "ios" || this.playStoreInstalled;
  }

  isStandardMappingAvailable() {
    return this.platform === "ios" || this.playServicesAvailable;
  }

  registerComponent(component: BaseComponent) {
    this.components.register(component);
  }

  unregisterComponent(id: string) {
    this.components.unregister(id);
  }

  hasComponent(id: string) {
    return this.components.has(id);
  }

  getComponent(id: string) {
    return this.components.get(id);
  }

  /**
   * A feature is in two registries: as a component it is started with the others, as a feature it
   * can be found by options or traits. One that is registered after start() is not started from
   * here.
   */
  registerFeature(feature: Feature) {
    this.registerComponent(feature);
    this.features.register(feature);
  }

  /**
   * Takes the feature out of both registries; left in one, it would still be started or still be
   * found.
   */
  unregisterFeature(id: string) {
    this.unregisterComponent(id);
    this.features.unregister(id);
  }

  getFeature(id: string) {
    return this.features.get(id);
  }

  getFeaturesByOptions(options: FeatureOptions) {
    return this.features.all().filter((feature) => feature.match(options));
  }

  /**
   * When several features match, the one that comes first in the registry wins; without a match
   * the result is undefined.
   */
  getFirstFeatureByOptions(options: FeatureOptions) {
    return this.features.all().find((feature) => feature.match(options));
  }

  getDeviceFeatureByTypeDescription(deviceTypeDescription: string) {
    return this.getFirstFeatureByOptions({ deviceTypeDescription });
  }

  /**
   * A feature has to have all the given traits, though it may have more. With an empty list every
   * feature qualifies.
   */
  getFeatures(traits: string[] = []) {
    return this.features.all().filter((feature) => {
      const own = feature.traits();
      return traits.every((trait) => own.includes(trait));
    });
  }

  /**
   * Kept twice, like features, so that connectors are started along with the other components.
   */
  registerConnector(connector: Connector) {
    this.registerComponent(connector);
    this.connectors.register(connector);
  }

  unregisterConnector(id: string) {
    this.unregisterComponent(id);
    this.connectors.unregister(id);
  }

  getConnectors() {
    return this.connectors.all();
  }

  hasConnector(id: string) {
    return this.connectors.has(id);
  }

  getConnector(id: string) {
    return this.connectors.get(id);
  }

  getConnectorSupportedTypes() {
    return this.connectors.all().map((connector) => connector.supportedType());
  }

  /**
   * Types are compared by id alone, so any object with the right id will do. Gives undefined when
   * no connector supports the type.
   */
  getConnectorForType(type: Pick<DeviceType, "id">) {
    return this.connectors.all().find((connector) => connector.supportedType().id === type.id);
  }

  registerUI(ui: UserInterface) {
    this.ui = ui;
  }

  unregisterUI() {
    this.ui = null;
  }

  /**
   * Throws rather than returning null, so callers need no check but must not call it before
   * registerUI() or after unregisterUI().
   */
  getUi() {
    if (!this.ui) throw new Error("AppImpl - getUi(): UI unset");
    return this.ui;
  }

  registerLocalizer(localizer: Localizer) {
    this.localizer = localizer;
  }

  getLocalizer() {
    if (!this.localizer) throw new Error("AppImpl - getLocalizer(): Localizer unset");
    return this.localizer;
  }

  strings() {
    return this.getLocalizer().getStrings();
  }

  /**
   * Trackers go to the dispatcher, which decides whether they hear of anything.
   */
  registerAnalytics(tracker: AnalyticsTracker) {
    this.core.analytics.registerAnalytics(tracker);
  }

  getInteractionManager() {
    return this.core.interactionManager;
  }

  getActivityManager() {
    return this.core.activityManager;
  }

  getTrailsManager() {
    return this.core.trailsManager;
  }

  getWorkoutsManager() {
    return this.core.workoutsManager;
  }

  getStoreManager() {
    return this.core.storeManager;
  }

  getConfigurationManager() {
    return this.core.configurationManager;
  }

  getFeedbackManager() {
    return this.core.feedbackManager;
  }

  getSocialManager() {
    return this.core.socialManager;
  }

  getKillSwitchManager() {
    return this.core.killSwitchManager;
  }

  getLatestManager() {
    return this.core.latestManager;
  }

  getUIManager() {
    return this.core.uiManager;
  }

  getPermissionManager() {
    return this.core.permissionManager;
  }

  getAnalytics() {
    return this.core.analytics;
  }

  getMigrationManager() {
    return this.core.migrationManager;
  }

  getWebConnector() {
    return this.core.webConnector;
  }

  getNativeActivityTracking() {
    return this.core.nativeActivityTracking;
  }

  getMetrics() {
    return this.core.metrics;
  }

  getInsights() {
    return this.core.insights;
  }

  getUserManager() {
    return this.core.userManager;
  }

  getRelativeTime() {
    return this.core.relativeTime;
  }

  getGoals() {
    return this.core.goals;
  }

  getPersonalBests() {
    return this.core.personalBests;
  }

  getMapUtility() {
    return this.core.mapUtility;
  }

  getCohortsSettingManager() {
    return this.core.cohortsSettingManager;
  }

  getRecommendationsManager() {
    return this.core.recommendationsManager;
  }

  /**
   * The preferences of this moment; whoever has to follow changes uses getUserPreferencesQuery().
   */
  getUserPreferences() {
    return this.userPreferences.getState();
  }

  getUserPreferencesQuery() {
    return this.userPreferences.query();
  }

  getUserCalculatedValues() {
    return this.userCalculatedValues;
  }

  /**
   * Traits come with the profile, so this is false until one has arrived.
   */
  userOwnsTrails() {
    return this.traits.includes("OwnsTrails");
  }

  userOwnsWorkouts() {
    return this.traits.includes("OwnsStructuredWorkouts");
  }

  /** Test builds leave the native switch alone. */
  async setAnalyticsAndCrashlyticsEnabled(enabled: boolean) {
    if (NativeApp.USE_TEST_IDS) return;
    // The native switch goes first: if it fails, the error reaches the caller and the dispatcher
    // keeps its old setting.
    await NativeFabricModule.setAnalyticsAndCrashlyticsEnabled(enabled);
    this.core.analytics.setAnalyticsEnabled(enabled);
  }

  isAnalyticsAndCrashlyticsEnabled() {
    return NativeFabricModule.isAnalyticsAndCrashlyticsEnabled();
  }

  /**
   * Runs for every profile that arrives, also for one that brings nothing new. A profile without
   * traits clears those of the one before.
   */
  private takeProfile(profile: UserProfile) {
    this.traits = (profile.traits ?? []).map(({ trait }) => trait);
    const birthdate = profile.birthdate ?? null;
    // The same object is kept while the birthdate stays the same. Age counts whole years: for a
    // birthdate of 1990-06-15 it is 35 on 2026-06-14 and 36 a day later. Without a birthdate it is
    // 0.
    if (birthdate !== this.userCalculatedValues.birthdate)
      this.userCalculatedValues = { birthdate, age: birthdate ? dayjs().diff(birthdate, "year") : 0 };
    const preferences = preferencesOf(profile);
    // The observer is set up in the constructor, so a profile can come before there is a
    // localizer. This precedes setState, so that the localizer already has the new first day of
    // the week when the preferences change.
    this.localizer?.setWeekStartDay(preferences.weekStartDay);
    // Compared by content, since each profile gives a new object; without this, every profile
    // would count as a change of preferences.
    if (!isEqual(preferences, this.getUserPreferences())) this.userPreferences.setState(preferences);
  }

  /**
   * The constructor does not wait for this. The feedback manager is reached only after the native
   * answer, and only if there was a crash.
   */
  private async checkPreviousRun() {
    if (await NativeFabricModule.detectCrashForLastExecution())
      this.getFeedbackManager().handleCrashForLastExecution();
  }

  private readPlayServices() {
    this.playStoreInstalled = HostDeviceInfo.isGooglePlayStoreInstalled();
    this.playServicesAvailable = HostDeviceInfo.isGooglePlayServicesAvailable();
    if (Log.D) {
      Log.d("AppImpl", `_getGoogleAvailability isGooglePlayStoreInstalled: ${this.playStoreInstalled}`);
      Log.d("AppImpl", `_getGoogleAvailability isGooglePlayServicesAvailable: ${this.playServicesAvailable}`);
    }
    // Only for phones that have the store but lack the services; without the store the check is
    // left out.
    if (this.playStoreInstalled && !this.playServicesAvailable) HostDeviceInfo.checkGooglePlayServices();
  }
}

export const newApp = ({ name, platform }: { name: string; platform: Platform }) =>
  new AppImpl(name, platform);
