/*
 * Collects insights from a fixed list of generators and delivers them, filtered and sorted, to
 * registered observers. A generator reports a change through the callback it gets at start; that
 * clears its cached lists and delivers to the readers anew. Lists are made only when a reader or a
 * renewal needs them, and kept per generator, options and day. A generator's position in the list
 * ties together its cache, its silence before the first report and the mark on its insights, which
 * later leads a clone or renewal back to the right generator.
 */
import { splashScreen } from "#phone/splash";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { isEqual } from "../Basics/isEqual";
import { insightsComparator } from "../Feed/ordering";
import type { TrackingType } from "../Goals/trackingTypes";
import type { MetricType } from "../Metrics/Quantities/MetricType";
import { Log } from "../Native/Log";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import type { Period } from "../Periods/periods";
import { type CollectionSource, newCollectionQuery, type QueryOptions } from "../Queries/CollectionQuery";
import type { QueryObserver } from "../Queries/Query";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { newActivityInsightsGenerator } from "./Generators/ActivityInsights";
import { newGoalInsightsGenerator } from "./Generators/GoalInsights";
import { newGolfInsightsGenerator } from "./Generators/GolfInsights";
import { newKinetraActivityInsightsGenerator } from "./Generators/KinetraActivityInsights";
import { newMeasurementInsightsGenerator } from "./Generators/MeasurementInsights";
import { newTrackingInsightsGenerator } from "./Generators/TrackingInsights";
import { getInsightComparisonForUsage, type Insight } from "./Insight";
import type {
  GeneratorOptions,
  InsightGenerator,
  InsightOptions,
  TrackingInsightOptions,
} from "./InsightGenerator";
import { isSound } from "./isSound";

type Pattern = { insightOptions?: InsightOptions };
/**
 * Observer, pattern and options together identify a registration, so one observer may follow
 * several queries.
 */
type Reader = { observer: QueryObserver<Insight[]>; pattern: Pattern; options: QueryOptions };
/**
 * The time is kept beside the options because a list is valid only on the day it was made for.
 */
type CachedList = { options: GeneratorOptions; time: Dayjs; values: Insight[] };

/** When one insight is asked for, the first generator that has it answers. */
const GENERATORS = [
  newActivityInsightsGenerator,
  newGoalInsightsGenerator,
  newMeasurementInsightsGenerator,
  newKinetraActivityInsightsGenerator,
  newGolfInsightsGenerator,
  newTrackingInsightsGenerator,
];

const log = (text: string, error: unknown) => {
  if (Log.P) Log.p("Insights", `${text}: ${Log.inspect(error)}`);
};

/** Short statements about the user's data. Generators make them, and only when their data have changed. */
export class Insights extends BaseComponent implements CollectionSource<Insight, Pattern> {
  readonly getInsightComparisonForUsage = getInsightComparisonForUsage;

  private readonly generators: InsightGenerator[];
  private readonly cache: CachedList[][];
  /**
   * Generators that have not yet reported. While one is in here, a list might lack its insights,
   * so some readers have to wait.
   */
  private readonly silent: Set<number>;
  private readers: Reader[] = [];

  constructor(parts: ComponentParts) {
    super(parts);
    this.generators = GENERATORS.map((newGenerator) => newGenerator({ app: parts.app }));
    this.cache = this.generators.map(() => []);
    this.silent = new Set(this.generators.keys());
  }

  override start() {
    // Each generator starts independently: one that waits for the splash screen does not hold up
    // the others, which start before this method returns.
    this.generators.forEach(async (generator, index) => {
      if (generator.asksForSports) await splashScreen.gone();
      try {
        generator.start(() => this.takeChange(index));
      } catch (error) {
        log(`Generator ${index} cannot start`, error);
        // Counts as having reported. Otherwise it would stay silent for good and block the readers
        // that wait for it.
        this.takeChange(index);
      }
    });
  }

  queryInsights(insightOptions: InsightOptions) {
    return newCollectionQuery<Insight, Pattern>(this, { insightOptions }, {});
  }

  addQueryObserver(observer: QueryObserver<Insight[]>, pattern: Pattern, options: QueryOptions) {
    const reader = { observer, pattern, options };
    // Registering the same query twice has no effect, so a single removal is enough to end it.
    if (this.readers.some((one) => isSame(one, reader))) return;
    this.readers.push(reader);
    // The first delivery comes after the caller has finished, never from within this call. The
    // reader may have been removed by then, hence the check.
    setTimeout(() => {
      if (this.readers.includes(reader)) this.deliver(reader);
    });
  }

  removeQueryObserver(observer: QueryObserver<Insight[]>, pattern: Pattern, options: QueryOptions) {
    const reader = { observer, pattern, options };
    const others = this.readers.filter((one) => !isSame(one, reader));
    // Nothing was filtered out, so the removal does not match any registration.
    if (others.length === this.readers.length)
      throw new Error(`Removing unregistered observer ${JSON.stringify(observer)}`);
    this.readers = others;
  }

  notify() {
    // Observers may add or remove readers while being called. The copy keeps the loop stable, and
    // the check skips those removed meanwhile.
    for (const reader of [...this.readers]) if (this.readers.includes(reader)) this.deliver(reader);
  }

  /** The same insight for another period, if its detail page lets the user turn to other periods. */
  cloneWithPeriod(
    insight: Insight,
    periodStart: Dayjs,
    periodName: Period,
    activities: ActivityRecord[],
    options: GeneratorOptions = {},
  ): Insight | null {
    // An insight without a mark gets -1, where there is no generator, so the result is null.
    const index = insight._generatorIndex ?? -1;
    const clone = this.generators[index]?.cloneWithPeriod?.(
      insight,
      periodStart,
      periodName,
      activities,
      options,
    );
    return clone ? { ...clone, _generatorIndex: index } : null;
  }

