/*
 * Prepares a tile with a small chart, a text and labels for two periods. The chart is built in the
 * constructor and kept, so presenting again for a new time reuses it. Goal tracking and
 * preferences arrive through queries that start on binding, and their answers replace the chart
 * before the data is presented again. A long goal is therefore first drawn without its tracking
 * series.
 */
import type { AppImpl, Insight, TrackingSeries } from "@framework";
import type { KinetraTeeShotsGraphProps } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { createActivityChart } from "../Charts/activityChart";
import { createBodyCompositionChart } from "../Charts/bodyCompositionChart";
import { createGoalChart, createPercentageChart, periodBoundsOf, TRACKING_TYPES } from "../Charts/goalChart";
import type { InsightChart } from "../Charts/InsightChart";
import { createWeightChart } from "../Charts/weightChart";
import { getSummaryChartTypeForInsight } from "../Rules/chartTypes";
import { getPeriodForInsight } from "../Texts/periodLabels";
import { getMetricPrimaryValuesForInsight, type PrimaryValue } from "../Texts/valueTexts";
import { BaseInsightTilePresenter, type InsightTileInfo } from "./BaseInsightTilePresenter";
import { getPatternMetricForInsight } from "./teeShotPattern";

export type GraphInsightTileProps = InsightTileInfo & {
  /**
   * Present even if a pattern takes its place in the view.
   */
  chart: InsightChart;
  /** Shown in place of a chart. */
  pattern?: KinetraTeeShotsGraphProps;
  /**
   * Undefined if the insight has infos but none of them gives a primary value.
   */
  metricValue?: PrimaryValue;
  /** False for weights, whose chart has no line for the period before. */
  showPreviousPeriod: boolean;
  previousPeriod: string;
  currentPeriod: string;
};

/** A small chart with a text below. */
export class GraphInsightTilePresenter extends BaseInsightTilePresenter<GraphInsightTileProps> {
  /**
   * Unset until the goal query answers with a series.
   */
  private tracking?: TrackingSeries;
  private chart: InsightChart;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    // Must come after the super call, which sets the insight that newChart reads.
    this.chart = this.newChart();
  }

  presentedData(): GraphInsightTileProps {
    const { app, insight, chart } = this;
    const label = (previous: boolean) =>
      this.hasPeriodLabels() ? getPeriodForInsight(app, insight, previous) : "";
    return {
      ...this.infoBlock(),
      chart,
      pattern:
        getSummaryChartTypeForInsight(insight) === "pattern"
          ? getPatternMetricForInsight(app, insight)
          : undefined,
      metricValue: getMetricPrimaryValuesForInsight(app, insight)[0],
      showPreviousPeriod: insight.type !== "weight",
      previousPeriod: label(true),
      currentPeriod: label(false),
    };
  }

  protected override onBound() {
    super.onBound();
    const { app, insight, queries } = this;
    const bounds = periodBoundsOf(insight);
    const type = TRACKING_TYPES[insight.type];
    // The period runs from the start of the previous period to the end of the current one, so a
    // single series covers both.
    if (insight.displayType === "goal-long" && bounds && type) {
      const period = { start: bounds.previousStart, end: bounds.currentEnd };
      // One type is asked for, so only the first series matters. An empty answer keeps the chart
      // as it is.
      queries.follow(app.getGoals().queryTracking({ types: [type], period }), ([series]) => {
        if (!series) return;
        this.tracking = series;
        this.renew();
      });
    }
    // The chart is kept ready-made, so presenting again wouldn't be enough to bring in changed
    // preferences.
    queries.follow(app.getUserPreferencesQuery(), () => this.renew());
  }

  private renew() {
    this.chart = this.newChart();
    this.present();
  }

  private newChart(): InsightChart {
    const { app, insight, tracking } = this;
    // The order of these checks matters: a long goal gets a goal chart whatever its type, while
    // weight and body composition win over the percentage display.
    if (insight.displayType === "goal-long") return createGoalChart(insight, tracking);
    if (insight.type === "weight") return createWeightChart(app, insight);
    if (insight.type === "body-composition") return createBodyCompositionChart(app, insight);
    if (insight.displayType === "percentage") return createPercentageChart(insight);
    return createActivityChart(app, insight, insight.valueComparisons?.default);
  }

  private hasPeriodLabels() {
    const { type, displayType, valueComparisons, additionalPeriods } = this.insight;
    if (type === "weight") return Boolean(additionalPeriods?.length);
    if (type === "body-composition") return false;
    const isGoal = displayType === "goal-long" || displayType === "percentage";
    // A goal loses its labels only if the old value is exactly null. If there is no default
    // comparison, the old value is undefined and the labels stay.
    return !isGoal || valueComparisons?.default?.oldValue !== null;
  }
}
