/*
 * Keeps a weight both in kilograms and as the number shown in the chosen unit. An edit is
 * converted from the shown number to kilograms, and a change of unit converts the kilograms back
 * to a shown number.
 */
import { type StringTable, WeightHeightHelper } from "@framework";

export type WeightProps = {
  weight: number;
  weightLabel: string;
  weightUnit: string;
  weightUnits: string[];
  weightUnitLabel: string;
  weightMin: number;
  weightMax: number;
  weightStep: number;
};

/** A weight in the unit that the user has chosen. */
export class WeightAnswer {
  readonly units: string[];
  unit: string;
  kilograms = WeightHeightHelper.DEFAULT_WEIGHT_IN_KG;
  shown: number = WeightHeightHelper.DEFAULT_WEIGHT_IN_KG;
  /** False if the text in the field is no valid weight. */
  isValid = true;

  constructor(private readonly strings: StringTable) {
    this.units = [strings.unit_lb, strings.unit_kg];
    // Must match the defaults of the two weight fields, which are both in kilograms.
    this.unit = strings.unit_kg;
  }

  get isInPounds() {
    return this.unit === this.strings.unit_lb;
  }

  presentedData(): WeightProps {
    const { unit, strings } = this;
    return {
      weight: this.shown,
      weightLabel: strings.weight_label.toUpperCase(),
      weightUnit: unit,
      weightUnits: this.units,
      weightUnitLabel: strings.weight_unit_label.toUpperCase(),
      weightMin: WeightHeightHelper.getWeightMin(unit, strings),
      weightMax: WeightHeightHelper.getWeightMax(unit, strings),
      weightStep: WeightHeightHelper.getWeightEditStep(unit, strings),
    };
  }

  change(value: number | null) {
    // Null marks the field as invalid but keeps the last valid weight.
    this.isValid = value !== null;
    if (value === null) return;
    this.shown = value;
    this.kilograms = WeightHeightHelper.getWeightFromDisplay(value, this.unit, this.strings);
  }

  changeUnit(unit: string) {
    // Choosing the same unit again leaves an invalid field marked.
    if (unit === this.unit) return;
    this.unit = unit;
    this.shown = WeightHeightHelper.getDisplayFromWeight(this.kilograms, unit, this.strings);
    // The field now shows the last valid weight, converted, so an earlier invalid text no longer
    // counts.
    this.isValid = true;
  }
}
