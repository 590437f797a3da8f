import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity } from "react-native";

type ViewRoundRowProps = { date?: string; text: string; onPress(): void };

/** Opens the round in which the hole was played. */
export const ViewRoundRow = ({ date, text, onPress }: ViewRoundRowProps) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.row}>
    <Image source={golfPictures.shots.tee} />
    <KinetraLabel style={styles.date}>{date}</KinetraLabel>
    <KinetraLabel style={styles.link}>{text}</KinetraLabel>
  </TouchableOpacity>
);

const { text, quietText } = Theme.colors.common;

const styles = StyleSheet.create({
  row: {
    height: 64,
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingHorizontal: 24,
    backgroundColor: "#ffffff",
  },
  date: { flex: 1, fontSize: 12, color: quietText },
  link: { flexShrink: 1, fontFamily: KinetraFonts.getDefault().bold, fontSize: 12, color: text },
});
