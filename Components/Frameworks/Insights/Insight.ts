import type { ChangeType } from "../Metrics/Quantities/changeTypes";
import type { Dayjs } from "../Periods/dayjs";
import type { Period } from "../Periods/periods";

export type InsightPeriod = { period: Period; startTime: Dayjs; endTime: Dayjs };

export type InsightComparison = {
  currentPeriod: InsightPeriod;
  previousPeriod: InsightPeriod;
  newValue: number;
  oldValue: number;
  changeType: { direction: ChangeType };
};

export type InsightInfo = {
  type: string;
  usageHint: "primary" | "secondary";
  currentSplit: { type: string; valueType: string };
};

/** A short statement about a trend or a comparison: over periods, or over chosen activities in its `infos`. */
export type Insight = {
  type: string;
  activityType: string;
  displayType: string;
  /** Of the newest data behind it. */
  creationTime: Dayjs;
  valueComparisons?: Partial<Record<"default" | "headline" | "overall", InsightComparison>>;
  infos?: InsightInfo[];
};
