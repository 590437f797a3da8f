/*
 * Keeps one height in metres together with its text and the list of texts for the chosen unit. A
 * chosen text is converted to metres, and a change of unit derives the new text from those metres,
 * not from the old text.
 */
import { type StringTable, WeightHeightHelper } from "@framework";

const { getDisplayFromHeight, getHeightFromDisplay, getHeightDisplayArray } = WeightHeightHelper;

export type HeightProps = {
  /** One of the texts from `heightDisplayArray`. */
  height: string;
  heightDisplayArray: string[];
  heightLabel: string;
  heightUnit: string;
  heightUnits: string[];
  heightUnitLabel: string;
};

/** A height in the unit that the user has chosen. */
export class HeightAnswer {
  readonly units: string[];
  unit: string;
  /**
   * Set before the constructor body runs, which already needs it for `shown`.
   */
  metres = WeightHeightHelper.DEFAULT_HEIGHT_IN_METER;
  shown: string;
  choices: string[];

  constructor(private readonly strings: StringTable) {
    this.units = [strings.unit_cm, `${strings.unit_feet}/${strings.unit_inch}`];
    this.unit = strings.unit_cm;
    this.shown = getDisplayFromHeight(this.metres, this.unit, strings);
    this.choices = getHeightDisplayArray(this.unit, strings);
  }

  get isInCentimetres() {
    return this.unit === this.strings.unit_cm;
  }

  presentedData(): HeightProps {
    const { strings } = this;
    return {
      height: this.shown,
      heightDisplayArray: this.choices,
      heightLabel: strings.height_label.toUpperCase(),
      heightUnit: this.unit,
      heightUnits: this.units,
      heightUnitLabel: strings.height_unit_label.toUpperCase(),
    };
  }

  /**
   * `text` must be written in the current `unit`, since it is parsed with that unit.
   */
  change(text: string) {
    this.shown = text;
    this.metres = getHeightFromDisplay(text, this.unit, this.strings);
  }

  /**
   * With 1.83 metres, "183 cm" becomes "6'" in feet and inches, and `metres` itself stays 1.83.
   */
  changeUnit(unit: string) {
    this.unit = unit;
    this.choices = getHeightDisplayArray(unit, this.strings);
    this.shown = getDisplayFromHeight(this.metres, unit, this.strings);
  }
}
