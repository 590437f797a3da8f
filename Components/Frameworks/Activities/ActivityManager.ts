/*
 * Answers queries about activities and related records from the local store, and passes edits and
 * sync requests on to the web connector and the device connectors. Once started, it listens to the
 * stored activities, to each connector and to the user, and keeps what they report in fields that
 * later calls read. A connector's report can lead to a web sync, a device sync or both. Access to
 * a stored collection before start() throws, whereas map snapshots and the shared activity list
 * just have nothing to give yet.
 */
import { PixelRatio } from "react-native";
import { splashScreen } from "#phone/splash";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { ConnectorState } from "../Devices/ConnectorState";
import type { DeviceRecord } from "../Devices/DeviceRecord";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import { onNewTimeZone } from "../Periods/timeZone";
import { newCollectionQuery, type QueryOptions } from "../Queries/CollectionQuery";
import { newCollectionQueryable } from "../Queries/CollectionQueryable";
import type { Query } from "../Queries/Query";
import type { ActivityDetails } from "../Records/ActivityDetails";
import type { ActivityCohortRecord, ActivityRecord } from "../Records/ActivityRecord";
import type { ActivityWorkout } from "../Records/ActivityWorkout";
import type { GoalRecord, WeightMeasurementRecord } from "../Records/GoalRecord";
import { conditionsOf, type QueryPattern, type WhereOption, where } from "../Store/Collections/patterns";
import type { StoredDocuments } from "../Store/schemas";
import type { SyncOptions } from "../Web/Operations/sync";
import { type ActivityFilter, activityConditions } from "./activityFilters";
import { ActivityTypeConsts } from "./activityTypes";
import { MapSnapshots } from "./MapSnapshots";
import { newFakeWorkoutQuery, withFakeMarkers } from "./sampleWorkout";
import { Thumbnails, thumbnailAddress } from "./Thumbnails";

export type ActivityCohortFilter = { lastCompletedWeeklyActivity?: boolean };

/**
 * StorePolicyManager relies on this order too: it takes the first entries of the shared list as
 * the newest.
 */
const NEWEST_FIRST = { sortBy: { attribute: "start_datetime_user", desc: true } };

/**
 * Looks at keys, not values: `{ after: undefined }` does not count as empty.
 */
const isEmpty = (...records: object[]) => records.every((record) => Object.keys(record).length === 0);

/**
 * With conditions to add, the result consists of `whereOptions` alone, so whatever the given
 * pattern asks for has to come through conditionsOf(). Without any, the pattern is handed on
 * untouched.
 */
const withConditions = (pattern: QueryPattern, conditions: WhereOption[]): QueryPattern =>
  conditions.length ? { whereOptions: [...conditionsOf(pattern), ...conditions] } : pattern;

/**
 * Null, undefined and 0 come back as they are, and thumbnailAddress() then leaves them out. At a
 * pixel density of 3, a size of 100 becomes 300.
 */
const toPixels = (size?: number | null) => size && PixelRatio.getPixelSizeForLayoutSize(size);

const isReadyToSync = ({ sync, connection }: DeviceRecord) =>
  sync.status === "not-synced" && connection.status === "connected";

/** The stored activities and everything that belongs to them. It syncs when a device has uploaded new ones. */
export class ActivityManager extends BaseComponent {
  private readonly thumbnails = new Thumbnails(this.getApp());
  private readonly mapSnapshots = new MapSnapshots(this.getApp());
  /** By device family, in the order in which their connectors first reported. */
  private readonly pairedDevices = new Map<string, DeviceRecord[]>();
  private isStarted = false;
  /**
   * Set once and not reset, not even by a sign-out: followConnector() starts one device sync at
   * most, while sync() may start more.
   */
  private didFirstDeviceSync = false;
  private lastWebRefreshAttempted: Dayjs | null = null;
  private isRefreshDue = false;
  /**
   * Null until the store has first reported, which differs from an empty list: that one is
   * delivered.
   */
  private allActivities: ActivityRecord[] | null = null;
  /**
   * Delivers nothing while the list is null, so that observers do not take the wait for an empty
   * store. Each delivery is a new array, so sorting it does not disturb the kept list; the records
   * in it are shared.
   */
  private readonly allActivitiesObservable = newCollectionQueryable<ActivityRecord>((observer) => {
    if (this.allActivities) observer.changed([...this.allActivities]);
  });

