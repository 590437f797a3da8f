/*
 * Connects "daily_summary" documents with their card in the feed and with the detail page. Both
 * methods check the type first and answer null or false for other documents, so nothing is built
 * or opened for them.
 */
import {
  ActivityTypeConsts,
  BaseComponent,
  type ComponentParts,
  type FeatureOptions,
  type FeedDocument,
} from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import { DailySummaryCardPresenter } from "./Card/DailySummaryCardPresenter";
import { DailySummaryCardView } from "./Card/DailySummaryCardView";
import { dayRoutes } from "./dayRoutes";

/** The card and the page of a tracked day. */
export class DailySummaryFeature extends BaseComponent implements FeatureComponent {
  override start() {}

  routes = () => dayRoutes;

  traits() {
    return [];
  }

  /**
   * Compares with the id of the tracking activity, so sports do not match.
   */
  match({ activityTypeId }: FeatureOptions) {
    return activityTypeId === ActivityTypeConsts.tracking.activityId;
  }

  newCard(doc: FeedDocument) {
    if (doc.type !== "daily_summary") return null;
    return presenterAndView(new DailySummaryCardPresenter({ app: this.getApp(), doc }), DailySummaryCardView);
  }

  openDetailsPage(doc: FeedDocument) {
    if (doc.type !== "daily_summary") return false;
    // The page starts with the same document as the card and looks for newer values itself.
    getUi(this.getApp()).startScreen("DailySummaryDetailView", { doc });
    return true;
  }
}

export const newDailySummaryFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new DailySummaryFeature({ app, identifier: "dailysummaryfeature" });
