/*
 * Draws a switch whose position comes entirely from `isOn`. A press only calls `onToggled`, and
 * the knob moves once the owner has passed the new value.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, TouchableWithoutFeedback, View, type ViewStyle } from "react-native";

export type KinetraToggleProps = {
  isOn: boolean;
  /** The owner has to change `isOn`. */
  onToggled(): void;
  disabled?: boolean;
  "aria-label"?: string;
  testID?: string;
  containerStyle?: StyleProp<ViewStyle>;
};

/**
 * Raises the height that reacts to touch from 24 to 10 + 24 + 10 = 44.
 */
const SLOP = { top: 10, bottom: 10 };

export class KinetraToggle extends PureComponent<KinetraToggleProps> {
  override render() {
    const { isOn, onToggled, disabled, testID, containerStyle } = this.props;
    // The test id contains the state, such as "Sound Toggle On", so it changes with each switch.
    return (
      <TouchableWithoutFeedback
        {...(testID && testProps(`${testID} Toggle ${isOn ? "On" : "Off"}`))}
        role="switch"
        aria-label={this.props["aria-label"]}
        aria-checked={isOn}
        disabled={disabled}
        hitSlop={SLOP}
        onPress={() => onToggled()}
      >
        <View style={[styles.track, isOn && styles.trackOn, containerStyle]}>
          <View style={[styles.knob, isOn && styles.knobOn]} />
        </View>
      </TouchableWithoutFeedback>
    );
  }
}

/**
 * The knob keeps 2 from either end: it starts at 2 when off and ends at 28 + 18 = 46 of 48 when
 * on. Vertically, 3 + 18 + 3 fill the 24.
 */
const styles = StyleSheet.create({
  track: { width: 48, height: 24, borderRadius: 12, backgroundColor: Theme.colors.common.border },
  trackOn: { backgroundColor: Theme.colors.highlight },
  knob: {
    position: "absolute",
    top: 3,
    left: 2,
    width: 18,
    height: 18,
    borderRadius: 9,
    backgroundColor: Theme.colors.common.surface,
    boxShadow: "0 1px 2px rgba(0, 0, 0, 0.3)",
  },
  knobOn: { left: 28 },
});
