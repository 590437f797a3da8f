import type { ImageSourcePropType } from "react-native";

/** A metric that can be chosen for a graph or chart. */
export type MetricPickerEntry = {
  label: string;
  value: string;
  unit: string;
  iconLight?: ImageSourcePropType;
  /** Colour of the ring around the left column's chosen metric. */
  colorType?: string;
};

/** Shown in place of the entry's own texts. */
export type PickerValues = { value?: string; unit?: string; label?: string };
