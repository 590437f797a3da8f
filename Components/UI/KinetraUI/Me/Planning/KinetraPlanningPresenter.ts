/*
 * Offers the kinds of plan the user owns, each as a row that leads to its screen. PLANS describes
 * the candidates; presentedData filters them with isOwned and turns the rest into rows, or gives a
 * single row for pairing a device when none remain. A change in the user query presents again,
 * which runs the filter anew.
 */
import { type AppImpl, icon, type Picture, type StringTable } from "@framework";
import path from "@phosphor-icons/core/regular/path.svg?raw";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { PlainRouteName } from "@ui/Navigation/Screens";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { ic_workout_darkgray } from "../Workouts/workoutPictures";
import type { KinetraPlanningProps } from "./KinetraPlanningView";

type PlanRow = KinetraPlanningProps["plans"][number];

type Plan = {
  icon: Picture;
  title: keyof StringTable;
  subtitle: keyof StringTable;
  /** Also its name in analytics. */
  testID: string;
  /**
   * Asked at each presentation, so the table can stay constant while the answer changes.
   */
  isOwned(app: AppImpl): boolean;
  /**
   * A plain route, because startScreen is called here without parameters.
   */
  screen: PlainRouteName;
};

const PLANS: Plan[] = [
  {
    icon: icon(path, Theme.colors.common.text),
    title: "planning_page__trails_title",
    subtitle: "planning_page__trails_subtitle",
    testID: "Trails",
    isOwned: (app) => app.userOwnsTrails(),
    screen: "KinetraTrailsView",
  },
  {
    icon: ic_workout_darkgray,
    title: "planning_page__workouts_title",
    subtitle: "planning_page__workouts_subtitle",
    testID: "Workouts",
    isOwned: (app) => app.userOwnsWorkouts(),
    screen: "KinetraWorkoutsView",
  },
];

/** What the web service keeps ready for the watch. */
export class KinetraPlanningPresenter extends BasePresenter<KinetraPlanningProps> {
  static override readonly missingApp = "KinetraPlanningPresenterApp parameter is required";

  /** What can be planned comes with the profile, also after a watch has been paired from here. */
  protected override onBound() {
    const users = this.app.getUserManager();
    this.queries.follow(users.query(), this.present);
    // Comes after the query is followed, so that whatever it changes there gets presented.
    users.self();
  }

  /**
   * With trails owned and workouts not, there is one row; with neither, the pairing row takes
   * their place, so the list is never empty.
   */
  presentedData(): KinetraPlanningProps {
    const { app } = this;
    const plans = PLANS.filter(({ isOwned }) => isOwned(app));
    return {
      title: app.strings().planning_page__title.toUpperCase(),
      onBack: () => getUi(app).exitScreen(),
      plans: plans.length ? plans.map(this.newRow) : [this.wayToFirstDevice()],
    };
  }

  private readonly newRow = ({ title, subtitle, icon, testID, screen }: Plan): PlanRow => {
    const { app } = this;
    const strings = app.strings();
    return {
      icon,
      title: strings[title],
      subtitle: strings[subtitle],
      testID,
      // The visit is tracked before the screen starts. For trails the last argument is Trails, so
      // renaming a testID also changes what analytics receives.
      onItemClicked: () => {
        this.track("Planning", "Enter", testID);
        getUi(app).startScreen(screen);
      },
    };
  };

  private wayToFirstDevice(): PlanRow {
    return {
      icon: pictures.ic_plus,
      title: this.app.strings().add_new_device_card_title,
      testID: "Add first device",
      onItemClicked: () => getUi(this.app).getResolver().resolveStartPairingFlow(),
    };
  }
}
