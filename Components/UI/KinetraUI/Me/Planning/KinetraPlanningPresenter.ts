import { type AppImpl, icon, type Picture, type StringTable } from "@framework";
import path from "@phosphor-icons/core/regular/path.svg?raw";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import type { PlainRouteName } from "@ui/Navigation/Screens";
import { Theme } from "@ui/Theme/Theme";
import { ic_workout_darkgray } from "../Workouts/workoutPictures";
import type { KinetraPlanningProps } from "./KinetraPlanningView";

type Plan = {
  icon: Picture;
  title: keyof StringTable;
  subtitle: keyof StringTable;
  /** Also its name in analytics. */
  testID: string;
  isOwned(app: AppImpl): boolean;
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

  presentedData(): KinetraPlanningProps {
    const { app } = this;
    const strings = app.strings();
    return {
      title: strings.planning_page__title.toUpperCase(),
      onBack: () => getUi(app).exitScreen(),
      plans: PLANS.filter(({ isOwned }) => isOwned(app)).map(({ title, subtitle, icon, testID, screen }) => ({
        icon,
        title: strings[title],
        subtitle: strings[subtitle],
        testID,
        onItemClicked: () => {
          this.track("Planning", "Enter", testID);
          getUi(app).startScreen(screen);
        },
      })),
    };
  }
}
