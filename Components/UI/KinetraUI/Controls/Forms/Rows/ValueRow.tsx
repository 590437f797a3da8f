/*
 * Shows a value as text that can be pressed, with room for an editor below it. The date, number,
 * picker and autofill rows supply the press handler, and the first three of them also an editor.
 */
import { IS_TEST_MODE } from "@ui/Binding/testProps";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { reveal } from "#phone/reveal";
import type { RowProps, ValueFormRow } from "../FormRow";
import { RowFrame } from "./RowFrame";

type ValueRowProps = RowProps<ValueFormRow> & {
  onPress(): void;
  /** Shown below the value while it is being edited. */
  editor?: ReactNode;
};

/**
 * `editor` may be `false`, since callers build it with `&&`; the row then counts as collapsed. An
 * open editor lies outside the touchable, so a touch on it is not a press on the row.
 */
export function ValueRow({ row, reference, value, isEnabled, isUpdating, onPress, editor }: ValueRowProps) {
  return (
    <>
      <TouchableWithoutFeedback accessible={!IS_TEST_MODE} onPress={onPress}>
        <View aria-expanded={Boolean(editor)}>
          <RowFrame reference={reference} caption={row.text} error={row.error} isUpdating={isUpdating}>
            <KinetraLabel
              testID={`${reference}_value`}
              look="subheading"
              style={[styles.value, !isEnabled && styles.disabled]}
            >
              {value}
            </KinetraLabel>
          </RowFrame>
        </View>
      </TouchableWithoutFeedback>
      {editor ? <View ref={reveal}>{editor}</View> : null}
    </>
  );
}

const styles = StyleSheet.create({
  value: { flexShrink: 1 },
  disabled: { color: Theme.colors.common.disabledText },
});