  getActivityTypeConstants() {
    return ActivityTypeConsts;
  }

  override start() {
    const app = this.getApp();
    // Has to come before the first call of collection(), which throws while this is false.
    this.isStarted = true;
    const stored = this.collection("activities", "start", "_activitiesCollection");
    stored.queryCollection({}, NEWEST_FIRST).observe({
      changed: (activities) => {
        // The notification carries no list; the observable reads this field, so it must be set
        // first.
        this.allActivities = activities;
        this.allActivitiesObservable.notify();
      },
    });
    // They belong to other days there, and to other months.
    onNewTimeZone(() => stored.notify());
    for (const connector of app.getConnectors()) {
      const family = connector.supportedType().id;
      connector.query().observe({ changed: (state) => this.followConnector(family, state) });
    }
    app
      .getUserManager()
      .query()
      .observe({
        changed: ({ loginState }) => {
          if (loginState.status === "loggingOut") this.forgetPictures();
        },
      });
  }

  /** `withDevices` false: after a change at the service, of which the devices need only their new settings. */
  sync(withDevices = true) {
    // The two flags are opposites: sync() asks for an unforced web sync and a full device sync,
    // sync(false) for a forced web sync and syncSettings() only.
    this.syncWeb({ forceSync: !withDevices });
    if (withDevices) this.syncDevices();
    else this.syncDevicesSettings();
  }

  getActivityMapSnapshot(id: string): Promise<string> {
    return this.isStarted ? this.mapSnapshots.get(id) : Promise.resolve("");
  }

  async putActivityMapSnapshot(id: string, path: string) {
    if (!this.isStarted) return;
    // A picture that arrives while nobody is signed in is not recorded. It is deleted together
    // with the other snapshot files, since the removal at sign-out may have run before it was
    // written.
    if (this.isSignedIn()) await this.mapSnapshots.put(id, path);
    else await this.mapSnapshots.removeFiles();
  }

  /** Straight from the service, without storing them. */
  getActivityDetails(link: string): Promise<ActivityDetails | undefined> {
    return this.getApp().getWebConnector().getActivityDetailsAsync(link);
  }

  syncActivityDetails(link: string) {
    this.getApp().getWebConnector().syncActivityDetails(link);
  }

  syncActivityWorkout(link: string) {
    this.getApp().getWebConnector().syncActivityWorkout(link);
  }

  /**
   * The service is changed first and the sync follows, as in the other edits below. When the
   * service call rejects, no sync starts and the caller gets the error; otherwise the promise
   * completes after the sync.
   */
  async renameActivity(link: string, name: string) {
    await this.getApp().getWebConnector().renameActivityAsync(link, name);
    await this.syncAfterEdit();
  }

  async changeActivityType(link: string, activityType: number) {
    await this.getApp().getWebConnector().changeActivityTypeAsync(link, activityType);
    await this.syncAfterEdit();
  }

  async changeNumberOfShots(link: string, holeId: number, strokes: number, putts: number) {
    await this.getApp().getWebConnector().changeNumberOfShotsAsync(link, holeId, strokes, putts);
    await this.syncAfterEdit();
  }

  async deleteActivity(link: string) {
    await this.getApp().getWebConnector().deleteActivityAsync(link);
    await this.syncAfterEdit();
  }

  /** Width, height and thickness in layout units. */
  getActivityThumbnail(
    link: string,
    metric?: string | null,
    width?: number | null,
    height?: number | null,
    colour?: string | null,
    thickness?: number | null,
    outlineColour?: string | null,
  ) {
    // Spread into the places of width and height below, so the order of the pair matters.
    const sizes = [toPixels(width), toPixels(height)] as const;
    return this.getDensityUnawareActivityThumbnail(
      link,
      metric,
      ...sizes,
      colour,
      toPixels(thickness),
      outlineColour,
    );
  }

