/*
 * Draws a line of the form that acts when pressed instead of holding something to edit. Its text
 * is the value that the owner gives for the reference, and the press goes back through `onAction`.
 */
import { IS_TEST_MODE, testProps } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import type { ActionRow, RowProps } from "../FormRow";

/**
 * Serves both `actionLine` and `actionLineNoArrow`: the row's type decides nothing but whether the
 * arrow is drawn.
 */
export function ActionLine({ row, reference, value, isEnabled, onAction }: RowProps<ActionRow>) {
  return (
    <TouchableWithoutFeedback accessible={!IS_TEST_MODE} onPress={onAction}>
      <View {...testProps(reference)} style={styles.line}>
        <KinetraLabel look="subheading" style={[styles.text, !isEnabled && styles.disabled]}>
          {value}
        </KinetraLabel>
        {row.type === "actionLine" && <Image source={pictures.ic_arrow_grey} style={styles.arrow} />}
      </View>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  line: { minHeight: 64, paddingHorizontal: 16, flexDirection: "row", alignItems: "center" },
  text: { flex: 1 },
  disabled: { color: Theme.colors.common.disabledText },
  arrow: { width: 30, height: 30 },
});
