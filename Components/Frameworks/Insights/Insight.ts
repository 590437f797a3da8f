import type { GolfRounds } from "../Golf/GolfRound";
import type { UltimateRound } from "../Golf/UltimateRound";
import type { ChangeType } from "../Metrics/Quantities/changeTypes";
import type { MetricType } from "../Metrics/Quantities/MetricType";
import type { Dayjs } from "../Periods/dayjs";
import type { CalendarPeriod, Period } from "../Periods/periods";
import type { ActivityRecord } from "../Records/ActivityRecord";

export type InsightType =
  | "weight"
  | "body-composition"
  | "pace"
  | "speed"
  | "distance"
  | "cumulative-distance"
  | "tracked-distance"
  | "duration"
  | "energy"
  | "number"
  | "descent"
  | "steps"
  | "sleep"
  | "resting_heartrate"
  | "vo2_max"
  | "fit_age"
  | "golf_gir"
  | "golf-ultimate-round"
  | "golf-tee-shot-pattern"
  | "golf-avg-putts-per-round"
  | "golf-avg-putts-per-hole";

/** How an insight is told. */
export type InsightDisplayType =
  | "trend"
  | "cumulative"
  | "inverse-cumulative"
  | "discrete"
  | "single-value"
  | "single-value-comparison"
  | "percentage"
  | "goal-short"
  | "goal-long";

export type Epoch = "present" | "past" | "ancient";
export type InsightValue = { value: number; time: Dayjs; unit: string };

export type InsightPeriod = {
  period: Period;
  startTime: Dayjs;
  endTime: Dayjs;
  values?: InsightValue[];
  activities?: ActivityRecord[];
};

/** A comparison with something well known, such as a long trail. */
export type GeographicalComparison = {
  /** Points of the line to draw, as percentages of the time and of the whole. */
  values?: [number, number][];
  comparisonValue: number;
  achievementProportion?: number;
  /** The word for the share that is done, such as "half". It is part of the keys of the insight's texts. */
  achievement?: string;
  /** The name of what it is compared with, such as "everest". It is part of the keys of texts, too. */
  geographicalComparison: string;
};

/** The value of one period beside that of the period before. */
export type InsightComparison = {
  currentPeriod: InsightPeriod;
  previousPeriod: InsightPeriod;
  epoch: Epoch;
  newValue: number;
  oldValue: number;
  changeType: { direction: ChangeType };
  achievement?: { target: number; value: number; achieved: boolean };
  additionalFixedPeriods?: GeographicalComparison[];
};

export type ComparisonUsage = "default" | "headline" | "overall" | "primary";

/** How several values become one. */
export type SplitValueType = "first" | "average" | "sum" | "best";

export type SplitOptions = {
  offset?: number;
  number?: number;
  period?: CalendarPeriod;
  periodCount?: number;
  periodOffset?: number;
  /** Begins with a whole period, such as Monday for a week. */
  startOf?: boolean;
  firstSplit?: boolean;
};

/** Chooses some of the activities. */
export type SplitRule = {
  type: "activities";
  valueType: SplitValueType;
  splitType: "nth_activity" | "last_n" | "all_in_time_period" | "split_fairly" | "first_split_fairly";
  options: SplitOptions;
  /** The split counts only if it has more activities than this. */
  threshold?: number;
};

export type ActivitySplit = SplitRule & {
  /** The newest first. */
  activities: ActivityRecord[];
  /** By the activities' `links.self`. */
  details?: GolfRounds;
};

/** Chooses some of the tracked values. "last" and "goal" are used for what the newest value is compared with. */
export type ValueSplitRule = Omit<SplitRule, "type" | "valueType"> & {
  type: "values";
  valueType: SplitValueType | "last" | "goal";
};

export type ValueSplit = ValueSplitRule & {
  /** The oldest first. */
  values: InsightValue[];
};

export type InsightSplit = ActivitySplit | ValueSplit;

export type InsightInfo = {
  /** What was measured; the pattern of tee shots has no metric. */
  type: MetricType | "golf-tee-shot-pattern";
  usageHint: "primary" | "secondary";
  displayType: InsightDisplayType;
  newValue: number;
  oldValue: number | null;
  currentSplit: InsightSplit;
  previousSplit?: InsightSplit | null;
  changeType: ChangeType;
  epoch: Epoch;
  creationTime: Dayjs;
  activitySubType?: string;
  /** `puttsStats` counts the holes with no putt, one, two, three, and four or more. */
  extraData?: { numberOfHoles: number; puttsStats: number[] };
};

/** A short statement about a trend or a comparison: over periods, or over chosen activities in its `infos`. */
export type Insight = {
  type: InsightType;
  metricType: MetricType;
  /** The sport's `group`, or "none" for insights about the body and the day. */
  activityType: string;
  /** Set when all its activities went over one of the ranked distances. */
  activitySubType?: string | null;
  displayType: InsightDisplayType;
  unit: string;
  /** Of the newest data behind it. */
  creationTime: Dayjs;
  isSplitPeriodInsight?: boolean;
  valueComparisons?: Partial<Record<ComparisonUsage, InsightComparison>>;
  infos?: InsightInfo[];
  ultimateRounds?: UltimateRound[];
  disableDetails?: boolean;
  /** Earlier periods of the same. */
  additionalPeriods?: InsightComparison[];
  /** The index of the generator that made it. `Insights` fills it in. */
  _generatorIndex?: number;
};

/** The "default" comparison serves every usage that has none of its own. */
export const getInsightComparisonForUsage = ({ valueComparisons }: Insight, usage: ComparisonUsage) =>
  valueComparisons ? (valueComparisons[usage] ?? valueComparisons.default) : null;
