/*
 * Draws text in the app's font and, given `onPress`, turns it into a link with its own look and
 * role. Styles are layered from the base look over the named `look` and the owner's style to those
 * set by `setNativeProps`, and later ones win.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import { type StyleProp, StyleSheet, Text, type TextProps, type TextStyle } from "react-native";

export type KinetraLabelProps = Pick<
  TextProps,
  | "children"
  | "numberOfLines"
  | "ellipsizeMode"
  | "allowFontScaling"
  | "onLayout"
  | "role"
  | "aria-live"
  | "aria-hidden"
> & {
  look?: keyof typeof textLooks;
  style?: StyleProp<TextStyle>;
  onPress?(): void;
  testID?: string;
};

/** Use it for all texts of the app. */
export class KinetraLabel extends PureComponent<KinetraLabelProps, { nativeProps?: TextProps }> {
  override state: { nativeProps?: TextProps } = {};

  /** Changes the text without drawing its owner again. */
  setNativeProps(nativeProps: TextProps) {
    // Replaces what an earlier call set, without merging: a call with just a style drops a text
    // set before. What is set here also wins over props that the owner passes later, until the
    // next call.
    this.setState({ nativeProps });
  }

  override render() {
    // The `link` role comes before the spread, so an owner can replace it, for example with
    // `heading`. The handler is wrapped to keep the press event from the owner.
    const { look, style, onPress, testID, ...text } = this.props;
    const { nativeProps } = this.state;
    return (
      <Text
        role={onPress && "link"}
        {...text}
        {...(testID && testProps(testID))}
        {...nativeProps}
        onPress={onPress && (() => onPress())}
        suppressHighlighting
        style={[
          onPress ? styles.pressable : styles.plain,
          look && textLooks[look],
          style,
          nativeProps?.style,
        ]}
      />
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  plain: { fontFamily: fonts.book, color: "#000000" },
  pressable: {
    fontFamily: fonts.bold,
    color: Theme.colors.common.quietText,
    // Makes the link easier to hit, without taking more room on the screen.
    paddingVertical: 15,
    marginVertical: -15,
  },
});
