/*
 * Supplies the props of the screen that lists training goals for one sport at a time. The
 * catalogue arrives through the followed store query, while the fetch starts the request and
 * reports loading or failure. A new sport, catalogue or fetch state is written to a field first
 * and then presented, because `presentedData` rebuilds its result from those fields. Choosing a
 * goal passes the whole catalogue on to the next screen, so that screen needs no lookup of its own
 * to start.
 */
import { ActivityTypeConsts, StoreManagerKeys, type WorkoutCatalogue } from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { KinetraWorkoutsProps } from "./KinetraWorkoutsView";
import { WorkoutsFetch } from "./WorkoutsFetch";
import { goalNameInAnalytics, type WorkoutGoalEntry, workoutGoals } from "./workoutGoals";

const { running, cycling } = ActivityTypeConsts;
/**
 * The order is that of the tiles, and the first entry is the sport selected at the start.
 */
const SPORTS: number[] = [running.activityId, cycling.activityId];

/** The training goals for which the watch has workouts, by sport. */
export class KinetraWorkoutsPresenter extends BasePresenter<KinetraWorkoutsProps> {
  static override readonly missingApp = "KinetraWorkoutsPresenterApp parameter is required";
  private activityType = SPORTS[0];
  private catalogue: WorkoutCatalogue | null = null;
  /**
   * `this.app` is read while the fields are initialised, so the base class must have set it by
   * then.
   */
  private readonly fetch = new WorkoutsFetch(
    this.app,
    this,
    () => this.app.getWorkoutsManager().workouts(),
    this.present,
  );

  presentedData(): KinetraWorkoutsProps {
    const { app, catalogue, fetch } = this;
    const strings = app.strings();
    return {
      title: strings.planning_page__workouts_title.toUpperCase(),
      activityTypeStates: this.activityTypeStates(),
      onSelectActivity: this.selectActivity,
      workoutGoals: catalogue ? workoutGoals(strings, catalogue, this.workoutActivityType()) : [],
      onSelectLine: this.openGoal,
      isLoading: fetch.isRunning && !catalogue,
      failure: catalogue ? "" : fetch.failure,
      onRefresh: this.present,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  protected override onBound() {
    const manager = this.app.getWorkoutsManager();
    // A store without this item gives null instead of undefined, which counts as having no
    // catalogue.
    this.queries.follow(manager.queryWorkouts(), ({ [StoreManagerKeys.Workouts]: stored = null }) => {
      this.catalogue = stored;
      this.present();
    });
    // The function is evaluated at each network change, so a catalogue that came from the store in
    // the meantime also counts.
    this.fetch.follow(this.queries, () => !this.catalogue);
  }

  private activityTypeStates() {
    return SPORTS.flatMap((type) => {
      const assets = findActivityFeature(this.app, type)?.getAssets();
      // A sport without a feature or assets gets no tile, since `flatMap` drops the empty array.
      return assets ? { type, name: assets.name, assets, selected: type === this.activityType } : [];
    });
  }

  /**
   * Translates the sport's number into the string with which the catalogue marks its entries. It
   * is undefined if the manager lists no such sport, and then `openGoal` does nothing.
   */
  private workoutActivityType() {
    const types = this.app.getWorkoutsManager().getActivityWorkoutTypes();
    return types.find(({ activityType }) => activityType === this.activityType)?.workoutActivityType;
  }

  private readonly selectActivity = (activityType: number) => {
    this.activityType = activityType;
    this.present();
  };

  private readonly openGoal = (goal: WorkoutGoalEntry) => {
    const { app, catalogue } = this;
    const activityType = this.workoutActivityType();
    if (!catalogue || !activityType) return;
    const label = goalNameInAnalytics(goal);
    this.track("Workouts", "Enter", label);
    getUi(app).startScreen("KinetraWorkoutsDetailListView", {
      workouts: catalogue,
      type: goal.id,
      activityType,
      title: goal.title,
    });
  };
}
