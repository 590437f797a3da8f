/*
 * Wraps its children in one of three React Native touchables, chosen by `highlight`, with the
 * underlay as the default. All three get the same accessibility props, test id and press handler.
 * They differ in how they respond to a touch and in which element carries the style.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import {
  type Insets,
  type StyleProp,
  StyleSheet,
  TouchableHighlight,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
  type ViewProps,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraButtonProps = Pick<
  ViewProps,
  "role" | "aria-label" | "aria-checked" | "aria-expanded" | "aria-selected" | "onLayout"
> & {
  /** A plain text gets the usual style of button texts. */
  children?: ReactNode;
  fontSize?: number;
  onPress?(): void;
  highlight?: "underlay" | "opacity" | "none";
  underlayColor?: string;
  activeOpacity?: number;
  /** Does not change how the button looks. */
  disabled?: boolean;
  hitSlop?: number | Insets;
  "aria-haspopup"?: "dialog" | "menu";
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

/** A button that is 36 high can be pressed this far outside its edge, which makes it large enough for a thumb. */
const SLOP = 4;

export class KinetraButton extends PureComponent<KinetraButtonProps> {
  private renderFace() {
    const { children, fontSize } = this.props;
    // Only a single string is wrapped in a label. JSX that mixes text with an expression yields an
    // array, which is returned as it is, so such a caller has to supply its own label.
    if (typeof children !== "string") return children;
    return <KinetraLabel style={[styles.text, { fontSize: fontSize || 14 }]}>{children}</KinetraLabel>;
  }

  override render() {
    // Children and fontSize are taken out because renderFace uses them. What remains in
    // `touchable`, such as `disabled` and the aria props, is passed on unchanged.
    const {
      children: _,
      fontSize: __,
      highlight,
      underlayColor = "#7aa920",
      activeOpacity = 0.2,
      testID,
      onPress,
      style,
      ...touchable
    } = this.props;
    // Later entries win: a hitSlop from the caller replaces the default.
    const area = {
      hitSlop: SLOP,
      ...touchable,
      ...(testID && testProps(testID)),
      // Calls the handler without the press event, so a function with optional parameters does not
      // receive the event by accident.
      onPress: () => onPress?.(),
    };
    // TouchableWithoutFeedback draws no view of its own, so the style has to go on the View inside
    // it.
    if (highlight === "none")
      return (
        <TouchableWithoutFeedback {...area}>
          <View style={style}>{this.renderFace()}</View>
        </TouchableWithoutFeedback>
      );
    if (highlight === "opacity")
      return (
        <TouchableOpacity {...area} activeOpacity={activeOpacity} style={style}>
          {this.renderFace()}
        </TouchableOpacity>
      );
    // TouchableHighlight accepts exactly one child, and the View provides it whatever the face
    // consists of.
    return (
      <TouchableHighlight {...area} underlayColor={underlayColor} style={style}>
        <View>{this.renderFace()}</View>
      </TouchableHighlight>
    );
  }
}

const styles = StyleSheet.create({
  text: { fontFamily: KinetraFonts.getDefault().bold, color: Theme.colors.common.text, textAlign: "center" },
});
