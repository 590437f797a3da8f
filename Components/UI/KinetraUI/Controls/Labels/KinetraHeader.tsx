/*
 * Draws a page header as a row of three parts: a back button, a middle with icon and title, and a
 * right button with text, icon or both. Both side buttons are drawn even when they have nothing to
 * show, and the handlers decide whether they can be pressed.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  TouchableOpacity,
  View,
  type ViewStyle,
} from "react-native";
import { spoken } from "../spoken";
import { KinetraLabel } from "./KinetraLabel";

export type KinetraHeaderProps = {
  title?: string;
  titleIcon?: ImageSourcePropType;
  /** Without it, there is no back arrow. */
  onBack?(): void;
  rightText?: string;
  rightButtonIcon?: ImageSourcePropType;
  /** Read out by screen readers if the right button is only an icon. */
  rightButtonLabel?: string;
  /** Without it, the right text is dimmed. */
  onRightButtonPressed?(): void;
  /** Test id of the back button. */
  testID?: string;
  style?: StyleProp<ViewStyle>;
};

export class KinetraHeader extends PureComponent<KinetraHeaderProps> {
  /**
   * Without `onBack` the button stays as an empty, disabled area 60 wide. Leaving it out would let
   * the title slide to the left.
   */
  private renderLeft() {
    // The handler is wrapped, so that `onBack` is called without the press event.
    const { onBack, testID = "backButton" } = this.props;
    return (
      <TouchableOpacity
        {...testProps(testID)}
        aria-label={onBack && spoken.back}
        disabled={!onBack}
        onPress={onBack && (() => onBack())}
        style={styles.left}
      >
        {onBack && <Image source={pictures.ic_back} style={styles.icon} />}
      </TouchableOpacity>
    );
  }

  /**
   * Keeps a width of at least 60 like the left side, so the title is centered in the header as
   * long as the right side does not need more room.
   */
  private renderRight() {
    // Without a handler the button is disabled, but just the text is dimmed; an icon looks the
    // same either way. The text is preferred to `rightButtonLabel` as the spoken name.
    const { rightText, rightButtonIcon, rightButtonLabel, onRightButtonPressed: onPress } = this.props;
    return (
      <TouchableOpacity
        {...testProps("nextButton")}
        aria-label={rightText ?? rightButtonLabel}
        disabled={!onPress}
        onPress={onPress && (() => onPress())}
        style={styles.right}
      >
        {rightText ? (
          <KinetraLabel
            numberOfLines={2}
            look="smallTitle"
            style={[styles.rightText, !onPress && styles.unavailable]}
          >
            {rightText}
          </KinetraLabel>
        ) : null}
        {rightButtonIcon && <Image source={rightButtonIcon} style={styles.icon} />}
      </TouchableOpacity>
    );
  }

  /**
   * The heading is left out when there is no title or an empty one, so that screen readers do not
   * meet an empty heading.
   */
  override render() {
    const { title, titleIcon, style } = this.props;
    return (
      <View style={[styles.header, style]}>
        {this.renderLeft()}
        <View style={styles.middle}>
          {titleIcon && <Image source={titleIcon} style={styles.icon} />}
          {title ? (
            <KinetraLabel role="heading" numberOfLines={3} look="subheading" style={styles.title}>
              {title}
            </KinetraLabel>
          ) : null}
        </View>
        {this.renderRight()}
      </View>
    );
  }
}

/**
 * Heights are minimums, so that larger texts can stretch the header: three title lines of 18 take
 * 54 and still fit into 56. The right side may grow to 45%, so in a header 400 wide it takes up to
 * 180, and 400 - 60 - 180 = 160 remain for the middle. `flexShrink` lets a long title wrap beside
 * its icon instead of pushing it out.
 */
const styles = StyleSheet.create({
  header: {
    flexDirection: "row",
    minHeight: 56,
    borderBottomWidth: 1,
    borderBottomColor: Theme.colors.common.gray,
  },
  left: { width: 60, minHeight: 56, alignItems: "center", justifyContent: "center" },
  middle: { flex: 1, flexDirection: "row", alignItems: "center", justifyContent: "center", gap: 8 },
  right: {
    minWidth: 60,
    maxWidth: "45%",
    paddingLeft: 8,
    paddingRight: 16,
    alignItems: "flex-end",
    justifyContent: "center",
  },
  icon: { width: 24, height: 24 },
  title: { flexShrink: 1, lineHeight: 18, textAlign: "center" },
  rightText: { textAlign: "right" },
  unavailable: { opacity: 0.5 },
});
