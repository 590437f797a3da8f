/*
 * Draws a box with a tick and a label beside it. The box changes its own state at a press and then
 * tells the owner. New props from the owner replace that state, so an owner that draws again has
 * to pass the current value. Only the box reacts to presses, not the label.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import type { ReactNode } from "react";
import {
  Image,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraCheckBoxProps = {
  /** Not only at first: the box takes this value each time its owner draws it. */
  initialChecked?: boolean;
  onChange?(checked: boolean): void;
  children?: ReactNode;
  fontSize?: number;
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

type State = { checked: boolean; pressed: boolean; props: KinetraCheckBoxProps | null };

/**
 * Adds to the 24 by 24 box on each side: 10 + 24 + 10 = 44.
 */
const SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

let made = 0;

export class KinetraCheckBox extends PureComponent<KinetraCheckBoxProps, State> {
  override state: State = { checked: false, pressed: false, props: null };
  /**
   * Numbered for each instance, as `aria-labelledby` finds the label by this id and two boxes must
   * not share one.
   */
  private readonly labelId = `checkBoxLabel${++made}`;

  /**
   * Runs after `setState` too. The props object is then the same, so the user's tick stays. With a
   * new object, `initialChecked` wins, and a missing one clears the tick.
   */
  static getDerivedStateFromProps(props: KinetraCheckBoxProps, state: State) {
    return props === state.props ? null : { props, checked: props.initialChecked ?? false };
  }

  /**
   * The owner gets the new value, not the old one. If it draws again without storing it, the box
   * falls back to `initialChecked`.
   */
  private toggle = () => {
    const checked = !this.state.checked;
    this.setState({ checked });
    this.props.onChange?.(checked);
  };

  private getPicture() {
    const { checked, pressed } = this.state;
    if (checked) return pressed ? pictures.checkbox_selected_pressed : pictures.checkbox_selected;
    return pressed ? pictures.checkbox_pressed : pictures.checkbox_normal;
  }

  override render() {
    const { children, fontSize, disabled, testID = "Check Box", style } = this.props;
    // Without a size, or with 0, the label keeps its own.
    const size: TextStyle | undefined = fontSize ? { fontSize } : undefined;
    return (
      <View style={[styles.row, style]}>
        <TouchableWithoutFeedback
          {...testProps(testID)}
          role="checkbox"
          aria-checked={this.state.checked}
          aria-labelledby={this.labelId}
          disabled={disabled}
          hitSlop={SLOP}
          onPressIn={() => this.setState({ pressed: true })}
          onPressOut={() => this.setState({ pressed: false })}
          onPress={this.toggle}
        >
          <View style={styles.box}>
            <Image source={this.getPicture()} style={styles.box} />
          </View>
        </TouchableWithoutFeedback>
        <View nativeID={this.labelId} style={styles.label}>
          <KinetraLabel style={size}>{children}</KinetraLabel>
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "flex-start" },
  box: { width: 24, height: 24 },
  label: { flex: 1, marginLeft: 8, marginTop: 4 },
});
