/*
 * Compares a sport's latest activities with earlier ones, following the specs in
 * `sportInsightSpecs`. `start` gathers activities, rankings and the user's settings, and notifies
 * once the first two are loaded. Each spec is then tried by `newInsight`, which prefers activities
 * of the same ranked distance; `tell` assembles the insight from infos, and `newInfo` works out
 * each pair of values. Summaries use the same filters on a longer span of activities.
 */
import { activityTypeOfGroup, getActivityTypeIdsForType } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { isEqual } from "@framework/Basics/isEqual";
import type { BaseMetric } from "@framework/Metrics/Quantities/BaseMetric";
import { type Dayjs, dayjs } from "@framework/Periods/dayjs";
import type { AutoPauses } from "@framework/PersonalBests/rankingCategories";
import { newCombinedCollectionQuery } from "@framework/Queries/CombinedQuery";
import type { Query } from "@framework/Queries/Query";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";
import type { Rankings } from "@framework/Records/Rankings";
import { observeItem } from "@framework/Store/observeItem";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import type { Insight, InsightInfo, SplitRule } from "../Insight";
import type { GeneratorOptions, InsightGenerator, InsightSummaryRow } from "../InsightGenerator";
import { ActivitiesAggregatesValues } from "../Splits/aggregates";
import { changeOf } from "../Splits/changeOf";
import { createInsightSummary } from "../Splits/createInsightSummary";
import { getItemsInSplit } from "../Splits/getItemsInSplit";
import { RankedDistances } from "../Splits/RankedDistances";
import { type InfoSpec, type SportInsightSpec, sportInsightSpecs, summarySpecs } from "./sportInsightSpecs";

const MOST_INFOS = 4;
/**
 * Limits both what is queried and which insights `querySummaryDataForInsight` answers for.
 */
const SPORTS = [...new Set<string>(sportInsightSpecs.flat().map(({ activityType }) => activityType))];

type Measures = { metric: BaseMetric; moving?: BaseMetric };

/** How fast and how far the user runs and rides, beside earlier activities and weeks. */
export class KinetraActivityInsights implements InsightGenerator {
  /**
   * Null means not loaded yet, as with `rankings`. An empty list is a valid state and lets
   * listeners be notified.
   */
  private activities: ActivityRecord[] | null = null;
  private rankings: Rankings | null = null;
  /** Made when first needed after a change. */
  private distances: RankedDistances | null = null;
  private autoPauses: AutoPauses = null;
  private unitOfLength: string | undefined;

  constructor(private readonly app: AppImpl) {}

  start(notify: () => void) {
    const { app } = this;
    // `RankedDistances` is built from the rankings, the pause settings and the unit of length, so
    // it is discarded on each change and made again by `ranked`.
    const changed = () => {
      this.distances = null;
      if (this.activities && this.rankings) notify();
    };
    // One year is enough for the insights; summaries query three.
    this.queryActivities(1).observe({
      changed: (activities) => {
        this.activities = activities;
        changed();
      },
    });
    app
      .getUserManager()
      .query()
      .observe({
        changed: ({ profileInfo }) => {
          const preferences = profileInfo.content?.user_prefs;
          const { unitOfLength } = app.getUserPreferences();
          // Until the profile has its preferences, the earlier settings stay in force.
          if (!preferences) return;
          const autoPauses = preferences.auto_pauses_enabled ?? null;
          // The user query also reports changes that do not matter here. Without this check, each
          // of them would rebuild the distances and notify listeners.
          if (isEqual(autoPauses, this.autoPauses) && unitOfLength === this.unitOfLength) return;
          this.autoPauses = autoPauses;
          this.unitOfLength = unitOfLength;
          changed();
        },
      });
    void observeItem(app, StoreManagerKeys.Rankings, (rankings) => {
      // A user without stored rankings gets an empty object, because null would keep this
      // generator silent for good.
      this.rankings = rankings ?? {};
      changed();
    });
  }

  generateInsights({ activityTypes = [] }: GeneratorOptions, now: Dayjs): Insight[] {
    if (!this.rankings) return [];
    const ranked = this.ranked();
    const activities = (this.activities ?? []).filter(
      ({ activity_type_id_hx }) => !activityTypes.includes(activity_type_id_hx),
    );
    // The specs of a group are alternatives in order of preference: the first that yields an
    // insight wins, so a group gives at most one. Reordering a group changes what users are told.
    return sportInsightSpecs.flatMap((group) => {
      for (const spec of group) {
        const insight = this.newInsight(spec, activities, ranked, now);
        if (insight) return [insight];
      }
      return [];
    });
  }

  querySummaryDataForInsight(insight: Insight, now?: Dayjs): Query<InsightSummaryRow[]> | null {
    const { activityType, activitySubType, metricType } = insight;
    // Null for sports not handled here. An unknown metric of a known sport gives a query with no
    // rows instead.
    if (!SPORTS.includes(activityType)) return null;
    const metric = this.app.getMetrics().getMetricForType(metricType);
    const specs = summarySpecs[metricType];
    return newCombinedCollectionQuery([this.queryActivities(3)], ([activities]) => {
      if (!metric || !specs) return [];
      // An insight about one ranked distance is summarised from activities of that distance only,
      // so the rows fit its sentence.
      const measured = this.measuredOf(activityType, activities, metric).filter(
        (activity) => !activitySubType || this.ranked().of(activity) === activitySubType,
      );
      return createInsightSummary(measured, specs, metric, dayjs(now), this.movingFor(activityType, metric));
    });
  }

