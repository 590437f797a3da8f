/*
 * Asks for the gender with two radio options, translating between the stored letter and the
 * position of the option.
 */
import { KinetraRadioButton } from "@ui/Controls/Toggles/KinetraRadioButton";
import type { LayoutChangeEvent } from "react-native";
import { QuestionFrame } from "./QuestionFrame";

export type GenderProps = {
  gender: "M" | "F";
  genderLabel: string;
  maleLabel: string;
  femaleLabel: string;
  /**
   * Receives the displayed label and not "M" or "F", so the receiver has to compare it with the
   * same texts.
   */
  onGenderChanged(label: string): void;
};

type Props = GenderProps & { onLayout(event: LayoutChangeEvent): void };

export function GenderField({
  gender,
  genderLabel,
  maleLabel,
  femaleLabel,
  onGenderChanged,
  onLayout,
}: Props) {
  // The order is tied to "selected" below: index 0 is male and 1 is female.
  const options = [maleLabel, femaleLabel];
  return (
    <QuestionFrame label={genderLabel} onLayout={onLayout}>
      <KinetraRadioButton
        aria-label={genderLabel}
        options={options}
        selected={gender === "F" ? 1 : 0}
        onSelectionChanged={(index) => onGenderChanged(options[index])}
      />
    </QuestionFrame>
  );
}
