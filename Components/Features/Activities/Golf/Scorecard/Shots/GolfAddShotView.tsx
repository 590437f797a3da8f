/*
 * Draws the row with a plus sign that stands below the shots of an open hole; the caller's
 * `onPress` starts the question.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity } from "react-native";

export const GolfAddShotView = ({ text, onPress }: { text: string; onPress(): void }) => (
  <TouchableOpacity role="button" onPress={onPress} style={styles.row}>
    <Image source={golfPictures.plus} style={styles.plus} />
    <KinetraLabel look="strong" style={styles.text}>
      {text}
    </KinetraLabel>
  </TouchableOpacity>
);

/**
 * The common text colour serves as background here, so the label needs the text colour of the dark
 * theme.
 */
const styles = StyleSheet.create({
  row: { height: 64, flexDirection: "row", alignItems: "center", backgroundColor: Theme.colors.common.text },
  plus: { marginHorizontal: 20 },
  text: { flex: 1, color: Theme.colors.dark.text },
});
