/*
 * Turns "daily_activity" documents into lines of the activity list and opens the page of the day
 * behind them. Each document method checks the type first and answers null or false for other
 * types. The routes are the same dayRoutes object that the feature for the day's card returns.
 */
import { dayRoutes } from "@features/DailySummary/dayRoutes";
import { BaseComponent, type ComponentParts, type FeedDocument } from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent, FeatureLine } from "@ui/FeatureComponent";
import { DailyActivityLinePresenter } from "./Line/DailyActivityLinePresenter";
import { DailyActivityLineView } from "./Line/DailyActivityLineView";
import { openListedDay } from "./openListedDay";

/** The lines for tracked days in the list of activities. */
export class DailyActivityFeature extends BaseComponent implements FeatureComponent {
  override start() {}

  routes = () => dayRoutes;

  traits() {
    return ["dailyactivity"];
  }

  match() {
    return false;
  }

  /**
   * The document's data and the look go into one flat object for the presenter. Options that are
   * missing get defaults here: without options the line is light, not highlighted, and has neither
   * arrow nor goal ring.
   */
  newLine({ type, data, options = {} }: FeedDocument): FeatureLine | null {
    if (type !== "daily_activity") return null;
    const { theme = "light", highlighted = false, showArrow = false, showGoalControl = false } = options;
    const { hierarchyUp = false, hierarchyDown = false } = options;
    const look = { theme, isHighlighted: highlighted, hierarchyUp, hierarchyDown };
    const app = this.getApp();
    const presenter = new DailyActivityLinePresenter({ app, ...data, ...look, showArrow, showGoalControl });
    return {
      ui: presenterAndView(presenter, DailyActivityLineView),
      hasDetails: true,
      testId: "DailyAct Line",
    };
  }

  getLineHeight({ type }: FeedDocument) {
    return type === "daily_activity" ? DailyActivityLineView.fixedHeight : null;
  }

  /**
   * False for another type, and also for a day whose key value is 0, because openListedDay then
   * opens nothing.
   */
  openDetailsPage({ type, data }: FeedDocument) {
    return type === "daily_activity" && openListedDay(this.getApp(), data);
  }
}

export const newDailyActivityFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new DailyActivityFeature({ app, identifier: "dailyactiviyfeature" });