  /** What is told of the same today. An insight about a chosen period stays as it is. */
  renewed(insight: Insight): Insight {
    const index = insight._generatorIndex ?? -1;
    const generator = this.generators[index];
    // Generators that can clone make insights about chosen periods, so theirs are returned
    // untouched.
    if (!generator || generator.cloneWithPeriod) return insight;
    // Thresholds are ignored so that an insight already on show is still found when today's value
    // would be too slight to tell.
    const told = this.insightsOf(index, { activityTypes: [], ignoreThresholds: true });
    return told.find((one) => kindOf(one) === kindOf(insight)) ?? insight;
  }

  querySummaryDataForInsight(insight: Insight, now?: Dayjs) {
    return this.firstAnswer((generator) => generator.querySummaryDataForInsight?.(insight, now));
  }

  getInsightForTrackingType(
    trackingType: TrackingType,
    options: TrackingInsightOptions = {},
  ): Insight | null {
    // An unsound insight counts as no answer, so the next generator still gets its turn.
    return this.firstAnswer((generator, _generatorIndex) => {
      const insight = generator.getInsightForTrackingType?.(trackingType, options);
      return insight && isSound(insight) ? { ...insight, _generatorIndex } : null;
    });
  }

  getInsightForMetricType(metricType: MetricType, options: TrackingInsightOptions = {}): Insight | null {
    const metric = this.getApp().getMetrics().getMetricForType(metricType);
    // The metric's own order of tracking types decides which insight wins. An unknown metric gives
    // null.
    for (const trackingType of metric?.getRelatedTrackingTypes() ?? []) {
      const insight = this.getInsightForTrackingType(trackingType, options);
      if (insight) return insight;
    }
    return null;
  }

  private takeChange(index: number) {
    this.silent.delete(index);
    // Must be emptied before notifying, or readers would receive the lists made from the old data.
    this.cache[index] = [];
    this.notify();
  }

  private isComplete({ activityTypes }: GeneratorOptions) {
    // Readers that name no sports need not wait for the generators that ask for them; readers that
    // do name sports wait for all. Once nobody is silent, this holds for everyone.
    return [...this.silent].every((index) => this.generators[index].asksForSports && !activityTypes);
  }

  private firstAnswer<T>(ask: (generator: InsightGenerator, index: number) => T | null | undefined) {
    for (const [index, generator] of this.generators.entries()) {
      const answer = ask(generator, index);
      if (answer) return answer;
    }
    return null;
  }

  private deliver({ observer, pattern: { insightOptions } }: Reader) {
    // A reader that is skipped here is not forgotten: the next report of a generator tries again.
    if (!insightOptions || !this.isComplete(insightOptions)) return;
    // The exclusions are split off and applied afterwards, so readers that differ only in these
    // share the same cached lists.
    const { insightTypesToExclude = [], insightDisplayTypesToExclude = [], ...options } = insightOptions;
    const excluded = [...insightTypesToExclude, ...insightDisplayTypesToExclude];
    // A generator is not even asked if all the kinds it declares are excluded. One that declares
    // none is always asked.
    const insights = this.generators
      .flatMap(({ kinds }, index) =>
        kinds?.every((kind) => excluded.includes(kind)) ? [] : this.insightsOf(index, options),
      )
      .filter(({ type }) => !insightTypesToExclude.includes(type))
      .filter(({ displayType }) => !insightDisplayTypesToExclude.includes(displayType));
    // Sorting in place is harmless, as the flattening and filtering above made a new array and the
    // cached lists keep their order.
    observer.changed(insights.sort(insightsComparator));
  }

  private insightsOf(index: number, given: GeneratorOptions): Insight[] {
    // For a generator that does not ask for sports, an empty list and no list mean the same. Both
    // become undefined, so they share one cache entry.
    const isSame = !given.activityTypes?.length && !this.generators[index].asksForSports;
    const options = isSame ? { ...given, activityTypes: undefined } : given;
    const time = options.nowTime ?? dayjs();
    // Insights about the last seven days, say, must be made anew each day.
    const ofThisDay = this.cache[index].filter((one) => one.time.isSame(time, "day"));
    const cached = ofThisDay.find((one) => isEqual(one.options, options));
    if (cached) return cached.values;
    const values = this.generate(index, options, time);
    // Entries of other days are dropped at this point, which keeps the cache from growing day
    // after day.
    this.cache[index] = [...ofThisDay, { options, time, values }];
    return values;
  }

  private generate(index: number, options: GeneratorOptions, time: Dayjs) {
    try {
      return this.generators[index]
        .generateInsights(options, time)
        .filter(isSound)
        .map((insight) => ({ ...insight, _generatorIndex: index }));
    } catch (error) {
      // One failing generator costs only its own insights. The empty list is cached like any
      // other, so it is not tried again with these options until its data change or another day
      // begins.
      log(`Generator ${index} fails`, error);
      return [];
    }
  }
}

const isSame = (one: Reader, other: Reader) =>
  one.observer === other.observer &&
  isEqual(one.pattern, other.pattern) &&
  isEqual(one.options, other.options);

/**
 * Tells insights apart by what they are about, not by their values, so that today's version can be
 * matched with an older one.
 */
const kindOf = ({ type, activityType, activitySubType, displayType }: Insight) =>
  [type, activityType, activitySubType, displayType].join();

export const newInsights = ({ app }: Pick<ComponentParts, "app">) =>
  new Insights({ app, identifier: "insights" });
