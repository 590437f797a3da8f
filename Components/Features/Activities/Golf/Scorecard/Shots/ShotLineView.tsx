/*
 * Draws one shot of an open hole: a picture in a disc, a title, and a length or a picture of the
 * green. Stacked without gaps, the lines look threaded together, because each draws its own piece
 * of a vertical thread and `direction` says how far that piece reaches.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";

export type ShotLineViewProps = {
  /** Decides whether a line joins it to the shot above, below or both. */
  direction: "top" | "middle" | "bottom";
  shotType: keyof typeof golfPictures.shots;
  titleText: string;
  /** Absent if the shot was not measured. */
  valueText?: string;
  /**
   * Shown only beside a measured value, not beside the dash.
   */
  unitText: string;
  onPress?(): void;
};

export function ShotLineView({
  direction,
  shotType,
  titleText,
  valueText,
  unitText,
  onPress,
}: ShotLineViewProps) {
  // Without `onPress` the line is disabled and has no button role, so screen readers do not offer
  // it as something to press. The thread comes before the disc so that the disc covers it.
  return (
    <TouchableOpacity disabled={!onPress} onPress={onPress} role={onPress && "button"} style={styles.line}>
      <View style={[styles.thread, threads[direction]]} />
      <View style={styles.disc}>
        <Image source={golfPictures.shots[shotType]} />
      </View>
      <KinetraLabel look="smallTitle" style={styles.title}>
        {titleText}
      </KinetraLabel>
      {shotType === "gir" ? (
        <Image source={golfPictures.greens} />
      ) : (
        <KinetraLabel style={styles.value}>{valueText ?? "-"}</KinetraLabel>
      )}
      {valueText && (
        <KinetraLabel look="caption" style={styles.unit}>
          {unitText}
        </KinetraLabel>
      )}
    </TouchableOpacity>
  );
}

/**
 * Shared by the line and the threads: half of it, 32, is where the disc has its centre.
 */
const HEIGHT = 64;

const threads = StyleSheet.create({
  top: { top: HEIGHT / 2, bottom: 0 },
  middle: { top: 0, bottom: 0 },
  bottom: { top: 0, bottom: HEIGHT / 2 },
});

const { medium } = KinetraFonts.getDefault();
const { border, gray, text } = Theme.colors.common;

/**
 * The thread's `left` follows from the disc: 16 padding plus half of 32, less half of the thread's
 * width of 2, gives 31. Change them together.
 */
const styles = StyleSheet.create({
  line: {
    height: HEIGHT,
    flexDirection: "row",
    alignItems: "center",
    paddingHorizontal: 16,
    backgroundColor: gray,
  },
  thread: { position: "absolute", left: 31, width: 2, backgroundColor: border },
  disc: {
    width: 32,
    height: 32,
    borderRadius: 16,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.common.surface,
  },
  title: { flex: 1, marginLeft: 22 },
  value: { fontFamily: medium, fontSize: 12, color: text },
  unit: { marginLeft: 4 },
});
