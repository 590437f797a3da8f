/*
 * Asks for the weight with a number input whose unit can be pressed separately. The limits, step
 * and unit come from the weight props, so they have to be changed together when the unit changes.
 */
import { formatNumber } from "@framework";
import { KinetraInputNumber } from "@ui/Controls/Numbers/KinetraInputNumber";
import type { LayoutChangeEvent } from "react-native";
import type { WeightProps } from "../WeightAnswer";
import { QuestionFrame } from "./QuestionFrame";

type Props = WeightProps & {
  /**
   * The type allows null, so a receiver must cope with having no number.
   */
  onWeightValueChanged(weight: number | null): void;
  focus: boolean;
  onFocus(): void;
  onPressUnit(): void;
  onLayout(event: LayoutChangeEvent): void;
};

/**
 * The focus is controlled through "focus", with autoFocus off so that the input does not claim it
 * when it appears.
 */
export const WeightField = ({ weight, weightLabel, weightUnit, onWeightValueChanged, ...props }: Props) => (
  <QuestionFrame label={weightLabel} onLayout={props.onLayout}>
    <KinetraInputNumber
      mode="formInlineMode"
      testID="Weight"
      aria-label={weightLabel}
      value={weight}
      formatter={formatNumber}
      unit={weightUnit}
      step={props.weightStep}
      minValue={props.weightMin}
      maxValue={props.weightMax}
      maxLength={5}
      autoFocus={false}
      focus={props.focus}
      onFocus={props.onFocus}
      onChangeValue={onWeightValueChanged}
      onPressUnit={props.onPressUnit}
    />
  </QuestionFrame>
);
