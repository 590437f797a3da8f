import {
  type ActivityCohortRecord,
  type ActivityDetails,
  type ActivityRecord,
  type ActivityWorkout,
  type AppImpl,
  activityTypeOf,
  dayjs,
  holeNumberOf,
  isEqual,
  type PersonalBestRecord,
  StoreManagerKeys,
  type TrackingOptions,
  type UltimateRound,
  type UserRecord,
} from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { reachability } from "#phone/reachability";
import { areCohortsAllowed } from "../Cohorts/CohortText";
import {
  newUltimateRoundsGenerator,
  type UltimateRoundsGenerator,
} from "../Golf/UltimateRound/UltimateRoundsGenerator";
import type { Ages } from "./Contents/pageFooters";

const LATEST_FIT_AGE: TrackingOptions = {
  types: ["fit_age"],
  valueOffsets: [{ start: 0, count: 1 }],
  useLastDataTime: true,
};

/** Follows everything that is stored about one activity, and requests what is missing. */
export class StoredActivity {
  details: ActivityDetails | null = null;
  workout: ActivityWorkout | null = null;
  best: PersonalBestRecord | null = null;
  arePointsCounted = false;
  ages: Ages = {};
  cohorts: ActivityCohortRecord[] = [];
  isCompared = false;
  /** The best holes on this course, if the user has played it before. */
  ultimateRound: UltimateRound | null = null;
  isOnline = true;
  completeSyncs?: number;

  private autoPauses: Partial<Record<string, boolean>> = {};
  /** Also when only their series are missing, which an answer may lack once. */
  private areDetailsMissing = false;
  private isWorkoutMissing = false;
  private isSyncing = false;
  private requests = 0;
  private readonly queries = new OpenQueries();
  private readonly detailsQuery = new OpenQueries();
  private network?: { remove(): void };
  private rounds?: UltimateRoundsGenerator;

  constructor(
    private readonly app: AppImpl,
    public activity: ActivityRecord,
    private readonly onChanged: () => void,
  ) {}

  /** True while they are read from the store or requested from the service. */
  get areDetailsLoading() {
    if (this.details) return this.isWorkoutAwaited;
    return !this.areDetailsMissing || this.isSyncing || this.requests > 0;
  }

  /**
   * Graphs and splits wait for the workout, because they look different with it. If it cannot be fetched,
   * they are shown without.
   */
  get isWorkoutAwaited() {
    return Boolean(this.activity.links.workout) && !this.workout && !this.isWorkoutMissing;
  }

  /** Depends on the sport, which the user can change on this page. */
  get hasAutoPauses() {
    const { fullType = "" } = activityTypeOf(this.activity.activity_type_id_hx);
    return Boolean(this.autoPauses[fullType]);
  }

  open() {
    const { app, queries } = this;
    const { id, links, course_id } = this.activity;
    if (course_id) this.followCourse(course_id);
    this.network = reachability.addEventListener("connectionChange", this.takeNetwork);
    void reachability.isConnected().then((isOnline) => {
      this.isOnline = isOnline;
    });
    queries.follow(app.getActivityManager().queryActivities(), (list) => this.takeActivities(list));
    this.followDetails();
    if (links.workout || app.getConfigurationManager().getConfiguration("Workouts Fake Data"))
      queries.follow(app.getActivityManager().queryActivityWorkout({ key: links.workout ?? "" }), (list) =>
        this.takeWorkout(list),
      );
    queries.follow(app.getWebConnector().query(), ({ syncState, completeSyncs }) => {
      const wasSyncing = this.isSyncing;
      this.isSyncing = syncState.status === "syncing";
      if (this.isSyncing !== wasSyncing) this.onChanged();
      const isNew = this.completeSyncs !== undefined && completeSyncs !== this.completeSyncs;
      this.completeSyncs = completeSyncs;
      if (isNew) this.askForMissing();
    });
    queries.follow(app.getPersonalBests().queryPersonalBests(), (records) =>
      this.change({ best: records[id] ?? null }),
    );
    queries.follow(app.getActivityManager().queryActivityCohorts({ activity_id: id }), (cohorts) =>
      this.change({ cohorts }),
    );
    queries.follow(app.getUserManager().query(), (user) => this.takeUser(user));
    // All that is worked out from the activity is in the former units.
    queries.followPreferences(app, () => this.change({ activity: { ...this.activity } }));
    queries.follow(app.getGoals().queryTracking(LATEST_FIT_AGE), ([series]) =>
      this.change({ ages: { ...this.ages, fit: series?.values[0]?.value } }),
    );
    queries.follow(app.getStoreManager().queryItem(StoreManagerKeys.VantaroEnabled), (item) =>
      this.change({ arePointsCounted: Boolean(item[StoreManagerKeys.VantaroEnabled]) }),
    );
  }

