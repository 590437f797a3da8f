/*
 * Draws one row of a list: an optional icon, the title and subtitle, a status mark, an optional
 * help button and whatever `action` asks for at the right end. The row keeps no state of its own.
 * The position of the switch and the mark come in as props and presses go out through the
 * callbacks, so the owner has to pass new props before anything looks different.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { IS_TEST_MODE, testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { textLooks } from "@ui/Theme/textLooks";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  type TextStyle,
  TouchableOpacity,
  TouchableWithoutFeedback,
  View,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { spoken } from "../spoken";
import { KinetraToggle } from "../Toggles/KinetraToggle";
import { type DecorationType, StatusMark } from "./StatusMark";

export type KinetraListItemProps = {
  title: string;
  subtitle?: string;
  subtitleViewNumberOfLines?: number;
  icon?: ImageSourcePropType;
  /**
   * Replaces the default icon style altogether, its size and right margin included.
   */
  iconStyle?: StyleProp<ImageStyle>;
  /**
   * Replaces the default title style in the same way, so the bottom margin of 2 is lost as well.
   */
  listItemTitleStyle?: StyleProp<TextStyle>;
  /** What is at the right end: nothing, an arrow or a switch. */
  action: "click" | "nextScreen" | "toggle";
  onItemClicked?(): void;
  isToggleOn?: boolean;
  onToggled?(): void;
  hasInfo?: boolean;
  onInfoClicked?(): void;
  decorationType?: DecorationType | null;
  disabled?: boolean;
  testID?: string;
};

export class KinetraListItem extends PureComponent<KinetraListItemProps> {
  /**
   * Draws the right end. "click" gives nothing, and the arrow is a mere picture whose press is
   * handled by the row. The switch has no text beside it that belongs to it alone, so it is given
   * the title as its label.
   */
  private renderAction() {
    const { action, title, isToggleOn = false, onToggled, disabled, testID } = this.props;
    if (action === "nextScreen") return <Image source={pictures.ic_arrow_grey} style={styles.arrow} />;
    if (action !== "toggle") return null;
    return (
      <View style={styles.mark}>
        <KinetraToggle
          aria-label={title}
          isOn={isToggleOn}
          onToggled={() => onToggled?.()}
          disabled={disabled}
          testID={testID}
        />
      </View>
    );
  }

  /**
   * `disabled` dims the row and goes to both the row's press and the switch, but the help button
   * does not receive it and still responds. Without `onItemClicked` the row is neither focusable
   * nor one element for screen readers, so the parts inside are reached one by one.
   */
  override render() {
    // An empty subtitle counts as none. It is tested with a ternary because `&&` would hand the
    // empty string itself to the View, and React Native wants strings inside a text.
    const { title, subtitle, icon, iconStyle, hasInfo, decorationType, disabled, testID } = this.props;
    const { action, onItemClicked } = this.props;
    this.componentWillRender();
    return (
      <TouchableWithoutFeedback
        accessible={!IS_TEST_MODE && onItemClicked !== undefined}
        focusable={onItemClicked !== undefined}
        disabled={disabled}
        onPress={onItemClicked}
      >
        <View {...(testID && testProps(testID))} style={[styles.row, disabled && styles.disabled]}>
          {icon && <Image source={icon} style={iconStyle ?? styles.icon} />}
          <View aria-live={action === "toggle" ? "polite" : undefined} style={styles.texts}>
            <KinetraLabel
              numberOfLines={3}
              style={this.props.listItemTitleStyle ?? [textLooks.subheading, styles.title]}
            >
              {title}
            </KinetraLabel>
            {subtitle ? (
              <KinetraLabel numberOfLines={this.props.subtitleViewNumberOfLines} look="caption">
                {subtitle}
              </KinetraLabel>
            ) : null}
          </View>
          <StatusMark type={decorationType} style={styles.mark} />
          {hasInfo && (
            <TouchableOpacity
              aria-label={spoken.help}
              hitSlop={SLOP}
              onPress={this.props.onInfoClicked}
              style={styles.mark}
            >
              <Image source={pictures.ic_help} style={styles.info} />
            </TouchableOpacity>
          )}
          {this.renderAction()}
        </View>
      </TouchableWithoutFeedback>
    );
  }
}

/**
 * Widens the touch area of the help button: 24 points of picture and 10 on either side make 44 by
 * 44.
 */
const SLOP = { top: 10, bottom: 10, left: 10, right: 10 };

/**
 * `texts` takes all the free width and so pushes the marks to the right end. The row has a minimum
 * height only, so that it can grow with a title of three lines.
 */
const styles = StyleSheet.create({
  row: {
    minHeight: 64,
    marginHorizontal: 16,
    paddingVertical: 14,
    flexDirection: "row",
    alignItems: "center",
    borderBottomWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  disabled: { opacity: 0.5 },
  icon: { width: 24, height: 24, marginRight: 12 },
  texts: { flex: 1 },
  title: { marginBottom: 2 },
  mark: { marginLeft: 12 },
  info: { width: 24, height: 24 },
  arrow: { width: 30, height: 30 },
});
