import type { AppImpl } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { KinetraUI } from "@ui/KinetraUI";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

/* Never run: the compiler reports the line that no longer holds a mistake which it must find. */

class Steps {
  constructor(readonly parts: { app: AppImpl; day: string }) {}
  presentedData = () => ({ steps: 0 });
  viewWillUpdate() {}
  viewWillNotUpdate() {}
}
const StepsView = ({ steps }: { steps: number }) => steps;
const SleepView = ({ hours }: { hours: number }) => hours;

export function screensAndTheirParameters(ui: KinetraUI) {
  ui.startScreen("FeedbackView", { incidentType: "" });
  ui.startScreen("KinetraAboutView");
  // @ts-expect-error there is no such screen
  ui.startScreen("FeedbackVeiw", { incidentType: "" });
  // @ts-expect-error a misspelt parameter
  ui.startScreen("FeedbackView", { incidenttype: "" });
  // @ts-expect-error a missing one
  ui.startScreen("FeedbackView");
  // @ts-expect-error a screen without any
  ui.startScreen("KinetraAboutView", { title: "" });
}

export const routes: RouteTable = {
  // @ts-expect-error the presenter needs a day, which nobody gives
  KinetraAboutView: screen({ presenter: () => Steps, view: () => StepsView, analyticsId: "" }),
};

export const pairs = (presenter: Steps) => [
  presenterAndView(presenter, StepsView),
  // @ts-expect-error the view of another presenter
  presenterAndView(presenter, SleepView),
];
