/*
 * Draws the link from a hole of an ultimate round to the round it came from; finding and opening
 * that round is left to the caller.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity } from "react-native";

type ViewRoundRowProps = { date?: string; text: string; onPress(): void };

/** Opens the round in which the hole was played. */
export const ViewRoundRow = ({ date, text, onPress }: ViewRoundRowProps) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.row}>
    <Image source={golfPictures.shots.tee} />
    <KinetraLabel look="note" style={styles.date}>
      {date}
    </KinetraLabel>
    <KinetraLabel look="strong" style={styles.link}>
      {text}
    </KinetraLabel>
  </TouchableOpacity>
);

/**
 * The date takes the spare width and so pushes the link to the right edge. Its label is drawn even
 * without a date, which keeps the link there.
 */
const styles = StyleSheet.create({
  row: {
    height: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 24,
    backgroundColor: Theme.colors.common.surface,
  },
  date: { flex: 1 },
  link: { flexShrink: 1 },
});
