/*
 * Puts an icon into a round KinetraButton that fades when touched, and uses the one `name` both as
 * test id and as spoken label.
 */
import { Theme } from "@ui/Theme/Theme";
import { Image, type ImageSourcePropType, type StyleProp, StyleSheet, type ViewStyle } from "react-native";
import { KinetraButton } from "./KinetraButton";

export type RoundIconButtonProps = {
  onPress?(): void;
  /** For dark pages. */
  useDarkTheme?: boolean;
  style?: StyleProp<ViewStyle>;
};

type Props = RoundIconButtonProps & {
  name: string;
  icon: ImageSourcePropType;
  /** For a button that switches something on and off. */
  isOn?: boolean;
};

/**
 * Leaving out isOn makes a plain button. Passing false still makes a switch, one that is announced
 * as off, so callers must not use false to mean "not a switch".
 */
export function RoundIconButton({ name, icon, isOn, onPress, useDarkTheme, style }: Props) {
  const { buttonRound, buttonRoundDark } = Theme.styles;
  return (
    <KinetraButton
      highlight="opacity"
      testID={name}
      aria-label={name}
      role={isOn === undefined ? "button" : "switch"}
      aria-checked={isOn}
      onPress={onPress}
      style={[useDarkTheme ? buttonRoundDark : buttonRound, style]}
    >
      <Image source={icon} style={styles.icon} />
    </KinetraButton>
  );
}

const styles = StyleSheet.create({ icon: { width: 24, height: 24 } });
