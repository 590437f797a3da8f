/*
 * Shows a chosen value in a display-only input under its label, and reports a press so that the
 * owner can open the choice.
 */
import {
  KinetraValidatingInput,
  type KinetraValidatingInputProps,
} from "@ui/Controls/Inputs/KinetraValidatingInput";
import type { LayoutChangeEvent } from "react-native";
import { QuestionFrame } from "./QuestionFrame";

/**
 * What the owner of the focus supplies for a field. onLayout goes to the frame, so the measured
 * area includes the label; focus goes on to the input.
 */
export type ChoiceState = {
  focus: boolean;
  onPress(): void;
  onLayout(event: LayoutChangeEvent): void;
};

type Props = ChoiceState &
  Pick<KinetraValidatingInputProps, "value" | "placeholder" | "isErrorState" | "isDropDown"> & {
    label: string;
    testID: string;
  };

/** Shows the chosen value. A press opens the choice. */
export const ChoiceField = ({ label, onPress, onLayout, ...input }: Props) => (
  <QuestionFrame label={label} onLayout={onLayout}>
    <KinetraValidatingInput {...input} isDisplayOnly aria-label={label} onPressDisplay={onPress} />
  </QuestionFrame>
);
