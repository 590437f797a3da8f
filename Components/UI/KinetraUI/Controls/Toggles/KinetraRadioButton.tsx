/*
 * Draws a wrapping row of radio options and keeps the index of the selected one. A press reports
 * the new index to the owner and stores it here, so it works with or without an owner that passes
 * `selected`. When new props arrive, a given `selected` replaces the stored index.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import {
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraRadioButtonProps = {
  options?: string[];
  selected?: number;
  /** Not called if the selected option is pressed again. */
  onSelectionChanged?(index: number): void;
  /** Space after each option. */
  margins?: (number | null | undefined)[];
  testId?: string;
  /** Read out by screen readers. */
  "aria-label"?: string;
  onLayout?(event: LayoutChangeEvent): void;
  style?: StyleProp<ViewStyle>;
};

type State = { selected: number; props: KinetraRadioButtonProps | null };

/**
 * Matches the gaps: 12 below one row and 12 above the next fill the `rowGap` of 24, and 8 + 8 fill
 * the default margin of 16. Larger values would make neighbours overlap.
 */
const SLOP = { top: 12, bottom: 12, left: 8, right: 8 };

/** A row of options. One of them is selected. */
export class KinetraRadioButton extends PureComponent<KinetraRadioButtonProps, State> {
  override state: State = { selected: 0, props: null };

  /**
   * After the user has picked 2, an owner that draws again with `selected` 0 brings back 0, and
   * one that leaves it out keeps 2. A mere `setState` has the same props object and changes
   * nothing here.
   */
  static getDerivedStateFromProps(props: KinetraRadioButtonProps, state: State) {
    return props === state.props ? null : { props, selected: props.selected ?? state.selected };
  }

  private select(index: number) {
    if (index === this.state.selected) return;
    this.props.onSelectionChanged?.(index);
    this.setState({ selected: index });
  }

  /**
   * The text is the key, so options must differ in their texts. With the testId "Unit", the option
   * "km" gets "Unit: km"; without one, just "km".
   */
  private renderOption = (text: string, index: number) => {
    const { margins, testId } = this.props;
    const isSelected = index === this.state.selected;
    // A margin that is null or missing becomes 16, while 0 stays 0.
    return (
      <TouchableWithoutFeedback
        key={text}
        {...testProps(testId ? `${testId}: ${text}` : text)}
        role="radio"
        aria-checked={isSelected}
        hitSlop={SLOP}
        onPress={() => this.select(index)}
      >
        <View style={[styles.option, { marginRight: margins?.[index] ?? 16 }]}>
          <View style={[styles.circle, isSelected && styles.selected]} />
          <KinetraLabel look="note" style={styles.text}>
            {text}
          </KinetraLabel>
        </View>
      </TouchableWithoutFeedback>
    );
  };

  override render() {
    const { options = [], testId, onLayout, style } = this.props;
    return (
      <View
        {...(testId && testProps(testId))}
        role="radiogroup"
        aria-label={this.props["aria-label"]}
        onLayout={onLayout}
        style={[styles.row, style]}
      >
        {options.map(this.renderOption)}
      </View>
    );
  }
}

/**
 * The selected dot is what the thick border leaves free: 20 - 2 * 8 = 4. Unselected, the inner
 * circle is 20 - 2 * 2 = 16 wide.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", flexWrap: "wrap", rowGap: 24 },
  option: { flexDirection: "row", alignItems: "center", maxWidth: "100%" },
  circle: {
    width: 20,
    height: 20,
    borderRadius: 10,
    borderWidth: 2,
    borderColor: Theme.colors.common.control,
    backgroundColor: Theme.colors.common.surface,
  },
  selected: {
    borderWidth: 8,
    borderColor: Theme.colors.highlight,
    backgroundColor: Theme.colors.common.text,
  },
  text: { flexShrink: 1, marginLeft: 8, color: Theme.colors.common.text },
});
