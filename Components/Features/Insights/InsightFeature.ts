import {
  activityTypeOf,
  BaseComponent,
  type ComponentParts,
  type FeedDocument,
  type GoalRecord,
  getMetricTypeForTrackingType,
  type Insight,
  type TrackingType,
} from "@framework";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { FeatureComponent } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import { splashScreen } from "#phone/splash";
import { insightRoutes } from "./insightRoutes";
import { getCardForInsight, getTileForInsight } from "./insightViews";
import { EmptyInsightsTilePresenter } from "./Tiles/EmptyInsightsTilePresenter";
import { EmptyInsightsTileView } from "./Tiles/EmptyInsightsTileView";

/** Cards, tiles and pages of insights. */
export class InsightFeature extends BaseComponent implements FeatureComponent {
  /** Insights about activities only, for goals that belong to a sport. */
  private activityInsights: Insight[] = [];
  private readonly query;

  constructor(parts: ComponentParts) {
    super(parts);
    this.query = this.insights().queryInsights({ ignoreThresholds: true, activityInsightsOnly: true });
  }

  override async start() {
    await splashScreen.gone();
    this.query.observe({
      changed: (insights) => {
        this.activityInsights = insights;
      },
    });
  }

  routes() {
    return insightRoutes;
  }

  traits() {
    return [];
  }

  match() {
    return false;
  }

  newCard({ type, data }: FeedDocument) {
    return type === "insight" ? getCardForInsight(this.getApp(), data) : null;
  }

  newInsightTile(document: FeedDocument) {
    const app = this.getApp();
    if (document.type === "insight") return getTileForInsight(app, document.data);
    if (document.type !== "assistive" || document.data.type !== "empty_insights") return null;
    const text = document.data.page;
    return presenterAndView(new EmptyInsightsTilePresenter({ app, text }), EmptyInsightsTileView);
  }

  openDetailsPage(document: FeedDocument) {
    const insight = this.insightOf(document);
    if (!insight || insight.disableDetails) return false;
    getUi(this.getApp()).startScreen("InsightDetailView", { insight });
    return true;
  }

  insightExistsForTrackingType(trackingType: TrackingType) {
    return this.insights().getInsightForTrackingType(trackingType) !== null;
  }

  private insights() {
    return this.getApp().getInsights();
  }

  private insightOf({ type, data }: FeedDocument): Insight | null {
    const insights = this.insights();
    if (type === "insight")
      return data.displayType === "goal-short" ? insights.getInsightForMetricType(data.metricType) : data;
    if (type === "tracking_insight") return insights.getInsightForTrackingType(data.trackingType);
    if (type !== "sport_tracking_activity") return null;
    if ("goal" in data) return insights.getInsightForTrackingType(data.goal.type);
    if ("activityGoal" in data)
      return data.activityGoal.full_type.source === "web"
        ? this.findKinetraGoalInsight(data.activityGoal)
        : insights.getInsightForTrackingType(data.activityGoal.type);
    const [series] = "progressData" in data ? data.progressData : [];
    return series ? insights.getInsightForTrackingType(series.type) : null;
  }

  /** The insight that fits a sport's goal best. */
  private findKinetraGoalInsight({ full_type, type }: GoalRecord) {
    const { group } = activityTypeOf(Number(full_type.activity));
    const metricType = getMetricTypeForTrackingType(this.getApp().getGoals().getTrackingType(type));
    const found = this.activityInsights.find(
      (insight) => insight.activityType === group && insight.metricType === metricType,
    );
    return found ?? this.insights().getInsightForMetricType("number");
  }
}

export const newInsightFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new InsightFeature({ app, identifier: "insightfeature" });
