/*
 * Supplies the detail page of an insight with its data and carries out what the user does there. A
 * producer, chosen through the insight's descriptor, delivers the chart data and the documents;
 * when it reports a change, its current insight is taken over and the page is presented again.
 * Summary rows, profile and preferences arrive through queries that open one turn after binding
 * and reopen when a new day begins. The opening insight is kept beside the current one: title,
 * chart type and period unit come from the former, the figures from the latter.
 */
import { findText } from "@features/Common/findText";
import {
  type AppImpl,
  dayjs,
  type FeedDocument,
  type Insight,
  type InsightSummaryRow,
  LinkProvider,
  type MetricType,
  newDailySummaryDocument,
  nextTurn,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import { getMetricForInsight } from "../Rules/chartMetric";
import {
  getDetailChartTypeForInsight,
  getDiscreteChartTypeForInsightVisualisationType,
} from "../Rules/chartTypes";
import { getRealAge } from "../Rules/fitAge";
import {
  getChartPeriod,
  getInsightPeriodStarts,
  getPeriodLengthForInsight,
  type PeriodStarts,
} from "../Rules/insightPeriods";
import { getHeadlineStringForInsight } from "../Texts/insightTexts";
import { getPeriod } from "../Texts/periodLabels";
import { getDiscreteChartValueString, getMetricPrimaryValuesForInsight } from "../Texts/valueTexts";
import { chartRange, withPoints } from "./chartRange";
import { type DetailsFactoryDescriptor, descriptorOf } from "./descriptors";
import type { Chart, InsightDetailProps } from "./InsightDetailProps";
import { GoalTrackingInsightDetailsProducer } from "./Producers/GoalTrackingInsightDetailsProducer";
import type { InsightDetailsProducer } from "./Producers/InsightDetailsProducer";
import { idOf, type SummaryCell, summaryGroups } from "./summaryCells";
import { webProgressOf } from "./webProgress";

const DAY = 86_400;

/** Only where the metric of the list's lines differs from the insight's own. */
const LINE_METRICS: Partial<Record<Insight["type"], MetricType>> = {
  number: "duration",
  sleep: "duration",
};

/** The page of an insight: a chart, figures for each period, and the list of what they are made of. */
export class InsightDetailPresenter extends BasePresenter<InsightDetailProps> {
  static override readonly missingApp = "InsightDetailPresenter: app parameter is required";
  private readonly openingInsight: Insight;
  private readonly descriptor: DetailsFactoryDescriptor;
  private readonly producer: InsightDetailsProducer;
  /** The query for the day that the user has pressed. */
  private readonly chosenDay = new OpenQueries();
  private readonly timeUnitsPerPage: number;
  private insight: Insight;
  private periods: PeriodStarts;
  private rows: InsightSummaryRow[] = [];
  /**
   * An id and not a row, because each query result replaces the rows. chart() looks the row up
   * again, and an id without a match counts as no selection.
   */
  private selected: SummaryCell["id"] | undefined;
  /**
   * Stays undefined until a profile with content arrives, so value mappers have to cope with a
   * missing age.
   */
  private realAge?: number;
  /**
   * Becomes true once the producer has had at least one section. From then on the chart itself
   * reports where it is.
   */
  private hasOpened = false;

  constructor({ app, insight }: { app: AppImpl; insight: Insight }) {
    super({ app });
    if (!insight) throw new Error("InsightDetailPresenter: insight parameter is required");
    this.openingInsight = insight;
    this.insight = insight;
    this.descriptor = descriptorOf(insight);
    this.producer = new this.descriptor.producer({
      app,
      insight,
      descriptor: this.descriptor,
      // Reads this.producer, which is assigned only when the producer's constructor has returned.
      // A producer must therefore not call this while it is being built.
      onChange: () => {
        this.insight = this.producer.currentInsight();
        this.openOnNewest();
        this.present();
      },
    });
    this.periods = getInsightPeriodStarts(insight);
    // One unit wider than the period: a length of 7 gives a page of 8.
    this.timeUnitsPerPage = getPeriodLengthForInsight(insight, "detail") + 1;
  }

  presentedData(): InsightDetailProps {
    const { app, descriptor, producer, periods } = this;
    const strings = app.strings();
    // The mapped copy is used for display and not stored in this.insight; otherwise the next
    // presentation would map values that are already mapped.
    const insight = this.mapped(app.getInsights().renewed(this.insight));
    const unit = getChartPeriod(this.openingInsight);
    // Without a known period start, both labels are empty strings.
    const period = (previous: boolean) =>
      periods.currentPeriodStart ? getPeriod(app, periods.currentPeriodStart, unit, previous) : "";
    return {
      title: this.title(),
      currentPeriod: period(false),
      previousPeriod: period(true),
      chart: this.chart(insight),
      values: getMetricPrimaryValuesForInsight(app, insight).map(
        ({ name, context, changeType, value, unit: one }) => ({
          value,
          unit: one,
          trend: changeType,
          label: insight.type === "body-composition" ? name : context,
        }),
      ),
      h1: getHeadlineStringForInsight(app, insight, {}),
      ...summaryGroups(app, this.mappedRows()),
      monthySummarySectionLabel: strings.insight_detail_page__metric_section_title_monthly,
      yearlySummarySectionLabel: strings.insight_detail_page__metric_section_title_yearly,
      onSelectSummaryMetric: this.selectSummary,
      cohortData: producer.getCohortData(),
      documents: producer.getDocuments(),
      showActivitiesList: descriptor.showActivitiesList,
      summaryTabName: strings.insight_detail_page__summary_label.toUpperCase(),
      activityTabName: strings.insight_detail_page__activity_label.toUpperCase(),
      createLineViewForDocument: this.newLine,
      findDocumentIndexForTime: this.findDocumentIndexForTime,
      onSelectLine: this.selectLine,
      onEndOfDataReached: this.requestMoreData,
      onPeriodChanged: this.changePeriod,
      moreOnlineTitle: strings.insight_detail_page__more_online_title,
      moreOnlineDescription: strings.insight_detail_page__more_online_description,
      onMoreOnlinePressed: this.openMoreOnline,
      logWeightButtonEnabled: descriptor.showLogWeightButton ?? false,
      logWeightText: strings.insight_log_weight_button_short,
      onPressLogWeight: this.logWeight,
      showHelpOption: descriptor.showHelpOption ?? false,
      onPressHelp: this.openHelp,
      onBack: this.exit,
    };
  }

  protected override onBound() {
    // The view is remembered because follow() runs a turn later. If another view, or none, is
    // bound by then, the comparison fails and no query is opened.
    const { view } = this;
    getUi(this.app).setDragBackEnabled(false);
    void nextTurn().then(() => this.view === view && this.follow());
  }

  protected override onReleased() {
    // The producer and chosenDay are not part of queries, so they are ended here separately.
    this.producer.stop();
    this.chosenDay.closeAll();
  }

  /** Goes through thousands of activities, so the screen is drawn first. */
  private follow() {
    const { app, queries } = this;
    queries.follow(app.getInsights().querySummaryDataForInsight(this.insight), (rows) => {
      this.rows = rows;
      this.present();
    });
    // The profile is needed only to work out the real age for the mapper; other insights do
    // without this query.
    if (this.descriptor.createValueMapper)
      queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
        // A profile without content leaves the age found earlier in place.
        if (!profileInfo.content) return;
        this.realAge = getRealAge(profileInfo.content);
        this.present();
      });
    queries.followPreferences(app, () => {
      this.producer.touch();
      this.present();
    });
    queries.followDay(this.beginDay);
    this.producer.start();
  }

  /** Everything on the page refers to today. */
  private readonly beginDay = () => {
    // What follow() opened is closed before it runs again, or each new day would add a second set
    // of queries. That includes the day query which led here.
    this.queries.closeAll();
    this.producer.stop();
    this.follow();
  };

  /**
   * Returns the same object if there is no mapper. Otherwise it copies the insight and its infos
   * and converts newValue, so the source keeps its raw numbers.
   */
  private mapped(insight: Insight): Insight {
    const map = this.descriptor.createValueMapper?.(this.realAge);
    if (!map) return insight;
    return {
      ...insight,
      infos: (insight.infos ?? []).map((info) => ({ ...info, newValue: map(info.newValue) })),
    };
  }

  private mappedRows() {
    const map = this.descriptor.createValueMapper?.(this.realAge);
    return map ? this.rows.map((row) => ({ ...row, value: map(row.value) })) : this.rows;
  }

  private title() {
    const { activityType, type } = this.openingInsight;
    // A text for the activity type and insight type together wins over the general one. For type
    // "steps" the fallback key is "label_start-stop_steps".
    return (
      findText(this.app, `label_${activityType}_${type}`) ?? findText(this.app, `label_start-stop_${type}`)
    );
  }

  private chart(insight: Insight): Chart {
    const { app, openingInsight, descriptor, producer, periods } = this;
    // Read once, so that the sections given to the chart, its range and the lookup in
    // getDataPointState stay the same ones.
    const provided = producer.getDataProvider();
    const metric = getMetricForInsight(openingInsight, {
      dataProvider: () => provided,
      labelsProvider: () => producer.getLabelsProvider(),
      ...chartRange(openingInsight, provided.data, periods, this.timeUnitsPerPage),
      yValueFormatter: (value) => getDiscreteChartValueString(app, insight, value),
    });
    const chartType = getDiscreteChartTypeForInsightVisualisationType(
      getDetailChartTypeForInsight(openingInsight),
    );
    const selected = this.rows.find((row) => idOf(row) === this.selected);
    // Without a selection both are undefined; the code below tests selected before it uses them.
    const [from, to] = selected
      ? [selected.startDate, selected.endDate].map((date) => dayjs(date).unix())
      : [];
    return {
      metric: metric as Chart["metric"],
      metricVisuals: [
        { chartType, colorType: descriptor.primaryColorType },
        { chartType, colorType: "secondary" },
      ],
      timeUnitsPerPage: this.timeUnitsPerPage,
      timeUnitLength: DAY,
      centerOnX: selected ? (from + to) / 2 : undefined,
      getNiceRange: (min, max, partitions) => this.axisMetric(insight)?.niceRange(min, max, partitions),
      getDataPointState(section, plot, point) {
        const x = provided.data[section]?.dataPoints[plot]?.[point]?.x ?? 0;
        // Without a selection this holds for every point. Otherwise the start counts and the end
        // does not: from 100 to 200, a point at 100 is inside and one at 200 is outside, so
        // neighbouring rows do not share a point.
        return !selected || (x >= from && x < to);
      },
    };
  }

  private axisMetric(insight: Insight) {
    const [first] = getMetricPrimaryValuesForInsight(this.app, insight);
    // An insight of type "number" gets the scale of a duration, in line with LINE_METRICS.
    const type = insight.type === "number" ? "duration" : first?.type;
    return this.app.getMetrics().getMetricForType(type || undefined);
  }

  /** For sleep, a day begins on the evening before. */
  private hoursBeforeDay() {
    const metric = this.app.getMetrics().getMetricForType(this.insight.metricType);
    return metric?.getOffsetInHoursForStartOfDay() ?? 0;
  }

  /** The chart reports each period that it moves to, but not the one on which it opens. */
  private openOnNewest() {
    const { data } = this.producer.getDataProvider();
    // Until the first data has come, or while there is just one section, the page goes to the last
    // section with points. If none has points, the index is -1, moveTo finds no section and
    // nothing changes.
    if (data.length === 1 || !this.hasOpened) this.moveTo(data.findLastIndex(withPoints));
    this.hasOpened ||= data.length > 0;
  }

  private moveTo(section: number) {
    const start = this.producer.getDataProvider().data[section]?.start;
    // A move to the current period ends here, so the producer is not asked for it again.
    if (start === undefined || this.periods.currentPeriodStart?.unix() === start) return;
    const currentPeriodStart = dayjs.unix(start);
    const unit = getChartPeriod(this.openingInsight);
    // Set before periodChanged is called: should the producer report a change during that call, a
    // move to the same section stops at the check above. With months, a start on 1 March puts the
    // previous one on 1 February.
    this.periods = { currentPeriodStart, previousPeriodStart: currentPeriodStart.subtract(1, unit) };
    this.insight = this.producer.periodChanged(unit, currentPeriodStart);
  }

  private readonly selectSummary = (cell: SummaryCell | null) => {
    // A null cell clears the selection.
    this.selected = cell?.id;
    this.producer.touch();
    this.present();
  };

  private readonly changePeriod = (section: number) => {
    this.moveTo(section);
    this.present();
  };

  /** Index of the last document of that day. The list has the newest first, hence the binary search. */
  private readonly findDocumentIndexForTime = (x: number | undefined) => {
    if (x === undefined) return;
    // With an offset of 6 hours, the day ends at 17:59:59.999, and anything later belongs to the
    // next day.
    const end = dayjs.unix(x).endOf("day").subtract(this.hoursBeforeDay(), "hour").valueOf();
    const documents = this.producer.getDocuments();
    let [low, high] = [0, documents.length];
    // Documents before low are at or after the end, those from high onwards are earlier. With one
    // document for each of the days 5, 4, 3, 2, 1 and x on day 3, the search stops at index 2. A
    // document without a time counts as the oldest.
    while (low < high) {
      const middle = (low + high) >> 1;
      const time = this.producer.getDocumentTime(documents[middle])?.valueOf() ?? 0;
      if (time >= end) low = middle + 1;
      else high = middle;
    }
    // Equals the length of the list if no document is early enough. The view takes that as a sign
    // that older ones have still to be loaded.
    return low;
  };

  private readonly newLine = (document: FeedDocument, highlighted: boolean) => {
    const { type, metricType } = this.openingInsight;
    // The fixed options come after the document's own and override them. They go into a copy, so
    // the document in the list stays unchanged.
    const options = {
      ...document.options,
      showArrow: true,
      showTrace: false,
      showDuration: false,
      theme: "dark" as const,
      highlighted,
      showGirMetric: type === "golf_gir",
    };
    return getUi(this.app)
      .getResolver()
      .resolveActivitiesLine({ ...document, options } as FeedDocument, {
        metricTypes: [LINE_METRICS[type] ?? metricType],
      });
  };

  private readonly selectLine = (document: FeedDocument) => {
    const resolver = getUi(this.app).getResolver();
    if (document.type === "sport_activity") {
      this.track("TrendDetails", "Enter", "Activity");
      resolver.resolveOpenDetailsPage(document);
      return;
    }
    // Adds back the hours that findDocumentIndexForTime takes off: with an offset of 6, a document
    // from 22:00 leads to 04:00 and so to the next day's summary.
    const time = this.producer.getDocumentTime(document)?.add(this.hoursBeforeDay(), "hour");
    if (!time) return;
    const { app, chosenDay } = this;
    // A second press replaces the query of the first, so a late answer to the earlier press opens
    // no page.
    chosenDay.closeAll();
    // A time in the future is replaced by the present. The first answer closes the query, because
    // later updates of the same day would open the page again; an empty answer opens nothing.
    chosenDay.follow(app.getGoals().queryDailySummary(time.isAfter(dayjs()) ? dayjs() : time), (series) => {
      chosenDay.closeAll();
      if (!series.length) return;
      this.track("TrendDetails", "Enter", "DailySummary");
      resolver.resolveOpenDetailsPage(newDailySummaryDocument(series, { showActivityScore: false }));
    });
  };

  private readonly requestMoreData = (time?: number) => {
    // Other producers have no request for more data here, so the end of their list has no effect.
    if (this.producer instanceof GoalTrackingInsightDetailsProducer) this.producer.requestMoreData(time);
  };

  private readonly openMoreOnline = async () => {
    const { app, insight, descriptor } = this;
    const { activity, period } = webProgressOf(insight);
    this.track("TrendDetails", "GoToWebsite", "Summary");
    const address = await app
      .getWebConnector()
      .getWebsiteProgressURL(activity, descriptor.webProgressMetric, period);
    // An address that is missing or empty leads to the connection error below.
    if (address) return LinkProvider.openURL(address);
    tellFailure(app, "internet_connection_error");
  };

  private readonly logWeight = () => {
    this.track("TrendDetails", "Enter", "LogWeight");
    getUi(this.app).startScreen("KinetraLogWeightView");
  };

  private readonly openHelp = () => {
    if (this.insight.type === "body-composition") {
      this.track("TrendDetails", "Enter", "BodyCompositionTutorial");
      getUi(this.app).startScreen("BodyCompositionTutorialView", { shouldPopToBookmark: false });
      return;
    }
    this.track("TrendDetails", "GoToWebsite", "VantaroHelp");
    LinkProvider.openURL(LinkProvider.getVantaroHelpUrl(this.app.getLocalizer().getLocales()));
  };

  private readonly exit = () => getUi(this.app).exitScreen();
}
