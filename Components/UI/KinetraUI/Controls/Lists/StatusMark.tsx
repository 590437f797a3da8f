/*
 * Turns the name of a state into a picture or an animation, and draws nothing for null or a
 * missing type. The keys of `marks` are the source of `DecorationType`, so a new entry extends
 * both the type and the drawing.
 */
import { pictures } from "@ui/Pictures/pictures";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraPulsatingSpinner } from "../Loaders/KinetraPulsatingSpinner";
import { KinetraTickMarkAnimated } from "../Loaders/KinetraTickMarkAnimated";
import { spoken } from "../spoken";

/**
 * 16 high with margins of 4 makes 24, the height of `mark`.
 */
const styles = StyleSheet.create({
  mark: { width: 24, height: 24 },
  exclamation: { width: 24, height: 16, marginVertical: 4 },
});

/**
 * Functions, so that just the chosen mark is created.
 */
const marks = {
  spinner: () => <KinetraPulsatingSpinner size="mediumSmall" />,
  "tick-mark": () => <KinetraTickMarkAnimated style={styles.mark} />,
  "exclamation-mark": () => (
    <Image
      role="img"
      aria-label={spoken.warning}
      source={pictures.exclamation}
      resizeMode="contain"
      style={styles.exclamation}
    />
  ),
  "redCross-mark": () => (
    <Image role="img" aria-label={spoken.warning} source={pictures.ic_error_red} style={styles.mark} />
  ),
};

export type DecorationType = keyof typeof marks;

/**
 * `style` applies only with a type, but the box stays, so the live region already exists when a
 * mark arrives.
 */
type StatusMarkProps = { type?: DecorationType | null; style: StyleProp<ViewStyle> };

/** Shows and tells whether the last change is under way, was successful or has failed. */
export const StatusMark = ({ type, style }: StatusMarkProps) => (
  <View aria-live="polite" style={type && style}>
    {type && marks[type]?.()}
  </View>
);
