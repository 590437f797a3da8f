/*
 * Draws a row of joined segments, one of which is selected, each with an icon or a text. The
 * selected index is kept here and starts from `initialState`. A press reports the new index to the
 * owner before storing it. Each segment works out its borders, corners and share of the space from
 * its place, the selection and all the labels.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { getPlatform } from "#phone/platform";
import { KinetraButton } from "../Buttons/KinetraButton";
import { KinetraLabel } from "../Labels/KinetraLabel";

/** If it has only an icon, screen readers need an `aria-label`. */
type ToggleSegment = { label?: string; icon?: ImageSourcePropType; "aria-label"?: string };

export type KinetraToggleButtonProps = {
  buttons?: ToggleSegment[];
  /** Used only when the control is first drawn. */
  initialState?: number;
  /** Not called if the selected segment is pressed again. */
  toggleChanged?(index: number): void;
  /** Changes only how the selected segment looks. */
  disabled?: boolean;
  testID?: string;
  style?: StyleProp<ViewStyle>;
  buttonStyle?: StyleProp<ViewStyle>;
};

/**
 * Brings the height of 32 to 6 + 32 + 6 = 44 for touches. There is none at the sides, where the
 * segments meet.
 */
const SLOP = { top: 6, bottom: 6 };
const NO_BUTTONS: ToggleSegment[] = [];

export class KinetraToggleButton extends PureComponent<KinetraToggleButtonProps, { selectedButton: number }> {
  override state = { selectedButton: this.props.initialState ?? 0 };

  /**
   * The owner cannot refuse the change: whatever the callback returns, the index is stored.
   */
  private select(index: number) {
    if (index === this.state.selectedButton) return;
    this.props.toggleChanged?.(index);
    this.setState({ selectedButton: index });
  }

  /** On iOS two neighbours have one border between them. */
  private getBorders(index: number, isLast: boolean): ViewStyle {
    if (getPlatform() === "android") return { borderWidth: 1 };
    const isAfterSelected = index === this.state.selectedButton + 1;
    return {
      borderTopWidth: 1,
      borderBottomWidth: 1,
      borderLeftWidth: isAfterSelected ? 0 : 1,
      borderRightWidth: isLast ? 1 : 0,
    };
  }

  /** If there is too little room, long texts shrink and short ones stay whole. */
  private renderSegment = ({ label, icon, ...segment }: ToggleSegment, index: number) => {
    const { buttons = NO_BUTTONS, disabled, testID, buttonStyle } = this.props;
    const isSelected = index === this.state.selectedButton;
    const isLast = index === buttons.length - 1;
    // Compares each label with the average length. For "km" and "kilometers" the sum is 12, so the
    // factors are (2 * 2 / 12) ** 4, about 0.01, and (10 * 2 / 12) ** 4, about 7.7: the long one
    // gives way. The sum cannot be 0 where it divides, since that label has at least one letter.
    const letters = buttons.reduce((sum, button) => sum + (button.label?.length ?? 0), 0);
    // An icon is drawn in place of the label, which still serves as key, test id and spoken name.
    // With neither label nor `aria-label`, the second of three is read as "2/3". In the style list
    // later entries win, so `buttonStyle` can override even the selected look.
    return (
      <KinetraButton
        key={label ?? `button_${index}`}
        highlight="none"
        role="radio"
        aria-label={segment["aria-label"] ?? label ?? `${index + 1}/${buttons.length}`}
        aria-checked={isSelected}
        testID={label ? `${testID} ${label}` : testID}
        hitSlop={SLOP}
        onPress={() => this.select(index)}
        style={[
          styles.segment,
          label && { flexShrink: ((label.length * buttons.length) / letters) ** 4 },
          index === 0 && styles.first,
          isLast && styles.last,
          isSelected ? styles.selected : this.getBorders(index, isLast),
          isSelected && disabled && styles.disabled,
          buttonStyle,
        ]}
      >
        {icon ? (
          <Image source={icon} resizeMode="contain" style={styles.icon} />
        ) : (
          <KinetraLabel numberOfLines={1} look="smallTitle" style={isSelected && styles.selectedLabel}>
            {label}
          </KinetraLabel>
        )}
      </KinetraButton>
    );
  };

  override render() {
    this.componentWillRender();
    const { buttons = NO_BUTTONS, style } = this.props;
    return (
      <View role="radiogroup" style={[styles.row, style]}>
        {buttons.map(this.renderSegment)}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * The selected segment's padding of 9 and border of 3 add up to the 12 that others have as
 * padding, so the content shifts by no more than their thin border.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", height: 32, maxWidth: "100%" },
  segment: {
    minWidth: 48,
    flexShrink: 1,
    height: 32,
    paddingHorizontal: 12,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.common.surface,
    borderColor: Theme.colors.common.border,
  },
  first: { borderTopLeftRadius: 16, borderBottomLeftRadius: 16 },
  last: { borderTopRightRadius: 16, borderBottomRightRadius: 16 },
  /** The border marks it in high contrast, which takes the background away. */
  selected: {
    borderWidth: 3,
    paddingHorizontal: 9,
    borderColor: Theme.colors.highlight,
    backgroundColor: Theme.colors.highlight,
  },
  disabled: { borderColor: Theme.colors.common.control, backgroundColor: Theme.colors.common.control },
  icon: { width: 24, height: 24 },
  selectedLabel: { fontFamily: fonts.bold },
});
