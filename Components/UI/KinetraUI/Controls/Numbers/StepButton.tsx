/*
 * Draws the button on one side of the number field and passes presses on to its owner. The sign
 * picks the picture and also begins the spoken label: "−" with a change of "0.5 kg" is read as
 * "−0.5 kg".
 */
import { testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity } from "react-native";
import type { NumberColors, NumberLayout } from "./looks";

type StepButtonProps = {
  sign: "−" | "+";
  /** Read out after the sign. */
  change: string;
  layout: NumberLayout;
  colors: NumberColors;
  disabled?: boolean;
  testID: string;
  onPress(): void;
};

/**
 * Adds 12 on each side, so that the bare icon of 24 by 24 reacts within 48 by 48.
 */
const SLOP = { top: 12, bottom: 12, left: 12, right: 12 };

export function StepButton({ sign, change, layout, colors, disabled, testID, onPress }: StepButtonProps) {
  return (
    <TouchableOpacity
      {...testProps(testID)}
      aria-label={`${sign}${change}`}
      disabled={disabled}
      hitSlop={SLOP}
      onPress={onPress}
      style={layout.hasRoundButtons && [Theme.styles.buttonRound, { backgroundColor: colors.button }]}
    >
      <Image
        source={pictures[sign === "+" ? colors.plus : colors.minus]}
        style={[styles.icon, disabled && styles.disabled]}
      />
    </TouchableOpacity>
  );
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24 }, disabled: { opacity: 0.4 } });
