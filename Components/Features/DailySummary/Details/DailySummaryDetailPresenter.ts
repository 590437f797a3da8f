/*
 * Prepares the page of one day and the full-screen chart of its hours. Queries started in onBound
 * replace the hours, the document and the goal independently and in any order, and each answer
 * presents the page again. Tapping a metric chooses it for the left side and opens the chart; the
 * chart and the page's goal footer both lead on to the trend page. presentedData derives
 * everything from the current fields, so a handler changes the fields first and then calls
 * present.
 */
import {
  type AppImpl,
  type DocumentOf,
  dayjs,
  type GoalProgress,
  newDailySummaryDocument,
  newTrackingInsightDocument,
  type TrackingSeries,
  type TrackingType,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { KinetraLargeDiscreteChartProps } from "@ui/Controls/Charts/Periods/KinetraLargeDiscreteChart";
import { getUi } from "@ui/getUi";
import { activeGoalOf, type GoalGraphicKey, goalGraphicKeyOf, queryDayGoals } from "../Day/dayGoal";
import { type DayMetrics, getDayMetrics } from "../Day/dayMetrics";
import { getTimeRef, type TimeRef } from "../Day/timeOfDay";
import { findByTotal, HOURLY_TYPES } from "./dailyMetrics";
import { type DayFooter, getGoalFooter } from "./goalFooter";
import { getHourlyMetrics, HOUR, type HourlyMetric, newHourlyChart } from "./hourlyChart";

type Footer = DayFooter & { onClick(): void };

export type DailySummaryDetailProps = DayMetrics & {
  timeRef: TimeRef;
  title: string;
  subtitle: string;
  goalAchieved: boolean;
  goalGraphicKey: GoalGraphicKey;
  onMetricClicked(index: number): void;
  detailFooterInfo: Footer | null;
  onBack(): void;
  /** Covers the page. */
  fullScreenChart: KinetraLargeDiscreteChartProps | null;
  detailGraphFooterInfo: Footer | null;
  onCloseFullScreen(): void;
};

type Side = "left" | "right";

const DAY = { period: "day", offsetPeriod: "day", offsetCount: 0 } as const;

/** The page of a tracked day, with charts of its hours. */
export class DailySummaryDetailPresenter extends BasePresenter<DailySummaryDetailProps> {
  static override readonly missingApp = "DailySummaryDetailPresenter: app parameter is required";
  private doc: DocumentOf<"daily_summary">;
  /**
   * Fixed when the page opens. It names the day for the queries and the chart, even if a sync
   * later replaces the document.
   */
  private readonly dayStart;
  private readonly relativeTime;
  /**
   * Empty until the query for detailed tracking answers; until then the page has the totals of the
   * day only.
   */
  private hours: TrackingSeries[] = [];
  /** Remembered by type, because a sync can change the list of metrics. */
  private chosen: Partial<Record<Side, string>> = {};
  /**
   * Goes up when the hours, the preferences or the chosen metrics change, and is handed to
   * newHourlyChart with the data.
   */
  private dataVersion = 0;
  private isFullScreen = false;
  private goal: GoalProgress | null = null;

  constructor({ app, doc }: { app: AppImpl; doc: DocumentOf<"daily_summary"> }) {
    super({ app });
    if (!doc) throw new Error("DailySummaryDetailPresenter: doc parameter is required");
    this.doc = doc;
    // newest() reads the document, so this has to come after the assignment of doc.
    this.dayStart = this.newest().startOf("day");
    this.relativeTime = app.getRelativeTime().session();
  }

  presentedData(): DailySummaryDetailProps {
    const { app, goal } = this;
    const newest = this.newest();
    const { timeRef, title, isToday } = getTimeRef(app, newest);
    const subtitle = this.relativeTime.getRelativeTimeSubscribeIfSooner(
      newest,
      isToday ? undefined : { showLastWeek: false, showTimeNextToDate: false },
    );
    // The page shows a goal footer only if there is a goal and this returns something for it.
    const goalFooter = getGoalFooter(app, goal, isToday);
    const metrics = getHourlyMetrics(app, this.hours, this.doc.data.dailySummary);
    // Without metrics the chart is left out even in full-screen mode, because find needs at least
    // one metric to return.
    const isCharted = this.isFullScreen && metrics.length > 0;
    return {
      ...getDayMetrics(app, this.entries(), goal, this.doc.options?.showActivityScore),
      timeRef,
      title,
      subtitle,
      goalAchieved: goal?.achieved ?? false,
      goalGraphicKey: goalGraphicKeyOf(goal),
      onMetricClicked: this.openChart,
      detailFooterInfo: goal && goalFooter && { ...goalFooter, onClick: () => this.openTrend(goal.type) },
      onBack: this.exit,
      fullScreenChart: isCharted ? { ...this.chart(metrics), title, subtitle } : null,
      detailGraphFooterInfo: isCharted ? this.trendFooter(this.find(metrics, "left")) : null,
      onCloseFullScreen: this.closeChart,
    };
  }

  protected override onBound() {
    const { app, queries, dayStart } = this;
    queries.followTime(this.relativeTime, this.present);
    // The formatted values may depend on the preferences, so the chart gets a new version as well.
    queries.followPreferences(app, () => {
      this.dataVersion++;
      this.present();
    });
    // Asks for the whole day in buckets of one hour, the same unit as the chart's timeUnitLength.
    const detailed = { types: HOURLY_TYPES, now: dayStart, periods: [DAY], bucketDuration: HOUR };
    queries.follow(app.getGoals().queryDetailedTracking(detailed), (hours) => {
      // Series without values are dropped here, so they are neither charted nor passed on when the
      // day's metrics are chosen.
      this.hours = hours.filter(({ values }) => values.length > 0);
      this.dataVersion++;
      this.present();
    });
    // A sync may bring new values while the page is open.
    queries.follow(app.getGoals().queryDailySummary(dayStart), (series) => {
      // An empty answer keeps the document the page was opened with, so the page does not lose its
      // values.
      if (!series.length) return;
      // The options are carried over; otherwise the fitness points would vanish with the first
      // update.
      this.doc = newDailySummaryDocument(series, this.doc.options);
      this.present();
    });
    queries.follow(queryDayGoals(app, this.doc.data.date), (goals) => {
      this.goal = activeGoalOf(goals);
      this.present();
    });
  }

  /**
   * With the chart open, the first press closes the chart and the next one leaves the page. It
   * returns true in both cases, so the press counts as handled.
   */
  onHardwareBack() {
    if (this.isFullScreen) this.closeChart();
    else this.exit();
    return true;
  }

  private newest() {
    return this.doc.data.date ?? dayjs(0);
  }

  private entries() {
    // Unlike the card, which passes an empty list, the page also passes the hours it has loaded.
    return this.app.getMetrics().availableDailySummaryMetrics(this.doc.data.dailySummary, this.hours, false);
  }

  /** If the user has not chosen: the first metric on the left, heart rate on the right. */
  private find(metrics: HourlyMetric[], side: Side): HourlyMetric {
    const ofType = (wanted?: string) => metrics.find(({ series }) => series.type === wanted);
    // For steps, heart rate and energy, the left side gets steps and the right side heart rate.
    // Without heart rate the right side gets the last metric, and with a single metric both sides
    // show the same one.
    const usual = side === "left" ? metrics[0] : (ofType("heartrate") ?? metrics[metrics.length - 1]);
    // If a chosen type is missing from the list, the usual metric stands in. The choice itself is
    // kept and applies again once the type is back.
    return ofType(this.chosen[side]) ?? usual;
  }

  /**
   * Needs a list that is not empty. Visuals, available metrics and both indices refer to the same
   * array, so their order must agree.
   */
  private chart(metrics: HourlyMetric[]): Omit<KinetraLargeDiscreteChartProps, "title" | "subtitle"> {
    const [primary, secondary] = [this.find(metrics, "left"), this.find(metrics, "right")];
    return {
      metric: newHourlyChart(this.app, metrics, this.dayStart, this.dataVersion),
      metricVisuals: metrics.map(({ daily: { chartType, colorType } }) => ({ chartType, colorType })),
      availableMetrics: metrics,
      primaryMetric: primary,
      secondaryMetric: secondary,
      primaryMetricIndex: metrics.indexOf(primary),
      secondaryMetricIndex: metrics.indexOf(secondary),
      timeUnitLength: HOUR,
      timeUnitsPerPage: 24,
      // An index outside the list gives undefined instead of an error.
      getNiceRange: (min, max, partitions, index) => metrics[index]?.metric.niceRange(min, max, partitions),
      // The index is a place in availableMetrics. The type is stored instead of it, so the choice
      // survives a change in the list's order.
      onMetricChanged: (index, side) => {
        this.chosen[side] = metrics[index].series.type;
        this.dataVersion++;
        this.present();
      },
    };
  }

  private trendFooter({ daily: { trackingType, footerTitleId } }: HourlyMetric): Footer | null {
    const strings = this.app.strings();
    // No footer if no insight exists for this type, since its link would lead nowhere.
    if (!getUi(this.app).getResolver().resolveInsightExistsForTrackingType(trackingType)) return null;
    return {
      title: footerTitleId ? strings[footerTitleId] : "",
      description: strings.daily_activity_fullscreen_footer_label,
      onClick: () => this.openTrend(trackingType),
    };
  }

  private openTrend(trackingType: TrackingType) {
    this.track("DailySummaryDetails", "EnterTrendDetails", trackingType);
    getUi(this.app).getResolver().resolveOpenDetailsPage(newTrackingInsightDocument(trackingType));
  }

  private showFullScreen(isFullScreen: boolean) {
    // Leaving the page by dragging is off while the chart covers it and on again when the chart
    // closes.
    getUi(this.app).setDragBackEnabled(!isFullScreen);
    this.isFullScreen = isFullScreen;
    this.present();
  }

  /**
   * The index counts the entries of the grid, which leaves out the activity score. With score,
   * steps and distance available, index 0 means steps, so the list is taken from presentedData and
   * not from entries().
   */
  private readonly openChart = (index: number) => {
    const { metrics } = this.presentedData();
    const trackingType = this.trackingTypeOf(metrics[index].type);
    const daily = trackingType && findByTotal(trackingType);
    // A metric without an hourly counterpart does nothing when tapped.
    if (!daily) return;
    this.track("DailySummaryDetails", "EnterFullScreenGraph", daily.trackingType);
    const charted = getHourlyMetrics(this.app, this.hours, this.doc.data.dailySummary);
    if (!charted.length) return;
    // If the tapped metric has no hours for this day, the chart opens with the first metric that
    // has some.
    const wanted = charted.find(({ series }) => series.type === daily.detailTrackingType) ?? charted[0];
    this.chosen.left = wanted.series.type;
    this.dataVersion++;
    this.showFullScreen(true);
  };

  /**
   * Goes back from the type shown in the grid to the tracking type in the document, by converting
   * each of the day's types until one matches. Undefined if none does.
   */
  private trackingTypeOf(summaryType: string) {
    const metrics = this.app.getMetrics();
    return this.doc.data.dailySummary.find(({ type }) => metrics.getSummaryMetricType(type) === summaryType)
      ?.type;
  }

  private readonly closeChart = () => this.showFullScreen(false);

  private readonly exit = () => getUi(this.app).exitScreen();
}
