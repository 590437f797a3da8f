import { activityRoutes } from "@features/Activities/Common/activityRoutes";
import { golfRoutes } from "@features/Activities/Golf/golfRoutes";
import { trailRoutes } from "@features/Activities/Trails/trailRoutes";
import { dayRoutes } from "@features/DailySummary/dayRoutes";
import { deviceRoutes } from "@features/Devices/Common/deviceRoutes";
import { insightRoutes } from "@features/Insights/insightRoutes";
import { goalRoutes } from "@features/Tracking/Goals/goalRoutes";
import type { AppImpl } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { KinetraUI } from "@ui/KinetraUI";
import { GenericRoutes } from "@ui/Navigation/GenericRoutes";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

/* Never executed. The type checker must find a mistake in each of these lines, and complains if it does not. */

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

/** A screen that none of these tables contains is a compile error here. */
export const allRoutes: Required<RouteTable> = {
  ...GenericRoutes,
  ...activityRoutes,
  ...dayRoutes,
  ...deviceRoutes,
  ...goalRoutes,
  ...golfRoutes,
  ...insightRoutes,
  ...trailRoutes,
};

export const routes: RouteTable = {
  // @ts-expect-error the presenter needs a day, which nobody gives
  KinetraAboutView: screen({ presenter: () => Steps, view: () => StepsView, analyticsId: "" }),
};

export const pairs = (presenter: Steps) => [
  presenterAndView(presenter, StepsView),
  // @ts-expect-error the view of another presenter
  presenterAndView(presenter, SleepView),
];

export const metrics = (app: AppImpl) => [
  app.getMetrics().getMetricForType("distance"),
  // @ts-expect-error there is no such metric
  app.getMetrics().getMetricForType("distence"),
];
