/*
 * Builds insights about the body and the day by applying the rules in `trackingInsightSpecs` to
 * tracked values. Two observers feed the shared state, one the goals and one the values, and they
 * may answer in either order. For each spec, `newInsight` collects the statements that `newInfo`
 * can make, and gives nothing if the leading one is missing. Rows for the detail page come from a
 * query of their own and don't touch that state. Order needs care: the stored lists have the
 * newest first, while the splits inside an insight have the oldest first.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { isEqual } from "@framework/Basics/isEqual";
import { sum } from "@framework/Basics/sum";
import type { TrackingSeries } from "@framework/Goals/trackingSeries";
import { getMetricTypeForTrackingType, type TrackingType } from "@framework/Goals/trackingTypes";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import { newCombinedCollectionQuery } from "@framework/Queries/CombinedQuery";
import type { Query } from "@framework/Queries/Query";
import type { Insight, InsightInfo, InsightValue, ValueSplit, ValueSplitRule } from "../Insight";
import type {
  GeneratorOptions,
  InsightGenerator,
  InsightSummaryRow,
  TrackingInsightOptions,
} from "../InsightGenerator";
import { changeOf } from "../Splits/changeOf";
import { changeOfTotal } from "../Splits/changeOfTotal";
import { summaryRows } from "../Splits/createInsightSummary";
import { epochOf } from "../Splits/epochOf";
import { getValuesInSplit } from "../Splits/getItemsInSplit";
import { type TrackedInfoSpec, type TrackingInsightSpec, trackingInsightSpecs } from "./trackingInsightSpecs";

/** Insights look back two whole months and this one. */
const MOST_DAYS = 100;

/** The newest first. */
type ValuesByType = Map<string, InsightValue[]>;

/**
 * Several statements of one spec often read the same type, as the primary and secondary ones for
 * steps do, so duplicates are dropped before querying.
 */
const trackingTypesOf = ({ infos }: TrackingInsightSpec) => [
  ...new Set(infos.map(({ trackingType }) => trackingType)),
];

/**
 * The mapping makes a new array, so reversing it leaves the series from the query as it was.
 */
const byType = (series: TrackingSeries[]): ValuesByType =>
  new Map(series.map(({ type, unit, values }) => [type, values.map((one) => ({ ...one, unit })).reverse()]));

const amounts = ({ values }: ValueSplit) => values.map(({ value }) => value);

/** `items` have the newest first. */
function aggregate({ valueType }: Pick<ValueSplitRule, "valueType">, items: InsightValue[], goal?: number) {
  const values = items.map(({ value }) => value);
  // This comes before the check for emptiness because a goal needs no measurements; without a goal
  // the answer is undefined.
  if (valueType === "goal") return goal;
  if (!values.length) return undefined;
  if (valueType === "sum") return sum(values);
  // What is neither a sum nor an average gives the newest item. For 8, 6 and 7 the sum is 21, the
  // average 7, and "first" and "last" both give 8; they differ only in the offset of their rules.
  return valueType === "average" ? sum(values) / values.length : values[0];
}

/** How much the user moves and sleeps, and how the body does, from what the devices measure each day. */
export class TrackingInsights implements InsightGenerator {
  private values: ValuesByType = new Map();
  private goals = new Map<string, number>();

  constructor(private readonly app: AppImpl) {}

  start(notify: () => void) {
    this.app
      .getGoals()
      .queryGoals({ sourceTypes: ["body"] })
      .observe({
        changed: (progress) => {
          // A later entry in a `Map` replaces an earlier one of the same key, so after reversing,
          // the goal listed first wins when a type has several.
          const goals = new Map(progress.reverse().map(({ type, target }) => [type, target]));
          if (isEqual([...goals], [...this.goals])) return;
          this.goals = goals;
          // Before the values have arrived there is nothing to update, and their own observer
          // notifies later with the goals already in place.
          if (this.values.size) notify();
        },
      });
    this.query(trackingInsightSpecs, MOST_DAYS).observe({
      changed: (series) => {
        this.values = byType(series);
        notify();
      },
    });
  }

  /** These insights belong to no sport, so a filter by sport leaves them out. */
  generateInsights(options: GeneratorOptions, now: Dayjs): Insight[] {
    const { activityTypes = [], activityInsightsOnly, ignoreThresholds } = options;
    if (activityTypes.length || activityInsightsOnly) return [];
    return trackingInsightSpecs.flatMap((spec) => {
      const insight = this.newInsight(spec, now);
      return insight && (ignoreThresholds || hasText(spec, insight, now)) ? [insight] : [];
    });
  }

  /** A caller that asks for one type gets its page even if there is little to compare. */
  getInsightForTrackingType(trackingType: TrackingType, { now = dayjs() }: TrackingInsightOptions) {
    // A type that is only a later statement of a spec finds it too: the muscle percentage leads to
    // the body composition. For a type in no spec the result is undefined.
    const spec = trackingInsightSpecs.find((one) => trackingTypesOf(one).includes(trackingType));
    return spec && this.newInsight(spec, now);
  }

