import type { ImageSourcePropType } from "react-native";

/** A metric that can be chosen for a graph or chart. */
export type MetricPickerEntry = {
  label: string;
  value: string;
  unit: string;
  iconLight?: ImageSourcePropType;
  /** Colours the ring around the chosen metric on the left. */
  colorType?: string;
};

/** Shown in place of an entry's own texts. */
export type PickerValues = { value?: string; unit?: string; label?: string };
