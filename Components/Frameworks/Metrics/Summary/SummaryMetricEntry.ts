import type { Picture } from "@framework/Pictures/icon";

/** One labelled value of an activity, a day or a golf round. Screens find it by its type. */
export type SummaryMetricEntry = {
  type: string;
  value: string;
  rawValue: number;
  unit: string;
  label: string;
  icon: Picture;
  /** Shown although its value is not above zero. */
  canBeNegative?: boolean;
  /** More is known of the day than this one value. */
  clickable?: boolean;
};
