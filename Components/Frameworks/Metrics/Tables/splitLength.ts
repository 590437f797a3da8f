/*
 * Chooses the length of one distance split from the activity's total, the pool and the user's
 * unit, raising it when more than MAX_SPLITS whole splits would result.
 */
import { activityTypeOf } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { Units } from "@framework/Localization/Units";
import type { TimeSeries } from "@framework/Records/ActivityDetails";
import type { ActivityRecord } from "@framework/Records/ActivityRecord";

const MAX_SPLITS = 500;
const POOL_SPLIT_LENGTH = 100;

function totalDistance({ aggregates }: ActivityRecord, distance: TimeSeries) {
  // The smaller figure wins, so pool lengths do not add up to more than was recorded. With neither
  // figure known, Infinity becomes 0.
  const recorded = distance.at(-1)?.[1] ?? Number.POSITIVE_INFINITY;
  const total = Math.min(recorded, aggregates?.distance_total ?? Number.POSITIVE_INFINITY);
  return Number.isFinite(total) ? total : 0;
}

/** In metres: one length of the pool, or as many whole kilometres or miles as keep the table readable. */
export function splitLengthForActivity(activity: ActivityRecord, distance: TimeSeries, app: AppImpl) {
  const { unitOfLength } = app.getUserPreferences();
  const total = totalDistance(activity, distance);
  const { isInPool } = activityTypeOf(activity.activity_type_id_hx);
  const lengths = activity.aggregates?.lengths_total;
  if (isInPool && lengths && total > 0) return total / Math.min(MAX_SPLITS, lengths);

  const length = isInPool
    ? Units.convertLength(POOL_SPLIT_LENGTH, unitOfLength === "mi" ? "yd" : "m", "m")
    : Units.convertLength(1, unitOfLength, "m");
  // A total of 0 ends here with the plain length. For 600 010 m at 1000 m, 600 splits are too
  // many: 600 010 / 500 is about 1.2 km, rounded up to 2 km.
  if (total / length <= MAX_SPLITS) return length;
  const units = Math.ceil(Units.convertLength(total / MAX_SPLITS, "m", unitOfLength));
  return Units.convertLength(units, unitOfLength, "m");
}