  /** Width, height and thickness in pixels. */
  getDensityUnawareActivityThumbnail(
    link: string,
    metric?: string | null,
    width?: number | null,
    height?: number | null,
    colour?: string | null,
    thickness?: number | null,
    outlineColour?: string | null,
  ) {
    // The order of these properties becomes the order in the address, which is also the key in the
    // store. Another order would miss the pictures already stored.
    const parameters = { metric, width, height, colour, thickness, outlineColour };
    return this.thumbnails.get(thumbnailAddress(link, parameters));
  }

  queryActivities(
    pattern: QueryPattern = {},
    options: QueryOptions = {},
    filter: ActivityFilter = {},
  ): Query<ActivityRecord[]> {
    // Callers without arguments share the list kept since start(), newest first, and open no
    // further query on the store. Before the start this does not throw; the list arrives later.
    // With arguments, the order is whatever `options` asks for.
    if (isEmpty(pattern, options, filter)) return newCollectionQuery(this.allActivitiesObservable, {}, {});
    return this.collection("activities", "queryActivities", "_activitiesCollection").queryCollection(
      withConditions(pattern, activityConditions(filter)),
      options,
    );
  }

  /** Waits until the store has been read. A query would first deliver an empty list. */
  storedActivities(): Promise<ActivityRecord[]> {
    return this.collection("activities", "storedActivities", "_activitiesCollection").all();
  }

  queryGoals(pattern: QueryPattern = {}, options: QueryOptions = {}): Query<GoalRecord[]> {
    return this.collection("activityGoals", "queryGoals", "_goalsCollection").queryCollection(
      pattern,
      options,
    );
  }

  queryActivityDetails(pattern: QueryPattern = {}, options: QueryOptions = {}): Query<ActivityDetails[]> {
    const details = this.collection(
      "activityDetails",
      "queryActivityDetails",
      "_activityDetailsCollection",
    ).queryCollection(pattern, options);
    // The stored details are still the source here, whereas queryActivityWorkout() replaces the
    // stored workouts altogether and ignores its pattern and options.
    return this.showsFakeWorkouts() ? withFakeMarkers(details) : details;
  }

  queryActivityCohorts(
    pattern: QueryPattern = {},
    options: QueryOptions = {},
    { lastCompletedWeeklyActivity = false }: ActivityCohortFilter = {},
  ): Query<ActivityCohortRecord[]> {
    const cohorts = this.collection("activityCohorts", "queryActivityCohorts", "_activityCohortsCollection");
    const column = "start_datetime_user";
    // The latest start is found by a nested query within the condition. With cohorts starting in
    // weeks 1, 2 and 3, only those of week 3 match, several if they share that start. The nested
    // query is not given the caller's pattern, so a pattern that rules out week 3 leaves nothing,
    // not week 2.
    const conditions = lastCompletedWeeklyActivity
      ? [where(column, "in", [cohorts.generateQuery((table) => table.largest(column))])]
      : [];
    return cohorts.queryCollection(withConditions(pattern, conditions), options);
  }

  queryActivityWorkout(pattern: QueryPattern = {}, options: QueryOptions = {}): Query<ActivityWorkout[]> {
    // Fetched before the choice below, so a call before start() throws even when fake workouts are
    // shown.
    const workouts = this.collection("activityWorkout", "queryActivityWorkout", "_activityWorkoutCollection");
    return this.showsFakeWorkouts() ? newFakeWorkoutQuery() : workouts.queryCollection(pattern, options);
  }

  queryWeightMeasurements(
    pattern: QueryPattern = {},
    options: QueryOptions = {},
  ): Query<WeightMeasurementRecord[]> {
    return this.collection(
      "weight_measurements",
      "queryWeightMeasurements",
      "_measurementsCollection",
    ).queryCollection(pattern, options);
  }

