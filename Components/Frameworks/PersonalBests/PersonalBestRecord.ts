export type Medal = "gold" | "silver" | "bronze";

export type PersonalBestEntry = {
  type: "distance" | "zone";
  /** The sport's category for a distance, else the distance over which the activity was fast. */
  name: string;
  /** 0 is the best. */
  position: number;
  medal: Medal;
  activityId: number;
  comparableActivityId?: number;
  /** Nothing else was ranked with it. */
  only: boolean;
  activityType: string;
  metricType: string;
};

export type PersonalBestRecord = {
  /** The entry that the activity is shown with. */
  overall: "distance" | "zone";
  distance?: PersonalBestEntry;
  zone?: PersonalBestEntry;
};

/** By activity id. */
export type PersonalBestRecords = Partial<Record<string, PersonalBestRecord>>;
