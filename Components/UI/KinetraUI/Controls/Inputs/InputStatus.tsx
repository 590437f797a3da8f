/*
 * Draws the state marks of an input on a layer that covers it. The flags are tested one by one, so
 * two that are set together draw two marks in the same corner; just the list arrow gives way to an
 * error. Errors and ticks can grow into view, while the spinner and the arrow ignore that setting.
 */
import { pictures } from "@ui/Pictures/pictures";
import { Image, StyleSheet, View } from "react-native";
import { KinetraExpandingIcon } from "../Buttons/KinetraExpandingIcon";
import { KinetraPulsatingSpinner } from "../Loaders/KinetraPulsatingSpinner";
import { spoken } from "../spoken";

export type InputStatusProps = {
  isErrorState?: boolean;
  isValidState?: boolean;
  isInProgressState?: boolean;
  isDropDown?: boolean;
  /** Lets the icons grow when they appear. */
  animatedStatusIcons?: boolean;
};

const POP_IN = 300;

/** The icon at the right end of an input: wrong, valid, in progress, or a list that can be opened. */
export function InputStatus(props: InputStatusProps) {
  const { isErrorState, isValidState, isInProgressState, isDropDown, animatedStatusIcons } = props;
  const popIn = (icon: "error" | "tick") => (
    <KinetraExpandingIcon icon={icon} duration={POP_IN} style={styles.mark} />
  );
  return (
    <View style={[StyleSheet.absoluteFill, styles.marks]}>
      {isErrorState &&
        (animatedStatusIcons ? (
          popIn("error")
        ) : (
          <Image role="img" aria-label={spoken.warning} source={pictures.exclamation} style={styles.error} />
        ))}
      {isValidState &&
        (animatedStatusIcons ? (
          popIn("tick")
        ) : (
          <Image role="img" aria-label={spoken.done} source={pictures.ic_tick_green} style={styles.mark} />
        ))}
      {isInProgressState && <KinetraPulsatingSpinner size="mediumSmall" revsPerSec={3} style={styles.mark} />}
      {isDropDown && !isErrorState && <Image source={pictures.ic_arrow_down} style={styles.mark} />}
    </View>
  );
}

/**
 * `marks` lets touches through, because the layer covers the whole input and would otherwise keep
 * them from the field. `error` sets no size, so the still picture has its natural one and needs
 * offsets of its own.
 */
const styles = StyleSheet.create({
  marks: { pointerEvents: "none" },
  mark: { position: "absolute", top: 7, right: 7, width: 24, height: 24 },
  error: { position: "absolute", top: 11, right: 9 },
});
