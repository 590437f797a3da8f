/*
 * Draws an underlined label that opens a web address or runs a handler when pressed.
 */
import { LinkProvider } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { KinetraLabel } from "./KinetraLabel";

export type KinetraWebLinkProps = {
  children?: string;
  url?: string;
  /** Called in place of opening `url`. */
  onPress?(): void;
  style?: StyleProp<TextStyle>;
  testID?: string;
};

export class KinetraWebLink extends PureComponent<KinetraWebLinkProps> {
  /**
   * The handler wins if both are given, so `url` is then not opened.
   */
  private open = () => {
    const { url, onPress } = this.props;
    if (onPress) onPress();
    else if (url) LinkProvider.openURL(url);
  };

  /**
   * With neither `url` nor `onPress` the label gets no handler, so it has no link role and cannot
   * be pressed, though it is still underlined.
   */
  override render() {
    const { children, url, onPress, style, testID } = this.props;
    return (
      <KinetraLabel
        testID={testID}
        onPress={url || onPress ? this.open : undefined}
        look="note"
        style={[styles.link, style]}
      >
        {children}
      </KinetraLabel>
    );
  }
}

/**
 * Applied after KinetraLabel's own styles, so the normal text color replaces the quiet one of
 * pressable labels.
 */
const styles = StyleSheet.create({
  link: {
    color: Theme.colors.common.text,
    textDecorationLine: "underline",
    textDecorationStyle: "solid",
  },
});
