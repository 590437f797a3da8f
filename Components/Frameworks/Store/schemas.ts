import type { SqlValue } from "#phone/database";
import { toldInFeed } from "../Activities/toldInFeed";
import type { ActivityDetails } from "../Records/ActivityDetails";
import type { ActivityCohortRecord, ActivityRecord } from "../Records/ActivityRecord";
import type { ActivityWorkout } from "../Records/ActivityWorkout";
import type { GoalRecord, WeightMeasurementRecord } from "../Records/GoalRecord";
import type { Clauses } from "./Collections/patterns";

/** `link` is the picture's full address, `data` the picture as text. */
export type ThumbnailRecord = { link: string; data: string };
export type MapSnapshotRecord = { id: string; uri: string };

export type StoredDocuments = {
  activities: ActivityRecord;
  activityGoals: GoalRecord;
  activityDetails: ActivityDetails;
  activityCohorts: ActivityCohortRecord;
  activityWorkout: ActivityWorkout;
  weight_measurements: WeightMeasurementRecord;
  activityThumbnails: ThumbnailRecord;
  activityMapSnapshots: MapSnapshotRecord;
};

export type CollectionSchema<T extends object = object> = {
  name: string;
  keyFunction(document: T): string | number;
  /** Additional columns that queries can filter and sort by. `indexFunction` gives their values. */
  indexable?: Record<string, "integer" | "varchar">;
  indexFunction?(document: T): Record<string, SqlValue>;
  /** A stored document is replaced only if the incoming one differs in this column. */
  versionedKey?: string;
  /** A stored document without this field is also replaced by one that has it. */
  awaitedField?: string;
  /** Beyond this number of rows the least recently used are dropped. */
  cacheSize?: number;
  shouldDeepCompare?: boolean;
  /** Keep the whole collection in memory. */
  prefetch?: boolean;
  /** With `prefetch`: the documents that the first screen needs. They are read before the others. */
  neededFirst?(): Clauses;
};

type Schemas = {
  [Name in keyof StoredDocuments]: CollectionSchema<StoredDocuments[Name]> & {
    name: Name;
    awaitedField?: keyof StoredDocuments[Name];
  };
};

const SCHEMAS: Schemas = {
  activities: {
    name: "activities",
    keyFunction: ({ id }) => id,
    indexable: { activity_type_id_hx: "integer", start_datetime_user: "varchar", "link.self": "varchar" },
    indexFunction: ({ activity_type_id_hx, start_datetime_user, links }) => ({
      activity_type_id_hx,
      start_datetime_user,
      "link.self": links.self,
    }),
    versionedKey: "link.self",
    awaitedField: "aggregates",
    prefetch: true,
    neededFirst: toldInFeed,
  },
  activityGoals: {
    name: "activityGoals",
    keyFunction: ({ links }) => links.self,
    shouldDeepCompare: true,
  },
  activityDetails: {
    name: "activityDetails",
    keyFunction: ({ links }) => links.self,
    versionedKey: "key",
    awaitedField: "time_series",
    cacheSize: 60,
  },
  activityCohorts: {
    name: "activityCohorts",
    keyFunction: ({ id }) => id,
    indexable: { activity_id: "integer", "link.self": "varchar", start_datetime_user: "varchar" },
    indexFunction: ({ activity_id, links, start_datetime_user }) => ({
      activity_id,
      "link.self": links.self,
      start_datetime_user,
    }),
    versionedKey: "link.self",
  },
  activityWorkout: {
    name: "activityWorkout",
    keyFunction: ({ links }) => links.self,
    versionedKey: "key",
    cacheSize: 60,
  },
  weight_measurements: {
    name: "weight_measurements",
    keyFunction: ({ datetime_user }) => datetime_user,
  },
  activityThumbnails: {
    name: "activityThumbnails",
    keyFunction: ({ link }) => link,
    cacheSize: 100,
  },
  activityMapSnapshots: {
    name: "activityMapSnapshots",
    keyFunction: ({ id }) => id,
    cacheSize: 6,
    shouldDeepCompare: true,
  },
};

export const getStoreSchemas = (): CollectionSchema[] => Object.values(SCHEMAS);
