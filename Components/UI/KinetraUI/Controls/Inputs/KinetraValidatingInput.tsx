/*
 * Puts a KinetraInput into a bordered box with status marks and, while in use, the reason of an
 * error. The owner holds the `focus` prop, which sets the border color, shows the reason and moves
 * the real focus. For a display-only field, a pressable overlay covers the input and takes over
 * both focus and presses.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { createRef } from "react";
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraErrorInfo } from "../Buttons/KinetraErrorInfo";
import { InputStatus, type InputStatusProps } from "./InputStatus";
import { KinetraInput, type KinetraInputProps } from "./KinetraInput";

type FieldProps = Pick<
  KinetraInputProps,
  | "type"
  | "returnKeyType"
  | "placeholder"
  | "onChangeText"
  | "onFocus"
  | "onBlur"
  | "onSubmitEditing"
  | "blurOnSubmit"
  | "maxLength"
  | "autoFocus"
  | "autoComplete"
  | "aria-label"
>;

export type KinetraValidatingInputProps = FieldProps &
  InputStatusProps & {
    editable?: boolean;
    testID?: string;
    /** Ignored unless the field is read-only or prefilled. */
    value?: string;
    focus?: boolean;
    /**
     * Shown while `focus` is true, whether or not `isErrorState` is set.
     */
    errorInfo?: string | null;
    isDisplayOnly?: boolean;
    onPressDisplay?(): void;
    isPrefilled?: boolean;
    onLayout?(event: LayoutChangeEvent): void;
    style?: StyleProp<ViewStyle>;
  };

export class KinetraValidatingInput extends PureComponent<KinetraValidatingInputProps> {
  private readonly input = createRef<KinetraInput>();
  private readonly display = createRef<View>();

  /**
   * The `display` ref is filled just for a display-only field, so this does nothing for others.
   * Those get their focus from the KinetraInput, which receives the `focus` prop itself.
   */
  override componentDidUpdate({ focus: before }: KinetraValidatingInputProps) {
    if (this.props.focus && !before) this.display.current?.focus();
  }

  focus() {
    this.input.current?.focus();
  }

  /**
   * An error wins over focus, so a field in use with an error keeps the error color.
   */
  private getBorderColor() {
    const { isErrorState, focus } = this.props;
    if (isErrorState) return Theme.colors.error;
    return focus ? Theme.colors.highlight : Theme.colors.common.border;
  }

  /**
   * Without a value the KinetraInput is uncontrolled and keeps what is typed across drawings. A
   * display-only or prefilled field is controlled, and a missing value becomes an empty text so
   * that it stays controlled. A prefilled field therefore needs an owner that passes each change
   * back as `value`.
   */
  override render() {
    // Status props are split off here, so that they go to InputStatus and do not pass through the
    // KinetraInput to the TextInput.
    const { isErrorState, isValidState, isInProgressState, isDropDown, animatedStatusIcons, ...rest } =
      this.props;
    const { focus, errorInfo, isDisplayOnly, onPressDisplay, isPrefilled, onLayout, style, ...field } = rest;
    // The overlay is named after label and value, as in "Country, Spain". If one of them is
    // missing or empty, it is left out together with its comma.
    const { placeholder, value, editable, testID = "" } = field;
    this.componentWillRender();
    return (
      <View style={style} onLayout={onLayout}>
        <View style={[styles.box, { borderColor: this.getBorderColor() }]}>
          <KinetraInput
            {...field}
            ref={this.input}
            value={isDisplayOnly || isPrefilled ? (value ?? "") : undefined}
            focus={focus && !isDisplayOnly}
            editable={!isDisplayOnly && editable !== false}
            aria-invalid={isErrorState}
            aria-hidden={isDisplayOnly}
            tabIndex={isDisplayOnly ? -1 : 0}
            style={[
              styles.text,
              (isErrorState || isValidState || isInProgressState || isDropDown) && styles.marked,
            ]}
          />
          <InputStatus
            {...{ isErrorState, isValidState, isInProgressState, isDropDown, animatedStatusIcons }}
          />
          {isDisplayOnly && (
            <TouchableOpacity
              ref={this.display}
              {...testProps(`${testID} Overlay`)}
              aria-label={[field["aria-label"] ?? placeholder, value].filter(Boolean).join(", ")}
              activeOpacity={1}
              hitSlop={3}
              onPress={onPressDisplay}
              style={StyleSheet.absoluteFill}
            />
          )}
        </View>
        {errorInfo && focus ? <KinetraErrorInfo text={errorInfo} /> : null}
      </View>
    );
  }
}

/**
 * The text takes 44 - 3 - 3 = 38 in the layout, which is the box's 40 less its two borders of 1. A
 * change to one of these numbers needs the others changed too. `marked` widens the right padding
 * from 16 to 36, so that the text keeps clear of the status mark.
 */
const styles = StyleSheet.create({
  box: {
    alignSelf: "stretch",
    height: 40,
    borderWidth: 1,
    borderRadius: 4,
  },
  /** Larger than the box, so that it is easy to hit. */
  text: { height: 44, marginVertical: -3, paddingHorizontal: 16, color: Theme.colors.common.text },
  marked: { paddingRight: 36 },
});
