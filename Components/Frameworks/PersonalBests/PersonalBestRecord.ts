import type { MetricType } from "../Metrics/Quantities/MetricType";
export type Medal = "gold" | "silver" | "bronze";

export type PersonalBestEntry = {
  type: "distance" | "zone";
  /**
   * The sport's category, such as "RUN", for the longest distances; the ranked distance, such as "10km", for
   * speeds.
   */
  name: string;
  /** 0 is the best. */
  position: number;
  medal: Medal;
  activityId: number;
  comparableActivityId?: number;
  /** The only activity in its ranking. */
  only: boolean;
  activityType: string;
  metricType: MetricType;
};

export type PersonalBestRecord = {
  /** Which of the two entries is shown. */
  overall: "distance" | "zone";
  distance?: PersonalBestEntry;
  zone?: PersonalBestEntry;
};

/** By activity id. */
export type PersonalBestRecords = Partial<Record<string, PersonalBestRecord>>;
