/*
 * Gathers what a full insight card shows: menu props, the metric value, an icon, texts and a
 * chart. The constructor builds the menu and a first chart, and presentedData merges them with
 * texts that it looks up on each call. The chart is kept between calls. It is replaced when the
 * followed user preferences query calls back, and the card is then presented again.
 */
import { type AppImpl, getInsightComparisonForUsage, type Insight, type Picture } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { createActivityChart } from "../Charts/activityChart";
import type { InsightChart } from "../Charts/InsightChart";
import {
  getContextStringForInsight,
  getDescriptionStringForInsight,
  getHeadlineStringForInsight,
} from "../Texts/insightTexts";
import { getMetricValueForInsight } from "../Texts/valueTexts";
import { InsightCardMenu } from "./InsightCardMenu";
import { getMetricIconForInsight, type QuantityStyle, quantityStyleOf } from "./insightLooks";

export type InsightCardProps = ShareableCardProps & {
  value: string;
  unit: string;
  metricIcon?: Picture;
  title?: string;
  subtitle?: string;
  description?: string;
  quantityStyle: QuantityStyle;
  chart: InsightChart;
};

/** For insights that have no special card. */
export class BaseInsightCardPresenter extends BasePresenter<InsightCardProps> {
  static override readonly missingApp = "InsightCardPresenter: app parameter is required";
  protected readonly insight: Insight;
  private readonly menu: InsightCardMenu;
  private chart: InsightChart;

  constructor({ app, insight }: { app: AppImpl; insight: Insight }) {
    super({ app });
    if (!insight) throw new Error("InsightCardPresenter: insight parameter is required");
    this.insight = insight;
    this.menu = new InsightCardMenu({ app, insight }, this.present);
    // Has to come after insight is set, because newChart reads it from this.
    this.chart = this.newChart();
  }

  presentedData(): InsightCardProps {
    const { app, insight, chart } = this;
    // On equal names a later entry wins, so the card's own values override those of the menu.
    return {
      ...this.menu.presentedData(),
      ...getMetricValueForInsight(app, insight),
      metricIcon: getMetricIconForInsight(app, insight),
      title: getHeadlineStringForInsight(app, insight, {}),
      subtitle: getDescriptionStringForInsight(app, insight, {}),
      description: getContextStringForInsight(app, insight, {}),
      quantityStyle: quantityStyleOf(insight),
      chart,
    };
  }

  protected override onBound() {
    this.queries.follow(this.app.getUserPreferencesQuery(), () => {
      // The chart is replaced before presenting, or presentedData would hand out the old one. The
      // texts need no such step, as they are looked up anew each time.
      this.chart = this.newChart();
      this.present();
    });
  }

  private newChart() {
    const { app, insight } = this;
    return createActivityChart(app, insight, getInsightComparisonForUsage(insight, "overall"));
  }
}
