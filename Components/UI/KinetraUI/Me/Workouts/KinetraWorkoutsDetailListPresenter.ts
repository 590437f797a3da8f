/*
 * Picks the workouts for one goal and one sport out of the catalogue and presents them as a list.
 * Filtering and text lookup happen once, in the constructor, and presentedData hands out the same
 * entries each time. Selecting a line starts the detail screen with that entry and this page's
 * title.
 */
import { type AppImpl, getWorkoutText, type WorkoutCatalogue } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { KinetraWorkoutsDetailListProps } from "./KinetraWorkoutsDetailListView";

/**
 * Handed whole to the detail screen, which loads the workout by id and can show the title and
 * description before it has loaded.
 */
export type WorkoutListEntry = { id: string; title: string; description: string };

export type WorkoutListParams = {
  workouts: WorkoutCatalogue;
  /** Id of the goal. */
  type: string;
  /** The sport, as the catalogue names it. */
  activityType: string;
  title: string;
};

/** The workouts of one goal, for one sport. */
export class KinetraWorkoutsDetailListPresenter extends BasePresenter<KinetraWorkoutsDetailListProps> {
  static override readonly missingApp = "KinetraWorkoutsDetailListPresenterApp parameter is required";
  private readonly title: string;
  private readonly workouts: WorkoutListEntry[];

  constructor({ app, workouts, type, activityType, title }: { app: AppImpl } & WorkoutListParams) {
    super({ app });
    this.title = title;
    // Goal and sport must both equal the parameters; the sport is compared as a whole value, not
    // bit by bit. The unique_id is only a key into id_mapping, which yields the id used from here
    // on. A text that isn't found becomes an empty string, and no match at all gives an empty
    // list.
    this.workouts = workouts.interval_cross_references
      .filter((one) => one.goal === type && one.bitfield_of_activity_types === activityType)
      .map(({ unique_id, name_key, description_summary_key }) => ({
        id: workouts.id_mapping[unique_id],
        title: getWorkoutText(workouts, name_key) ?? "",
        description: getWorkoutText(workouts, description_summary_key) ?? "",
      }));
  }

  presentedData(): KinetraWorkoutsDetailListProps {
    const { app, title, workouts } = this;
    return {
      title,
      workoutsDetails: workouts,
      onSelectLine: (workoutsDetail) =>
        getUi(app).startScreen("KinetraWorkoutsDetailView", { workoutsDetail, screenTitle: title }),
      onBack: () => getUi(app).exitScreen(),
    };
  }
}
