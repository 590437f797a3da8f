/*
 * Lets the user type a number or move it by steps. Typing and the step buttons both end in
 * changeText, which stores the text, checks it against the limits and calls onChangeValue. When
 * the owner passes a number back as value, getDerivedStateFromProps decides whether the text stays
 * as typed or is written anew by the formatter. Reading and stepping are left to numberText,
 * layout and colours to looks.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { createRef } from "react";
import { type LayoutChangeEvent, type StyleProp, TextInput, View, type ViewStyle } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { layouts, type NumberMode, type NumberTheme, styles, themes } from "./looks";
import { type NumberLimits, readNumber, stepNumber } from "./numberText";
import { StepButton } from "./StepButton";
import { UnitInField } from "./UnitInField";

export type KinetraInputNumberProps = NumberLimits & {
  value?: number | null;
  /**
   * Its text is read back by readNumber after a step, so it has to be written in a way that
   * readNumber understands.
   */
  formatter(value: number): string;
  step: number;
  /** `value` is null if the text is no valid number. A typed one may not be complete yet. */
  onChangeValue(value: number | null, isTyped: boolean): void;
  unit: string;
  mode?: NumberMode;
  theme?: NumberTheme;
  autoFocus?: boolean;
  focus?: boolean;
  disabled?: boolean;
  maxLength?: number;
  onFocus?(): void;
  onBlur?(): void;
  onLayout?(event: LayoutChangeEvent): void;
  /** Only in "formInlineMode": there the unit can be pressed. */
  onPressUnit?(): void;
  testID?: string;
  /** Read out by screen readers. The default is the unit. */
  "aria-label"?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * Here value is the last prop seen, not the number typed; comparing it with the next prop shows
 * whether the owner changed it.
 */
type State = { text: string; value?: number | null; invalid: boolean; hasFocus: boolean };

export class KinetraInputNumber extends PureComponent<KinetraInputNumberProps, State> {
  override state: State = { text: "", invalid: false, hasFocus: false };
  private readonly field = createRef<TextInput>();

  /** Keeps the user's text if the owner passes the same number back. */
  static getDerivedStateFromProps({ value, formatter }: KinetraInputNumberProps, state: State) {
    if (Object.is(value, state.value)) return null;
    // A null leaves the text alone, because the owner is also told null for input out of range:
    // typing 5 on the way to 50, with a minimum of 10, must not clear the field.
    if (value == null) return { value };
    // With "62." in the field and 62 passed back, the text stays, so the user can go on to a
    // decimal; a value of 70 would replace it with formatter(70).
    const isTyped = value === readNumber(state.text);
    return { value, text: isTyped ? state.text : formatter(value), invalid: false };
  }

  override componentDidUpdate(previous: KinetraInputNumberProps) {
    // Acts on a change of the prop alone, undefined counting as false; otherwise unrelated updates
    // would move the focus too.
    if (Boolean(this.props.focus) === Boolean(previous.focus)) return;
    if (this.props.focus) this.field.current?.focus();
    else this.field.current?.blur();
  }

  isFocused() {
    return Boolean(this.field.current?.isFocused());
  }

  private typeText = (text: string) => this.changeText(text, true);

  private changeText(text: string, isTyped: boolean) {
    const { minValue, maxValue, onChangeValue } = this.props;
    const number = readNumber(text);
    const invalid = number === null || number < minValue || number > maxValue;
    // Stored before the owner is told, so that a number passed back at once is compared with the
    // new text.
    this.setState({ text, invalid });
    onChangeValue(invalid ? null : number, isTyped);
  }

  private changeBy(step: number) {
    // Starts from the text, not from the value prop, which may be null while the text is out of
    // range. The result is formatted and read again, so the owner gets the number as it is shown:
    // with one decimal, 62.37 and a step of 0.1 give 62.4.
    const number = stepNumber(readNumber(this.state.text), step, this.props);
    this.changeText(this.props.formatter(number), false);
  }

  private focused = () => {
    this.setState({ hasFocus: true });
    this.props.onFocus?.();
  };

  private blurred = () => {
    this.setState({ hasFocus: false });
    this.props.onBlur?.();
  };

  private decrement = () => this.changeBy(-this.props.step);
  private increment = () => this.changeBy(this.props.step);

  private pressUnit = () => {
    const { onPressUnit } = this.props;
    if (!onPressUnit) return this.field.current?.focus();
    this.field.current?.blur();
    onPressUnit();
  };

  override render() {
    const { mode, theme, unit, autoFocus = true, disabled, maxLength, testID = "", ...rest } = this.props;
    const { text, invalid, hasFocus } = this.state;
    const layout = layouts[mode ?? "cardMode"] ?? layouts.cardMode;
    const colors = themes[theme ?? "light"];
    const button = { layout, colors, disabled, change: `${rest.formatter(rest.step)} ${unit}` };
    this.componentWillRender();
    return (
      <View style={rest.style} onLayout={rest.onLayout}>
        <View style={[styles.row, layout.row]}>
          <StepButton {...button} sign="−" testID={`${testID}_Decrement`} onPress={this.decrement} />
          <View style={[styles.box, colors.box, hasFocus && styles.focused, invalid && styles.invalid]}>
            <TextInput
              {...testProps(`${testID}_InputField`)}
              ref={this.field}
              aria-label={rest["aria-label"] ?? unit}
              aria-invalid={invalid}
              // Figures above their unit are large already.
              allowFontScaling={layout.isUnitInField}
              value={text}
              onChangeText={this.typeText}
              onFocus={this.focused}
              onBlur={this.blurred}
              autoFocus={autoFocus}
              editable={!disabled}
              maxLength={maxLength}
              inputMode="decimal"
              underlineColorAndroid="transparent"
              style={[styles.field, layout.text, { color: disabled ? colors.disabledText : colors.text }]}
            />
            {layout.isUnitInField && (
              <UnitInField
                unit={unit}
                colors={colors}
                testID={testID}
                onPress={layout.isUnitPressable ? this.pressUnit : undefined}
              />
            )}
          </View>
          <StepButton {...button} sign="+" testID={`${testID}_Increment`} onPress={this.increment} />
        </View>
        {!layout.isUnitInField && (
          <KinetraLabel testID={`${testID}_Unit`} style={[styles.unitBelow, { color: colors.text }]}>
            {unit}
          </KinetraLabel>
        )}
      </View>
    );
  }
}
