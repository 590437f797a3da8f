/*
 * Draws a small underlined text that can be pressed. The given style is split in two: one part
 * goes to the label, the rest to the pressable area around it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { type StyleProp, StyleSheet, type TextStyle, TouchableOpacity } from "react-native";
import { getPlatform } from "#phone/platform";
import { filterStyle } from "./filterStyle";
import { KinetraLabel } from "./KinetraLabel";

export type KinetraActionLinkProps = {
  children: string;
  onPress?(): void;
  /** Text styles apply to the text, all others to the area that can be pressed. */
  style?: StyleProp<TextStyle>;
  testID?: string;
};

/**
 * A text property missing from this list ends up on the pressable area, where it does not change
 * the text.
 */
const TEXT_PROPERTIES = ["color", "font", "fontSize", "fontFamily"];
/**
 * Extends the area that reacts to a finger without changing the layout, since text of size 11 is
 * hard to hit.
 */
const SLOP = { top: 16, bottom: 16, left: 8, right: 8 };

export class KinetraActionLink extends PureComponent<KinetraActionLinkProps> {
  override render() {
    const { children, onPress, style, testID } = this.props;
    const { filtered, remaining } = filterStyle(style, TEXT_PROPERTIES);
    // The test id goes on the pressable area on iOS and on the label elsewhere, so it is not set
    // twice.
    const isIos = getPlatform() === "ios";
    return (
      <TouchableOpacity
        {...(testID && isIos && testProps(testID))}
        hitSlop={SLOP}
        onPress={() => onPress?.()}
        style={remaining}
      >
        <KinetraLabel testID={isIos ? undefined : testID} style={[styles.text, filtered]}>
          {children}
        </KinetraLabel>
      </TouchableOpacity>
    );
  }
}

const styles = StyleSheet.create({ text: { fontSize: 11, textDecorationLine: "underline" } });
