import {
  createDiscreteChartDataForGoalTrackingInsight,
  createDiscreteChartLabelsForGoalTrackingInsight,
} from "@features/Insights/ChartData/trackingCharts";
import { getRealAge } from "@features/Insights/Rules/fitAge";
import {
  type DetailedTrackingOptions,
  dayjs,
  newExtendableCollectionQuery,
  newKinetraTrackingProgressDocument,
  type PeriodDescription,
  type TrackedValue,
  type TrackingSeries,
} from "@framework";
import { InsightDetailsProducer } from "./InsightDetailsProducer";

const WEEKS_A_PAGE = 4;
const FIRST_PAGE = { period: "week", offsetPeriod: "week", offsetCount: 3, count: WEEKS_A_PAGE } as const;
/** Fetches the next page when the chart is this near to the oldest value, in seconds. */
const NEAR = 60 * 86_400;

type Pages = ReturnType<
  typeof newExtendableCollectionQuery<
    TrackingSeries,
    TrackingSeries,
    TrackingSeries[],
    DetailedTrackingOptions
  >
>;

/** Joins all pages to one series. Values have the oldest first. */
function merge(pages: TrackingSeries[]): TrackingSeries[] {
  const last = pages.at(-1);
  if (!last) return [];
  const values = pages.flatMap((page) => page.values).sort((a, b) => a.time.valueOf() - b.time.valueOf());
  return [{ ...last, values }];
}

const withoutRepeats = (values: TrackedValue[]) =>
  values.filter(({ value }, index) => value !== values[index - 1]?.value);

const isSameValue = (one: TrackedValue, other: TrackedValue | undefined) =>
  other !== undefined && one.value === other.value && one.time.isSame(other.time);

/** For what is tracked of the body each day: sleep, resting heart rate, Fitness Age and others. */
export class GoalTrackingInsightDetailsProducer extends InsightDetailsProducer {
  private realAge?: number;
  private tracked: TrackingSeries[] = [];
  private pages: Pages | null = null;
  private page: PeriodDescription = FIRST_PAGE;
  private isAwaitingPage = false;
  private detailed: TrackedValue[] = [];

  start() {
    const { app, descriptor, queries } = this;
    const options = { types: descriptor.goalTypes, valueOffsets: [{ start: 0 }] };
    queries.follow(app.getGoals().queryTracking(options), (series) => {
      if (!series.length) return;
      this.tracked = series;
      this.takeTracking();
      // only the tracked days tell how far back there is anything to fetch
      this.requestMoreData();
    });
    if (descriptor.createValueMapper)
      queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
        if (!profileInfo.content) return;
        this.realAge = getRealAge(profileInfo.content);
        if (this.tracked.length) this.takeTracking();
      });
  }

  override stop() {
    super.stop();
    this.pages = null;
    this.page = FIRST_PAGE;
    this.isAwaitingPage = false;
  }

  /** Fetches the next page of single values if the list, or the chart at `time`, is near the end of the last one. */
  requestMoreData(time?: number) {
    if (!this.descriptor.useDetailedTrackingQuery || this.isAwaitingPage) return;
    const oldest = this.detailed[0]?.time.unix() ?? 0;
    if (time !== undefined && oldest && time > oldest + NEAR) return;
    if (this.pages && !this.isMoreTracked()) return;
    this.isAwaitingPage = true;
    this.askForPage();
  }

  private isBeforePages(value: TrackedValue | undefined) {
    const start = dayjs().subtract(this.page.offsetCount, "week").startOf("week");
    return value?.time.isBefore(start) ?? false;
  }

  /** Offline there are days without single values, so it is the days that tell whether there is more. */
  private isMoreTracked() {
    return this.isBeforePages(this.tracked[0]?.values[0]);
  }

  /**
   * True if the page had nothing new, so that the next one must be tried. Offline all pages are empty; then
   * only those before the newest day count.
   */
  private hasBroughtNothing(values: TrackedValue[]) {
    if (!values.length) return this.isBeforePages(this.tracked[0]?.values.at(-1));
    return values.length === this.detailed.length;
  }

  private askForPage() {
    const types = this.descriptor.goalTypes;
    if (this.pages) {
      this.page = { ...this.page, offsetCount: this.page.offsetCount + WEEKS_A_PAGE };
      this.pages.extend({ types, periods: [this.page] });
      return;
    }
    const goals = this.app.getGoals();
    this.pages = newExtendableCollectionQuery(
      (options: DetailedTrackingOptions) => goals.queryDetailedTracking(options),
      (series: TrackingSeries) => series,
      merge,
      { types, periods: [this.page] } as DetailedTrackingOptions,
    );
    this.queries.follow(this.pages, (series) => this.takeDetailed(series));
  }

  private takeTracking() {
    const { descriptor, realAge, app, insight } = this;
    const map = descriptor.createValueMapper?.(realAge);
    const series = this.tracked.map((one) => ({
      ...one,
      values: map ? one.values.map((value) => ({ ...value, value: map(value.value) })) : one.values,
    }));
    this.show({
      data: createDiscreteChartDataForGoalTrackingInsight(app, insight, series),
      labels: createDiscreteChartLabelsForGoalTrackingInsight(insight, series),
      ...(!descriptor.useDetailedTrackingQuery && { documents: this.dayDocuments(series) }),
    });
  }

  /** One line for each day. The second series, measured at the same time, is shown in the same line. */
  private dayDocuments([first, second]: TrackingSeries[]) {
    const { removeDuplicates } = this.descriptor;
    const newestFirst = (series: TrackingSeries) =>
      (removeDuplicates ? withoutRepeats(series.values) : series.values).toReversed();
    const others = second ? newestFirst(second) : [];
    let at = 0;
    return newestFirst(first).map((value) => {
      while (others[at]?.time.isAfter(value.time)) at++;
      const other = others[at];
      return newKinetraTrackingProgressDocument([
        { ...first, values: [value] },
        ...(second && other ? [{ ...second, values: [other] }] : []),
      ]);
    });
  }

  private takeDetailed([series]: TrackingSeries[]) {
    const single = series?.values ?? [];
    const hasBroughtNothing = this.hasBroughtNothing(single);
    this.isAwaitingPage = false;
    this.detailed = single;
    const values = this.detailed
      .toReversed()
      .filter((value, index, all) => !isSameValue(value, all[index - 1]));
    this.show({
      documents: values.map((value) =>
        newKinetraTrackingProgressDocument([{ ...series, values: [] }], value),
      ),
    });
    if (hasBroughtNothing) this.requestMoreData();
  }
}
