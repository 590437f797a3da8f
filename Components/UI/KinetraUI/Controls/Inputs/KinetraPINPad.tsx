/*
 * Draws one numeric field for a PIN and reports the number as soon as the text has the full
 * length. The text lives in state and is shown as a controlled value, so typing and the `clear`
 * prop both work by changing that state.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, TextInput, View, type ViewStyle } from "react-native";
import { withPlainDigits } from "../Numbers/numberText";

export type KinetraPINPadProps = {
  /** Used only when the field is first drawn. */
  digits?: number;
  /** `pin` has no leading zeros, because it is a number. It is -1 if the text is no number. */
  onPinInserted?(pin: number): void;
  editable?: boolean;
  isError?: boolean;
  /** Empties the field each time it is true in new props. */
  clear?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

/**
 * `props` holds the last props seen, so that new props can be told from a mere change of state.
 */
type State = { text: string; props: KinetraPINPadProps | null };

/**
 * Parsing as a decimal number drops leading zeros, so "0042" gives 42.
 */
function readPin(text: string) {
  const pin = Number.parseInt(withPlainDigits(text), 10);
  return Number.isNaN(pin) ? -1 : pin;
}

export class KinetraPINPad extends PureComponent<KinetraPINPadProps, State> {
  override state: State = { text: "", props: null };
  /**
   * Fixed for the life of the component, so the maximum length, the width and the check for a full
   * PIN agree.
   */
  private readonly digits = this.props.digits ?? 4;

  /**
   * React calls this after `setState` too, then with the same props object. Without the
   * comparison, a `clear` that is still true would wipe out each typed digit at once.
   */
  static getDerivedStateFromProps(props: KinetraPINPadProps, state: State) {
    if (props === state.props) return null;
    return { props, text: props.clear ? "" : state.text };
  }

  private change = (text: string) => {
    this.setState({ text });
    // Runs on each change that ends at the full length: with four digits, deleting the last one
    // and typing it again reports a second time.
    if (text.length === this.digits) this.props.onPinInserted?.(readPin(text));
  };

  override render() {
    const { editable = true, isError, testID = "PinPad", style } = this.props;
    const { error, highlight } = Theme.colors;
    return (
      <View style={[styles.line, { borderBottomColor: isError ? error : highlight }, style]}>
        <TextInput
          {...testProps(testID)}
          aria-label="PIN"
          aria-invalid={isError}
          autoFocus
          editable={editable}
          keyboardType="numeric"
          maxLength={this.digits}
          underlineColorAndroid="transparent"
          value={this.state.text}
          onChangeText={this.change}
          style={[styles.field, { width: 24 * this.digits }]}
        />
      </View>
    );
  }
}

const styles = StyleSheet.create({
  line: { alignSelf: "center", borderBottomWidth: 2 },
  field: {
    height: 48,
    fontFamily: KinetraFonts.getDefault().book,
    fontSize: 24,
    color: Theme.colors.common.text,
    textAlign: "center",
  },
});
