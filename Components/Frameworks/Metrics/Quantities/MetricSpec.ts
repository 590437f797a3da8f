import type { UserPreferences } from "@framework/Application/UserPreferences";
import type { TrackingType } from "@framework/Goals/trackingTypes";
import type { StringTable } from "@framework/Localization/locales";
import type { NumberOptions } from "@framework/Localization/numbers";
import type { UnitKind } from "@framework/Localization/Units";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import type { MetricIcons } from "../Pictures/pictures";
import type { MetricType } from "./MetricType";

export type TotalName = Exclude<keyof ActivityAggregates, "hrz_dist">;

/** Everything that differs from one measured quantity to another. */
export type MetricSpec = {
  type: MetricType;
  /** Stored values are in this unit. */
  baseUnit: string;
  unitType: UnitKind;
  aggregateValue: TotalName | null;
  /** In place of `aggregateValue`, where no single total holds the value. */
  computeValue?: (record: ActivityRecord) => number;

  nameId?: keyof StringTable;
  goalStringId?: keyof StringTable;
  progressStringId?: keyof StringTable;
  groupNameStringId?: keyof StringTable;
  icon: MetricIcons;
  groupIcon?: MetricIcons;

  /** The unit for display, if it differs from the one in which the user enters values. */
  displayUnit?: (preferences: UserPreferences) => string;
  digits?: NumberOptions | ((shownValue: number) => NumberOptions);
  unknownValue?: string;
  /** The distance between an axis' lines is a multiple of this, in the base unit. */
  axisStep?: (preferences: UserPreferences) => number;
  /** Step of the input field, in the user's unit. */
  editStep?: (preferences: UserPreferences) => number;

  quickLog?: boolean;
  relatedTrackingTypes?: TrackingType[];
  relevantValues?: Record<string, number>;
  prefersNoTimeInTimeStamp?: boolean;
  usesNightForTimes?: boolean;
  offsetInHoursForStartOfDay?: number;
  /** If this other metric has a value, it is shown instead. */
  preferredMetricType?: MetricType;
};
