/*
 * Offers the workout catalogue, the details of a workout and the activity types that have
 * workouts. Requests go to the web connector, while results are read from two stored items whose
 * queries start() opens. A caller therefore needs both: a query to observe and a request to bring
 * new content.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { Query } from "../Queries/Query";
import type { WorkoutCatalogue, WorkoutDetailsRecord, WorkoutDifficulty } from "../Records/WorkoutCatalogue";
import type { ItemState } from "../Store/StoreManager";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { activityTypes } from "./activityTypes";

export type ActivityWorkoutType = { activityType: number; workoutActivityType: string };

/**
 * An empty array makes flatMap() drop a type, which leaves running, cycling and gym. Running gives
 * `{ activityType: 0, workoutActivityType: "16769" }`; its id is 0, so the id would not do as the
 * test.
 */
const ACTIVITY_WORKOUT_TYPES: ActivityWorkoutType[] = activityTypes.flatMap(
  ({ activityId, workoutActivityType }) =>
    workoutActivityType ? { activityType: activityId, workoutActivityType } : [],
);

export class WorkoutsManager extends BaseComponent {
  private workoutsQuery: Query<ItemState<WorkoutCatalogue>> | null = null;
  private workoutDetailsQuery: Query<ItemState<WorkoutDetailsRecord>> | null = null;

  constructor(parts: ComponentParts) {
    if (!parts.app) throw new Error("WorkoutsManagerApp parameter is required");
    super(parts);
  }

  getActivityWorkoutTypes() {
    // The same array for every caller, so it must not be modified.
    return ACTIVITY_WORKOUT_TYPES;
  }

  override async start() {
    const store = this.getApp().getStoreManager();
    this.workoutsQuery = await store.queryItem(StoreManagerKeys.Workouts);
    // Opened only after the first query is there. In between, queryWorkouts() has an answer while
    // queryWorkoutDetails() still gives null.
    this.workoutDetailsQuery = await store.queryItem(StoreManagerKeys.WorkoutDetails);
  }

  /** Fetches the catalogue; it arrives through the query. */
  workouts() {
    return this.getApp().getWebConnector().workouts();
  }

  /** Fetches one workout; it arrives through the query, which holds only the last one. */
  workoutDetails(workoutId: string) {
    return this.getApp().getWebConnector().workoutDetails(workoutId);
  }

  /** Completes with nothing when the service did not take it. */
  workoutUpdateDifficulty(workoutId: string, difficulty: WorkoutDifficulty) {
    return this.getApp().getWebConnector().workoutUpdateDifficulty(workoutId, difficulty);
  }

  /** Null until the store has answered after the start. */
  queryWorkouts() {
    return this.workoutsQuery;
  }

  queryWorkoutDetails() {
    return this.workoutDetailsQuery;
  }
}

export const newWorkoutsManager = ({ app }: Pick<ComponentParts, "app">) =>
  new WorkoutsManager({ app, identifier: "workoutsmanager" });
