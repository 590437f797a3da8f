import {
  type ActivityRecord,
  FITAGE_MIN_VALUE,
  type Insight,
  type InsightType,
  type TrackingType,
} from "@framework";
import type { DiscreteChartColorType } from "@ui/Controls/Charts/Periods/MetricVisual";
import { FITAGE_MARGIN_UPPER_YEARS } from "../Rules/fitAge";
import { ActivitiesInsightDetailsProducer } from "./Producers/ActivitiesInsightDetailsProducer";
import { GoalTrackingInsightDetailsProducer } from "./Producers/GoalTrackingInsightDetailsProducer";
import { HybridGoalsActivitiesInsightDetailsProducer } from "./Producers/HybridGoalsActivitiesInsightDetailsProducer";
import type { InsightDetailsProducer, ProducerParts } from "./Producers/InsightDetailsProducer";
import { WeightInsightDetailsProducer } from "./Producers/WeightInsightDetailsProducer";

export type DetailsFactoryDescriptor = {
  producer: new (parts: ProducerParts) => InsightDetailsProducer;
  /** The tracking types to query. */
  goalTypes: TrackingType[];
  /** List single values, such as nights, and not whole days. */
  useDetailedTrackingQuery?: boolean;
  /** If a value stays the same for days, list it only once. */
  removeDuplicates?: boolean;
  /** Converts values before they are shown, depending on the user's real age. */
  createValueMapper?(realAge: number | undefined): (value: number) => number;
  filter?(activities: ActivityRecord[]): ActivityRecord[];
  primaryColorType: DiscreteChartColorType;
  /** The metric's name on the web site. */
  webProgressMetric?: string;
  showLogWeightButton?: boolean;
  showHelpOption?: boolean;
  showActivitiesList: boolean;
};

const activities = (webProgressMetric?: string): DetailsFactoryDescriptor => ({
  producer: ActivitiesInsightDetailsProducer,
  goalTypes: [],
  primaryColorType: "progress",
  webProgressMetric,
  showActivitiesList: true,
});

const days = (goalType: TrackingType, webProgressMetric: string): DetailsFactoryDescriptor => ({
  ...activities(webProgressMetric),
  producer: HybridGoalsActivitiesInsightDetailsProducer,
  goalTypes: [goalType],
});

const body = (goalTypes: TrackingType[], webProgressMetric: string): DetailsFactoryDescriptor => ({
  ...activities(webProgressMetric),
  producer: GoalTrackingInsightDetailsProducer,
  goalTypes,
});

const fitness = (goalType: TrackingType, webProgressMetric: string): DetailsFactoryDescriptor => ({
  ...body([goalType], webProgressMetric),
  removeDuplicates: true,
  showHelpOption: true,
  showActivitiesList: false,
});

/** Limits the Fitness Age that is shown to a range around the real age. */
function fitAgeMapper(realAge: number | undefined) {
  if (!realAge) return () => 0;
  const [youngest, oldest] = [Math.min(realAge, FITAGE_MIN_VALUE), realAge + FITAGE_MARGIN_UPPER_YEARS];
  return (value: number) => Math.min(Math.max(value, youngest), oldest);
}

const withSteps = ({ aggregates }: ActivityRecord) => Boolean(aggregates?.steps_total);

const INSIGHT_DETAILS_DESCRIPTORS: Partial<Record<InsightType, DetailsFactoryDescriptor>> = {
  pace: activities("pace"),
  distance: activities("distance"),
  "tracked-distance": days("distance_sum", "distance"),
  "cumulative-distance": activities("distance"),
  speed: activities("speed"),
  golf_gir: activities(),
  sleep: {
    ...body(["sleep"], "avgSleepDuration"),
    primaryColorType: "coldhot",
    useDetailedTrackingQuery: true,
  },
  weight: { ...activities("weight"), producer: WeightInsightDetailsProducer, showLogWeightButton: true },
  vo2_max: fitness("vo2_max", "vo2Max"),
  fit_age: { ...fitness("fit_age", "fitnessAge"), createValueMapper: fitAgeMapper },
  energy: days("energy_sum", "energy"),
  number: activities("time"),
  descent: activities(),
  "body-composition": { ...body(["fat_percentage", "muscle_percentage"], "fat"), showHelpOption: true },
  resting_heartrate: { ...body(["resting_heartrate"], "restingHeartrate"), primaryColorType: "heat" },
  steps: { ...days("steps_sum", "steps"), filter: (all) => all.filter(withSteps) },
  duration: days("active_time_sum", "time"),
};

export function descriptorOf({ type }: Insight): DetailsFactoryDescriptor {
  const descriptor = INSIGHT_DETAILS_DESCRIPTORS[type];
  if (!descriptor) throw new Error(`InsightDetailPresenter: Insight type '${type}' not implemented yet.`);
  return descriptor;
}
