/*
 * Loads one workout, presents its steps and lets the user change its difficulty. The fetch makes
 * the request, while the record itself arrives through the query on the workout details and is
 * turned into steps by take. A newly chosen level is shown at once, and send passes the changes to
 * the service one at a time. The fields chosen, taken and change link these paths: they decide the
 * level, the texts and whether an update is running.
 */
import {
  type AppImpl,
  Log,
  StoreManagerKeys,
  WORKOUT_DIFFICULTIES,
  type WorkoutDetailsRecord,
  type WorkoutDifficulty,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import { reachability } from "#phone/reachability";
import type { WorkoutListEntry } from "./KinetraWorkoutsDetailListPresenter";
import type { KinetraWorkoutsDetailProps } from "./KinetraWorkoutsDetailView";
import { WorkoutsFetch } from "./WorkoutsFetch";
import { newWorkoutSteps, type WorkoutStep } from "./workoutSteps";

const TAG = "KinetraWorkoutsDetailPresenter";

export type WorkoutParams = { workoutsDetail: WorkoutListEntry; screenTitle: string };

/** The steps of a workout, and how hard it should be. */
export class KinetraWorkoutsDetailPresenter extends BasePresenter<KinetraWorkoutsDetailProps> {
  static override readonly missingApp = "KinetraWorkoutsDetailPresenterApp parameter is required";
  private readonly entry: WorkoutListEntry;
  private readonly screenTitle: string;
  /**
   * Null until a record with this entry's id arrives; without it there is no level to show.
   */
  private workout: WorkoutDetailsRecord | null = null;
  private steps: WorkoutStep[] = [];
  private readonly fetch: WorkoutsFetch;

  /** What the user has chosen on this screen, and the last of it that the service has taken. */
  private chosen: WorkoutDifficulty | undefined;
  /**
   * This is what chosen returns to when a change fails. If none has succeeded yet it is undefined,
   * and the difficulty in the record shows again.
   */
  private taken: WorkoutDifficulty | undefined;
  /**
   * While updating, the view shows a spinner; updated brings the pending-update texts, and none
   * the entry's own.
   */
  private change: "none" | "updating" | "updated" = "none";

  constructor({ app, workoutsDetail, screenTitle }: { app: AppImpl } & WorkoutParams) {
    super({ app });
    this.entry = workoutsDetail;
    this.screenTitle = screenTitle;
    const request = () => app.getWorkoutsManager().workoutDetails(workoutsDetail.id);
    this.fetch = new WorkoutsFetch(app, this, request, this.present);
  }

  presentedData(): KinetraWorkoutsDetailProps {
    const { app, entry, workout, change, fetch } = this;
    const strings = app.strings();
    const isUpdated = change === "updated";
    return {
      title: this.screenTitle,
      workoutTitle: isUpdated ? strings.workout_page___pending_update_title : entry.title,
      workoutDescription: isUpdated ? strings.workout_page___pending_update_description : entry.description,
      isUpdating: change === "updating",
      steps: this.steps,
      level: this.level(),
      isLoading: fetch.isRunning || workout !== null,
      failure: fetch.failure,
      userDifficultyLevelDetails: [
        strings.workout_page__easy_level_title,
        "|",
        strings.workout_page__standard_level_title,
        "|",
        strings.workout_page__harder_level_title,
      ].map((title) => ({ title, description: "" })),
      onUserDifficultyLevelIndexChanged: this.changeLevel,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  protected override onBound() {
    const manager = this.app.getWorkoutsManager();
    this.queries.follow(manager.queryWorkoutDetails(), ({ [StoreManagerKeys.WorkoutDetails]: stored }) => {
      // The stored record can belong to another workout, so only one with this entry's id is
      // taken.
      if (stored?.id === this.entry.id) this.take(stored);
    });
    this.fetch.follow(this.queries, () => !this.workout);
  }

  private take(workout: WorkoutDetailsRecord) {
    this.workout = workout;
    this.steps = newWorkoutSteps(this.app, workout);
    this.present();
  }

  /** Counts from 0, and is undefined until it is known. */
  private level() {
    if (!this.workout) return undefined;
    // The user's choice goes before the record, so the slider doesn't jump back while a change is
    // under way. A record without a difficulty counts as 0.
    const difficulty = this.chosen ?? this.workout.interval_pattern?.user_difficulty ?? 0;
    // The slider needs a position and not the difficulty itself. A value outside the list gives
    // -1, which is reported as unknown.
    const index = WORKOUT_DIFFICULTIES.indexOf(difficulty as WorkoutDifficulty);
    return index < 0 ? undefined : index;
  }

  private readonly changeLevel = (index: number) => {
    if (index === this.level()) return;
    // Has to be read before change is set below; afterwards it would be true each time and nothing
    // would be sent.
    const isSending = this.change === "updating";
    this.chosen = WORKOUT_DIFFICULTIES[index];
    this.change = "updating";
    this.present();
    // If a send is already running, it finds the new choice in chosen when its wait ends, so two
    // updates never overlap.
    if (!isSending) void this.send(this.chosen);
  };

  /** Of several levels chosen meanwhile, only the last one is sent next. */
  private async send(difficulty: WorkoutDifficulty): Promise<void> {
    const isTaken = await this.update(difficulty);
    if (isTaken) this.taken = difficulty;
    // Suppose the first level is being sent and the user picks the second, then the third. When
    // the wait ends chosen is the third, so that one goes next and the second is never sent.
    if (this.chosen !== undefined && this.chosen !== difficulty) return this.send(this.chosen);
    // After a success this is the level just sent. After a failure it is the last one the service
    // took, which may come from an earlier round of the same chain.
    this.chosen = this.taken;
    this.change = isTaken ? "updated" : "none";
    this.present();
    // Requests the details again after a success; a record that then arrives through the query
    // replaces the steps.
    if (isTaken) await this.app.getWorkoutsManager().workoutDetails(this.entry.id);
    else await this.tellFailure();
  }

  /**
   * A falsy answer and an exception both come out as false, so send has a single kind of failure
   * to handle.
   */
  private async update(difficulty: WorkoutDifficulty) {
    try {
      const manager = this.app.getWorkoutsManager();
      return Boolean(await manager.workoutUpdateDifficulty(this.entry.id, difficulty));
    } catch (error) {
      if (Log.D) Log.d(TAG, `Workout difficulty update failed with error ${Log.inspect(error)}`);
      return false;
    }
  }

  private async tellFailure() {
    const { app } = this;
    const isOffline = !(await reachability.isConnected());
    // The notice belongs to this screen, so it needs a view. If the phone is online or the user
    // has left, tellFailure reports the failure instead.
    if (isOffline && this.view) return this.fetch.showNotice();
    tellFailure(app);
  }
}
