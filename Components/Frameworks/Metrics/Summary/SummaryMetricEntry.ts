import type { Picture } from "@framework/Pictures/icon";

/** One labelled value of an activity, a day or a golf round. Screens find it by its type. */
export type SummaryMetricEntry = {
  type: string;
  value: string;
  rawValue: number;
  unit: string;
  label: string;
  icon: Picture;
  /** Also shown when the value is 0 or less. */
  canBeNegative?: boolean;
  /** A tap shows how the value developed through the day. */
  clickable?: boolean;
};
