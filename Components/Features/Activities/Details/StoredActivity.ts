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

const LATEST_FIT_AGE = {
  types: ["fit_age"],
  valueOffsets: [{ start: 0, count: 1 }],
  useLastDataTime: true,
};

/** Everything that is stored of one activity and bears on its page. What is missing is asked for. */
export class StoredActivity {
  details: ActivityDetails | null = null;
  workout: ActivityWorkout | null = null;
  best: PersonalBestRecord | null = null;
  arePointsCounted = false;
  ages: Ages = {};
  cohorts: ActivityCohortRecord[] = [];
  isCompared = false;
  /** Of the course, when others were played on it. */
  ultimateRound: UltimateRound | null = null;

  private autoPauses: Partial<Record<string, boolean>> = {};
  private areDetailsMissing = false;
  private isWorkoutMissing = false;
  private isSyncing = false;
  private requests = 0;
  private isOnline = true;
  private readonly queries = new OpenQueries();
  private readonly detailsQuery = new OpenQueries();
  private network?: { remove(): void };
  private rounds?: UltimateRoundsGenerator;

  constructor(
    private readonly app: AppImpl,
    public activity: ActivityRecord,
    private readonly onChanged: () => void,
  ) {}

  /** The store is being read, or the service is being asked. */
  get areDetailsLoading() {
    if (this.details) return this.isWorkoutAwaited;
    return !this.areDetailsMissing || this.isSyncing || this.requests > 0;
  }

  /** Graphs and splits look different with a workout, and wait for it until it was asked for in vain. */
  get isWorkoutAwaited() {
    return Boolean(this.activity.links.workout) && !this.workout && !this.isWorkoutMissing;
  }

  /** Of the sport, which can change. */
  get hasAutoPauses() {
    const { fullType = "" } = activityTypeOf(this.activity.activity_type_id_hx);
    return Boolean(this.autoPauses[fullType]);
  }

  isConnected() {
    return this.isOnline;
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
    queries.follow(app.getWebConnector().query(), ({ syncState }) => {
      const isSyncing = syncState.status === "syncing";
      if (isSyncing !== this.isSyncing) this.change({ isSyncing });
    });
    queries.follow(app.getPersonalBests().queryPersonalBests(), (records) =>
      this.change({ best: records[id] ?? null }),
    );
    queries.follow(app.getActivityManager().queryActivityCohorts({ activity_id: id }), (cohorts) =>
      this.change({ cohorts }),
    );
    queries.follow(app.getUserManager().query(), (user) => this.takeUser(user));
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

  private change(change: object) {
    Object.assign(this, change);
    this.onChanged();
  }

  private readonly takeNetwork = (isOnline: boolean) => {
    this.isOnline = isOnline;
    if (!isOnline) return;
    if (this.areDetailsMissing) void this.askForDetails();
    if (this.isWorkoutMissing) void this.askForWorkout();
  };

  /** An edit gives the activity a new link, under which its new details are stored. */
  private takeActivities(activities: ActivityRecord[]) {
    const activity = activities.find(({ id }) => id === this.activity.id);
    if (!activity || isEqual(activity, this.activity)) return;
    const hasNewDetails = activity.links.self !== this.activity.links.self;
    this.change({ activity });
    if (hasNewDetails) this.followDetails();
  }

  /** The next shot is counted on top of these, however long the new details take. */
  takeShots(holeId: number, strokes: number, putts: number) {
    const { details, activity, isSyncing } = this;
    const isOutcomeKnown = details?.links.self === activity.links.self && !isSyncing;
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
      this.areDetailsMissing = !details;
      if (details) this.change({ details });
      else void this.askForDetails();
    });
  }

  private askForDetails() {
    const { self } = this.activity.links;
    return this.ask(() => this.app.getWebConnector().syncActivityDetailsAsync(self));
  }

  private takeWorkout([workout]: ActivityWorkout[]) {
    if (workout) this.change({ workout, isWorkoutMissing: false });
    else void this.askForWorkout();
  }

  private async askForWorkout() {
    const link = this.activity.links.workout;
    if (!link) return;
    const workout = await this.ask(() => this.app.getWebConnector().syncActivityWorkoutAsync(link));
    if (!workout) this.change({ isWorkoutMissing: true });
  }

  private async ask<T>(request: () => Promise<T>) {
    this.change({ requests: this.requests + 1 });
    const answer = await request().catch(() => undefined);
    this.change({ requests: this.requests - 1 });
    return answer;
  }

  private takeUser({ profileInfo }: UserRecord) {
    const { content } = profileInfo;
    if (!content) return;
    this.change({
      isCompared: areCohortsAllowed(content),
      autoPauses: content.user_prefs?.auto_pauses_enabled ?? {},
      ages: {
        ...this.ages,
        real: content.birthdate ? dayjs().diff(dayjs(content.birthdate), "year") : undefined,
      },
    });
  }
}
