import type { UserPreferences } from "@framework/Application/UserPreferences";
import type { NumberOptions } from "@framework/Localization/Localizer";
import type { StringTable } from "@framework/Localization/locales";
import type { UnitKind } from "@framework/Localization/Units";
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import type { MetricIcons } from "../Pictures/pictures";

export type TotalName = Exclude<keyof ActivityAggregates, "hrz_dist">;

/** All that tells one measured quantity from another. */
export type MetricSpec = {
  type: string;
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

  /** Where values are shown in another unit than the user edits them in. */
  displayUnit?: (preferences: UserPreferences) => string;
  digits?: NumberOptions | ((shownValue: number) => NumberOptions);
  unknownValue?: string;
  /** Axes have their lines at multiples of it, in the base unit. */
  axisStep?: (preferences: UserPreferences) => number;
  /** Values are edited in steps of it, in the user's unit. */
  editStep?: (preferences: UserPreferences) => number;

  quickLog?: boolean;
  relatedTrackingTypes?: string[];
  relevantValues?: Record<string, number>;
  prefersNoTimeInTimeStamp?: boolean;
  usesNightForTimes?: boolean;
  offsetInHoursForStartOfDay?: number;
  /** Shown in place of this metric when it has a value. */
  preferredMetricType?: string;
};
