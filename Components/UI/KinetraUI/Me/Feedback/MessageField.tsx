/*
 * Wraps the platform's text input with the look, focus and accessibility settings shared by the
 * feedback and problem pages.
 */
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { type StyleProp, StyleSheet, TextInput, type TextStyle } from "react-native";

type Props = {
  /** Read out by screen readers. */
  label: string;
  placeholder?: string;
  /**
   * Text to start with; the input holds what is typed and reports it through onChangeText.
   */
  defaultValue?: string;
  /**
   * Colours the border and marks the field as invalid for screen readers.
   */
  isWrong?: boolean;
  editable?: boolean;
  onChangeText(text: string): void;
  testID?: string;
  /**
   * Applied last, so it can override the field's own look, the error border included.
   */
  style?: StyleProp<TextStyle>;
};

/** For texts of several lines. It has the focus from the beginning. */
export const MessageField = ({ label, isWrong, style, ...field }: Props) => (
  <TextInput
    {...field}
    multiline
    autoFocus
    aria-label={label}
    aria-invalid={isWrong}
    placeholderTextColor={Theme.colors.common.quietText}
    underlineColorAndroid="transparent"
    style={[textLooks.largeBody, styles.field, isWrong && styles.wrong, style]}
  />
);

const styles = StyleSheet.create({
  field: {
    height: 140,
    padding: 12,
    borderWidth: 1,
    borderColor: Theme.colors.common.border,
    borderRadius: 4,
    lineHeight: 20,
    textAlignVertical: "top",
  },
  wrong: { borderColor: Theme.colors.error },
});