  /**
   * `operation` and `field` serve the error text only. The error is thrown at the call itself,
   * also from storedActivities(), which is not async and therefore does not return a rejected
   * promise.
   */
  private collection<Name extends keyof StoredDocuments>(name: Name, operation: string, field: string) {
    if (!this.isStarted) throw new Error(`ActivityManager - ${operation}(): ${field} not set.`);
    return this.getApp().getStoreManager().getCollection(name);
  }

  private showsFakeWorkouts() {
    return Boolean(this.getApp().getConfigurationManager().getConfiguration("Workouts Fake Data"));
  }

  private followConnector(family: string, { lastRefreshReady, paired }: ConnectorState) {
    // A refresh from 10:05 is due when the last attempt was at 10:00. Once that sync has run at
    // 10:06, the same refresh reported by another connector is not. A connector without a refresh
    // reports null and causes no web sync.
    const isWebSyncDue =
      lastRefreshReady !== null &&
      (this.lastWebRefreshAttempted === null || lastRefreshReady.isAfter(this.lastWebRefreshAttempted));
    // Replaces the devices of this family only, and must precede syncDevices(), which reads the
    // map.
    this.pairedDevices.set(family, paired);
    if (isWebSyncDue) this.syncAfterRefresh();
    // Waits until each device of the reporting family is connected and not yet synced; the sync
    // then goes to the devices of all families known so far. The test for length is needed because
    // every() is true for an empty list.
    if (this.didFirstDeviceSync || paired.length === 0 || !paired.every(isReadyToSync)) return;
    this.didFirstDeviceSync = true;
    this.syncDevices();
  }

  /**
   * Every connector reports the same refresh, one after the other; one sync is enough. Its long answer must not
   * delay the first screen.
   */
  private syncAfterRefresh() {
    if (this.isRefreshDue) return;
    // The time of the last attempt changes only when the sync runs, so until then this flag is
    // what holds back further reports.
    this.isRefreshDue = true;
    void splashScreen.gone().then(() => {
      this.isRefreshDue = false;
      this.syncWeb({ forceSync: true });
    });
  }

  /** After a change at the service use `forceSync`: a sync under way may have asked before the change. */
  private syncWeb(options: SyncOptions) {
    // Noted even when nobody is signed in and nothing is sent, so that the same refresh does not
    // count as due again.
    this.lastWebRefreshAttempted = dayjs();
    if (this.isSignedIn()) this.getApp().getWebConnector().sync(options);
  }

  /**
   * The connector is looked up by the type of each device, not by the family it is filed under. A
   * device whose type has no connector is passed over.
   */
  private syncDevices() {
    for (const device of this.allPairedDevices())
      this.getApp().getConnectorForType(device.type)?.sync(device);
  }

  private syncDevicesSettings() {
    for (const device of this.allPairedDevices())
      this.getApp().getConnectorForType(device.type)?.syncSettings(device);
  }

  private allPairedDevices() {
    // A Map keeps the place of a key that is set again, so families stay in the order of their
    // first reports. Families with 2 and 1 devices give one list of 3.
    return [...this.pairedDevices.values()].flat();
  }

  /**
   * Forced for the same reason as in syncWeb(), but awaited by the edit, and without touching the
   * time of the last attempt.
   */
  private async syncAfterEdit() {
    if (this.isSignedIn()) await this.getApp().getWebConnector().syncAsync({ forceSync: true });
  }

  private isSignedIn() {
    return this.getApp().getWebConnector().getStatus() === "loggedIn";
  }

  /**
   * Running thumbnail downloads are forgotten at once, while the deletion of files goes on
   * unawaited. Called without names, removeFiles() takes every file with the map view's prefix and
   * logs failures itself.
   */
  private forgetPictures() {
    this.thumbnails.forgetDownloads();
    void this.mapSnapshots.removeFiles();
  }
}

export const newActivityManager = ({ app }: Pick<ComponentParts, "app">) =>
  new ActivityManager({ app, identifier: "activitymanager" });