  /**
   * The earliest date is fixed when the query is made and does not move on while it is observed.
   */
  private queryActivities(years: number) {
    const activityIds = SPORTS.flatMap(getActivityTypeIdsForType);
    return this.app
      .getActivityManager()
      .queryActivities(
        {},
        { sortBy: { attribute: "start_datetime_user", desc: true } },
        { after: dayjs().subtract(years, "year"), activityIds },
      );
  }

  private ranked() {
    const { unitOfLength } = this.app.getUserPreferences();
    this.distances ??= new RankedDistances(this.rankings ?? {}, this.autoPauses, unitOfLength);
    return this.distances;
  }

  /**
   * Drops activities whose value for the metric is missing or 0, so they neither lower an average
   * nor count towards a threshold. The order is kept, with the newest first.
   */
  private measuredOf(group: string, activities: ActivityRecord[], metric: BaseMetric) {
    const types = getActivityTypeIdsForType(group);
    return activities.filter(
      (activity) => types.includes(activity.activity_type_id_hx) && metric.getAggregateValue(activity),
    );
  }

  /** Leaves pauses out, if the watch takes them for this sport. */
  private movingFor(group: string, metric: BaseMetric) {
    const pausesItself = this.autoPauses?.[activityTypeOfGroup(group)?.fullType ?? ""];
    return pausesItself ? this.app.getMetrics().getMetricForType(metric.getPreferredMetricType()) : undefined;
  }

  private newInsight(spec: SportInsightSpec, all: ActivityRecord[], ranked: RankedDistances, now: Dayjs) {
    const metric = this.app.getMetrics().getMetricForType(spec.metricType);
    if (!metric) return null;
    const measures = { metric, moving: this.movingFor(spec.activityType, metric) };
    const activities = this.measuredOf(spec.activityType, all, metric);
    // The newest activity sets the distance, and only those of the same distance are compared with
    // it.
    const distance = spec.isOfOneDistance ? ranked.of(activities[0]) : null;
    const ofDistance = distance && activities.filter((activity) => ranked.of(activity) === distance);
    // If too few activities share that distance for `tell` to give an insight, all of the sport
    // are tried, with no subtype.
    return (
      (ofDistance && tell(spec, ofDistance, distance, measures, now)) ||
      tell(spec, activities, null, measures, now)
    );
  }
}

/** It went further than one of the others, and less far than the other: no sentence fits both. */
function isMiddleOfThree(activities: ActivityRecord[], metric: BaseMetric) {
  // Applies to exactly three activities. A newest of 8 km beside 5 and 10 km is in the middle; 12
  // km is not, nor is 10 km, because a tie with the longest does not count.
  const [newest, ...others] = activities.map((activity) => metric.getAggregateValue(activity) ?? 0);
  return others.length === 2 && newest > Math.min(...others) && newest < Math.max(...others);
}

function tell(
  spec: SportInsightSpec,
  activities: ActivityRecord[],
  activitySubType: string | null,
  measures: Measures,
  now: Dayjs,
): Insight | null {
  const { metricType, activityType, infos: specs } = spec;
  if (metricType === "distance" && isMiddleOfThree(activities, measures.metric)) return null;
  // Cut only after infos without enough activities have dropped out, so those take none of the
  // places.
  const infos = specs
    .flatMap((one) => newInfo(one, spec, activities, measures, now) ?? [])
    .slice(0, MOST_INFOS);
  // The first info left must be the primary one. If it dropped out, the others do not make an
  // insight on their own.
  const [first] = infos;
  if (first?.usageHint !== "primary") return null;
  const { displayType, creationTime } = first;
  const unit = measures.metric.getBaseUnit();
  return {
    type: metricType,
    metricType,
    activityType,
    activitySubType,
    unit,
    displayType,
    infos,
    creationTime,
  };
}

function newInfo(
  { usageHint, current, previous }: InfoSpec,
  { metricType, margin }: SportInsightSpec,
  activities: ActivityRecord[],
  { metric, moving }: Measures,
  now: Dayjs,
): InsightInfo | null {
  // The split keeps all fields of its rule and gains the activities the rule selects as of `now`.
  const choose = (rule: SplitRule) => ({ ...rule, activities: getItemsInSplit(rule, activities, now) });
  const [currentSplit, previousSplit] = [choose(current), previous && choose(previous)];
  // A split needs more activities than its threshold: 2 asks for at least three, and no threshold
  // for at least one. This also ensures that the first activity read for `creationTime` exists.
  for (const split of [currentSplit, previousSplit])
    if (split && split.activities.length <= (split.threshold ?? 0)) return null;
  // The rule names the aggregate to use. `moving` is undefined unless pauses are left out for this
  // sport.
  const aggregate = (split: typeof currentSplit) =>
    ActivitiesAggregatesValues[split.valueType](split.activities, metric, moving);
  const newValue = aggregate(currentSplit);
  // A missing old value leaves the info in place with null beside the new value, whereas a missing
  // new value drops the info.
  const oldValue = previousSplit ? (aggregate(previousSplit) ?? null) : null;
  if (newValue === undefined) return null;
  return {
    type: metricType,
    usageHint,
    displayType: "single-value-comparison",
    newValue,
    oldValue,
    currentSplit,
    previousSplit,
    changeType: changeOf(metric, newValue, oldValue, margin),
    epoch: "present",
    creationTime: dayjs(currentSplit.activities[0].start_datetime_user),
  };
}

export const newKinetraActivityInsightsGenerator = ({ app }: { app: AppImpl }) =>
  new KinetraActivityInsights(app);
