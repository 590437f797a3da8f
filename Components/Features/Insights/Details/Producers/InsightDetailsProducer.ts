import type { CohortText } from "@features/Activities/Cohorts/CohortText";
import type { ChartSection } from "@features/Insights/ChartData/sections";
import type { ChartPeriod } from "@features/Insights/Rules/insightPeriods";
import { type AppImpl, type Dayjs, dayjs, type FeedDocument, type Insight } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { DiscreteChartLabel } from "@ui/Controls/Charts/Periods/DiscreteChartMetric";
import type { DetailsFactoryDescriptor } from "../descriptors";

export type ProducerParts = {
  descriptor: DetailsFactoryDescriptor;
  insight: Insight;
  app: AppImpl;
  onChange(): void;
};

type Shown = { data?: ChartSection[]; labels?: DiscreteChartLabel[]; documents?: FeedDocument[] };

/** Provides the chart's data and the list (the newest first) for the page of an insight. */
export abstract class InsightDetailsProducer {
  protected readonly app: AppImpl;
  protected readonly descriptor: DetailsFactoryDescriptor;
  /** The insight that the page was opened with. The chart keeps its kind of period. */
  protected readonly openingInsight: Insight;
  protected insight: Insight;
  protected readonly queries = new OpenQueries();
  private readonly onChange: () => void;
  private shown: Required<Shown> = { data: [], labels: [], documents: [] };
  private dataVersion = 0;

  constructor({ app, descriptor, insight, onChange }: ProducerParts) {
    this.app = app;
    this.descriptor = descriptor;
    this.openingInsight = insight;
    this.insight = insight;
    this.onChange = onChange;
  }

  abstract start(): void;

  stop() {
    this.queries.closeAll();
  }

  /** Makes the chart redraw the same data. */
  touch() {
    this.dataVersion++;
  }

  getDataProvider() {
    return { data: this.shown.data, dataVersion: this.dataVersion };
  }

  getLabelsProvider() {
    return this.shown.labels;
  }

  getDocuments() {
    return this.shown.documents;
  }

  getDocumentTime(document: FeedDocument): Dayjs | undefined {
    if (document.type === "sport_activity") return dayjs(document.data.start_datetime_user);
    if (document.type === "sport_measurement") return dayjs(document.data.datetime_user);
    if (document.type !== "sport_tracking_activity" || !("progressData" in document.data)) return;
    return document.data.detailedData?.time ?? document.data.progressData[0]?.values[0]?.time;
  }

  /** Compares the user's last week with that of similar people. */
  getCohortData(): CohortText | undefined {
    return undefined;
  }

  currentInsight() {
    return this.insight;
  }

  /** Called when the chart shows another period. Returns the insight for it. */
  periodChanged(_period: ChartPeriod, _start: Dayjs): Insight {
    return this.insight;
  }

  protected show(changes: Shown) {
    this.shown = { ...this.shown, ...changes };
    if (changes.data) this.dataVersion++;
    this.onChange();
  }
}