  querySummaryDataForInsight(insight: Insight, now?: Dayjs): Query<InsightSummaryRow[]> | null {
    const spec = trackingInsightSpecs.find(({ type }) => type === insight.type);
    if (!spec || insight.activityType !== "none") return null;
    return newCombinedCollectionQuery([this.query([spec])], ([series]) => {
      const values = byType(series);
      // Read inside the callback, so that without `now` a later answer uses the time at which it
      // arrives rather than that of the call.
      const time = dayjs(now);
      return trackingTypesOf(spec).flatMap((trackingType) =>
        summaryRows(
          spec.summary,
          getMetricTypeForTrackingType(trackingType)!,
          time,
          ({ valueType, splitType }, options) => {
            const split = { type: "values", valueType, splitType, options } as const;
            return aggregate(split, getValuesInSplit(split, values.get(trackingType) ?? [], time));
          },
        ),
      );
    });
  }

  private query(specs: TrackingInsightSpec[], count?: number) {
    return this.app
      .getGoals()
      .queryTracking({ types: specs.flatMap(trackingTypesOf), valueOffsets: [{ start: 0, count }] });
  }

  private newInsight(spec: TrackingInsightSpec, now: Dayjs): Insight | null {
    const infos = spec.infos.flatMap((one) => this.newInfo(one, spec, now) ?? []);
    const [first] = infos;
    // If the primary statement could not be made, a secondary one has moved to the front, and it
    // cannot stand alone. Body composition has two primary ones, so either will do.
    if (first?.usageHint !== "primary") return null;
    const metricType = getMetricTypeForTrackingType(spec.infos[0].trackingType)!;
    const { previousSplit, creationTime } = first;
    return {
      type: spec.type,
      metricType,
      activityType: "none",
      // with two measurements or more there is a chart to draw
      displayType: spec.type === "body-composition" && previousSplit ? "discrete" : spec.displayType,
      unit: this.app.getMetrics().getMetricForType(metricType)?.getBaseUnit() ?? "",
      creationTime,
      infos,
    };
  }

  private newInfo(info: TrackedInfoSpec, spec: TrackingInsightSpec, now: Dayjs): InsightInfo | null {
    const { trackingType, usageHint, type } = info;
    const metric = this.app.getMetrics().getMetricForType(getMetricTypeForTrackingType(trackingType)!);
    const known = this.values.get(trackingType) ?? [];
    const goal = this.goals.get(trackingType);
    // `getValuesInSplit` works on lists with the newest first, whereas a `ValueSplit` holds the
    // oldest first. That is why the values are turned here and turned back for `aggregate`.
    const choose = (rule: ValueSplitRule): ValueSplit => ({
      ...rule,
      values: getValuesInSplit(rule, known, now).toReversed(),
    });

    const currentSplit = choose(info.current);
    const newValue = aggregate(info.current, currentSplit.values.toReversed());
    const newest = currentSplit.values.at(-1);
    if (!metric || newValue === undefined || !newest) return null;
    // Rules are tried in order. For the fat percentage the user's goal comes first; with no goal
    // set, the rule after it is used if it found a value before the newest.
    const earlier = (info.previous ?? []).map(choose).find(({ valueType, values }) => {
      return valueType === "goal" ? goal !== undefined : values.length > 0;
    });
    // An earlier figure of 0 becomes null, just like a missing one.
    const oldValue = (earlier && aggregate(earlier, earlier.values.toReversed(), goal)) || null;
    const { fewest, margin } = spec;
    // Totals pass the daily amounts, so that tracked days can be counted against `fewest`; other
    // specs compare the two finished figures.
    const change =
      fewest && earlier
        ? changeOfTotal(metric, amounts(currentSplit), amounts(earlier), { margin, fewest })
        : changeOf(metric, newValue, oldValue, margin);
    // A night like the others has a text without a comparison.
    const isAlone = change === "no-comparison" || (spec.isOfToday && change === "same");
    // When a statement stands alone, the old value and the earlier split are cleared together.
    // `hasText` relies on the cleared value to hold back totals that lack a comparison.
    return {
      type,
      usageHint,
      displayType: spec.displayType,
      newValue,
      oldValue: isAlone ? null : oldValue,
      currentSplit,
      previousSplit: isAlone ? null : earlier,
      changeType: isAlone ? "no-comparison" : change,
      epoch: spec.isDated && usageHint === "primary" ? epochOf(newest.time, now, "day") : "present",
      creationTime: newest.time,
    };
  }
}

function hasText({ fewest, isOfToday }: TrackingInsightSpec, { infos = [] }: Insight, now: Dayjs) {
  const [{ oldValue, creationTime }] = infos;
  // Totals need a comparison and sleep needs a value from today; other specs pass. `newInsight`
  // returns no insight with empty `infos`, so the first entry exists.
  return fewest ? oldValue !== null : !isOfToday || epochOf(creationTime, now, "day") === "present";
}

export const newTrackingInsightsGenerator = ({ app }: { app: AppImpl }) => new TrackingInsights(app);
