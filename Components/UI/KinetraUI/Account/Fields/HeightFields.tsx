/*
 * Shows the height as two dropdown fields, first the unit and then the value.
 */
import type { HeightProps } from "../HeightAnswer";
import { ChoiceField, type ChoiceState } from "./ChoiceField";

/**
 * Called once for each field name, to get that field's focus, press and layout handlers.
 */
type Props = HeightProps & { choice(field: "height_unit" | "height"): ChoiceState };

export const HeightFields = ({ choice, heightUnitLabel, heightUnit, heightLabel, height }: Props) => (
  <>
    <ChoiceField
      {...choice("height_unit")}
      isDropDown
      label={heightUnitLabel}
      value={heightUnit}
      testID="Height Unit"
    />
    <ChoiceField {...choice("height")} isDropDown label={heightLabel} value={height} testID="Height" />
  </>
);
