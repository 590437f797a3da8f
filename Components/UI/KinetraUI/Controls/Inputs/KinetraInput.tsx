/*
 * Draws a React Native TextInput in the app's look and turns the `focus` prop into focus and blur
 * calls on it. Owners can steer the focus by that prop or by calling `focus()` through a ref; both
 * act on the same field. Props not handled here pass on to the TextInput, and those set after the
 * spread win over the owner's.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { createRef } from "react";
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  TextInput,
  type TextInputProps,
  type TextStyle,
} from "react-native";

export type KinetraInputProps = {
  type?: "email" | "password";
  value?: string;
  placeholder?: string;
  onChangeText?(text: string): void;
  onFocus?(): void;
  onBlur?(): void;
  onSubmitEditing?(): void;
  blurOnSubmit?: boolean;
  returnKeyType?: "done" | "go" | "next" | "search" | "send";
  focus?: boolean;
  autoFocus?: boolean;
  autoCorrect?: boolean;
  /** Lets password managers fill the field. */
  autoComplete?: TextInputProps["autoComplete"];
  editable?: boolean;
  maxLength?: number;
  hitSlop?: Insets;
  testID?: string;
  style?: StyleProp<TextStyle>;
  /** Read out by screen readers. The default is the placeholder. */
  "aria-label"?: string;
  "aria-invalid"?: boolean;
  "aria-hidden"?: boolean;
  tabIndex?: 0 | -1;
};

export class KinetraInput extends PureComponent<KinetraInputProps> {
  private readonly field = createRef<TextInput>();

  /**
   * Compares truthiness, so a change from undefined to false does not blur. React does not call
   * this after the first drawing, so a field that starts with `focus` true needs `autoFocus` as
   * well.
   */
  override componentDidUpdate(previous: KinetraInputProps) {
    if (Boolean(this.props.focus) === Boolean(previous.focus)) return;
    if (this.props.focus) this.focus();
    else this.field.current?.blur();
  }

  focus() {
    this.field.current?.focus();
  }

  private submit = () => {
    // The submit behavior set in `render` keeps the focus on return, so `blurOnSubmit` is carried
    // out here. The blur comes first, so that the owner's handler can move the focus to another
    // field.
    if (this.props.blurOnSubmit) this.field.current?.blur();
    this.props.onSubmitEditing?.();
  };

  override render() {
    // `focus` and `blurOnSubmit` are taken out because they are handled above and are not meant
    // for the TextInput.
    const { type, testID, style, focus: _, blurOnSubmit: __, onFocus, onBlur, ...field } = this.props;
    const { placeholder, autoCorrect = false } = field;
    this.componentWillRender();
    return (
      <TextInput
        aria-label={placeholder}
        {...field}
        {...(testID && testProps(testID))}
        ref={this.field}
        autoCapitalize="none"
        autoCorrect={autoCorrect}
        keyboardType={type === "email" ? "email-address" : "default"}
        secureTextEntry={type === "password"}
        placeholderTextColor={Theme.colors.common.quietText}
        underlineColorAndroid="transparent"
        submitBehavior="submit"
        onSubmitEditing={this.submit}
        onFocus={() => onFocus?.()}
        onBlur={() => onBlur?.()}
        style={[textLooks.note, styles.field, style]}
      />
    );
  }
}

const styles = StyleSheet.create({
  field: { alignSelf: "stretch", height: 40 },
});