  close() {
    this.network?.remove();
    this.rounds?.close();
    this.queries.closeAll();
    this.detailsQuery.closeAll();
  }

  private followCourse(courseId: number) {
    this.rounds = newUltimateRoundsGenerator({ app: this.app });
    this.rounds.start();
    this.queries.follow(this.rounds.queryUltimateRound({ courseId }), ([round]) =>
      this.change({ ultimateRound: round ?? null }),
    );
  }

  private change(change: Partial<StoredActivity>) {
    Object.assign(this, change);
    this.onChanged();
  }

  private readonly takeNetwork = (isOnline: boolean) => {
    this.change({ isOnline });
    if (isOnline) this.askForMissing();
  };

  private askForMissing() {
    if (this.areDetailsMissing) void this.askForDetails();
    if (this.isWorkoutMissing) void this.askForWorkout();
  }

  /** After an edit the activity has a new link, and new details must be fetched. */
  private takeActivities(activities: ActivityRecord[]) {
    const activity = activities.find(({ id }) => id === this.activity.id);
    if (!activity || isEqual(activity, this.activity)) return;
    const hasNewDetails = activity.links.self !== this.activity.links.self;
    this.change({ activity });
    if (hasNewDetails) this.followDetails();
  }

  /**
   * Counts at once: the user may change the next shot before the new details have arrived. `syncsBefore` is the
   * number of complete syncs before the edit: without a new one, the details are those from before it.
   */
  takeShots(holeId: number, strokes: number, putts: number, syncsBefore?: number) {
    const { details, activity, isSyncing, completeSyncs } = this;
    const hasSynced = completeSyncs !== syncsBefore && !isSyncing;
    const isOutcomeKnown = hasSynced && details?.links.self === activity.links.self;
    if (!details?.hole || isOutcomeKnown) return;
    const hole = details.hole.map((one, index) =>
      holeNumberOf(one, index) === holeId ? { ...one, strokes, putts } : one,
    );
    this.change({ details: { ...details, hole } });
  }

  private followDetails() {
    this.detailsQuery.closeAll();
    const { self } = this.activity.links;
    const query = this.app.getActivityManager().queryActivityDetails({ key: self });
    this.detailsQuery.follow(query, ([details]) => {
      const wereAsked = this.areDetailsMissing;
      this.areDetailsMissing = !details?.time_series;
      if (details) this.change({ details });
      if (!details || (this.areDetailsMissing && !wereAsked)) void this.askForDetails();
    });
  }

  /** What has come is shown also when it could not be stored. */
  private async askForDetails() {
    const { self } = this.activity.links;
    const details = await this.ask(() => this.app.getWebConnector().syncActivityDetailsAsync(self));
    const isShown = this.details?.links.self === self;
    if (details && !isShown && self === this.activity.links.self) this.change({ details });
  }

  private takeWorkout([workout]: ActivityWorkout[]) {
    if (!workout) return void this.askForWorkout();
    this.isWorkoutMissing = false;
    this.change({ workout });
  }

  private async askForWorkout() {
    const link = this.activity.links.workout;
    if (!link) return;
    const workout = await this.ask(() => this.app.getWebConnector().syncActivityWorkoutAsync(link));
    if (workout) return this.takeWorkout([workout]);
    this.isWorkoutMissing = true;
    this.onChanged();
  }

  private async ask<T>(request: () => Promise<T>) {
    this.requests++;
    this.onChanged();
    const answer = await request().catch(() => undefined);
    this.requests--;
    this.onChanged();
    return answer;
  }

  private takeUser({ profileInfo }: UserRecord) {
    const { content } = profileInfo;
    if (!content) return;
    this.autoPauses = content.user_prefs?.auto_pauses_enabled ?? {};
    this.change({
      isCompared: areCohortsAllowed(content),
      ages: {
        ...this.ages,
        real: content.birthdate ? dayjs().diff(dayjs(content.birthdate), "year") : undefined,
      },
    });
  }
}
