/*
 * Draws a row whose value is a text input that is there from the start, not opened below the row.
 * Typing goes to `onChange` as it happens, and a blur calls `onUpdate`. Focus asks the owner for
 * edit mode, which comes back as `isEditing`; a field that already has it does not ask again.
 */
import { KinetraInput } from "@ui/Controls/Inputs/KinetraInput";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { useRef } from "react";
import { StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import { getPlatform } from "#phone/platform";
import type { FormRowOf, RowProps } from "../FormRow";
import { RowFrame } from "./RowFrame";

/**
 * Multiplied by the text scale when drawn, so that larger text still fits: 20 at a scale of 1.5
 * gives 30.
 */
const HEIGHT = getPlatform() === "ios" ? 16 : 20;
const SLOP = { top: 20, bottom: 20, left: 10, right: 10 };

export function TextRow({
  row,
  reference,
  value,
  isEnabled,
  isEditing,
  ...form
}: RowProps<FormRowOf<"textInput">>) {
  // Lets a press on the caption or the space around it focus the input, too.
  const input = useRef<KinetraInput>(null);
  return (
    <TouchableWithoutFeedback accessible={false} focusable={false} onPress={() => input.current?.focus()}>
      <View>
        <RowFrame reference={reference} caption={row.text} error={row.error} isUpdating={form.isUpdating}>
          <KinetraInput
            ref={input}
            testID={`${reference}_input`}
            aria-label={row.text}
            aria-invalid={Boolean(row.error)}
            type={row.inputType}
            autoCorrect={row.autoCorrect}
            maxLength={row.maxLength}
            value={value}
            focus={isEditing}
            autoFocus={isEditing}
            editable={isEnabled}
            hitSlop={SLOP}
            returnKeyType="done"
            blurOnSubmit
            onChangeText={form.onChange}
            onFocus={() => !isEditing && form.onEdit()}
            onBlur={form.onUpdate}
            style={[
              textLooks.subheading,
              styles.input,
              { height: HEIGHT * Theme.textScale() },
              !isEnabled && styles.disabled,
            ]}
          />
        </RowFrame>
      </View>
    </TouchableWithoutFeedback>
  );
}

const styles = StyleSheet.create({
  input: { flex: 1 },
  disabled: { color: Theme.colors.common.disabledText },
});
