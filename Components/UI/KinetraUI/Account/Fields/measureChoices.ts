/*
 * Describes the lists for the weight unit, the height unit and the height, in the form the chooser
 * takes.
 */
import type { HeightProps } from "../HeightAnswer";
import type { WeightProps } from "../WeightAnswer";

export type MeasureProps = WeightProps &
  HeightProps & {
    onWeightUnitChanged(unit: string): void;
    onHeightValueChanged(height: string): void;
    onHeightUnitChanged(unit: string): void;
  };

/**
 * None has onConfirm, so a value on the wheel counts at once, and none has "next", so the focus is
 * dropped after an answer. The weight itself is missing because it is typed.
 */
export const measureChoices = (props: MeasureProps) => ({
  weight_unit: {
    title: props.weightUnitLabel,
    items: props.weightUnits,
    value: props.weightUnit,
    onPick: props.onWeightUnitChanged,
  },
  height_unit: {
    title: props.heightUnitLabel,
    items: props.heightUnits,
    value: props.heightUnit,
    onPick: props.onHeightUnitChanged,
  },
  height: {
    title: props.heightLabel,
    items: props.heightDisplayArray,
    value: props.height,
    onPick: props.onHeightValueChanged,
  },
});
