import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity } from "react-native";

export const GolfAddShotView = ({ text, onPress }: { text: string; onPress(): void }) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.row}>
    <Image source={golfPictures.plus} style={styles.plus} />
    <KinetraLabel style={styles.text}>{text}</KinetraLabel>
  </TouchableOpacity>
);

const styles = StyleSheet.create({
  row: { height: 64, flexDirection: "row", alignItems: "center", backgroundColor: Theme.colors.common.text },
  plus: { marginHorizontal: 20 },
  text: { flex: 1, fontFamily: KinetraFonts.getDefault().bold, fontSize: 12, color: "#ffffff" },
});
