/*
 * Draws one row of the recommendation list: a white icon on a disc in the zone's color, the texts
 * in the middle, and the minutes with their unit on the right. The row keeps no state and computes
 * nothing, so its texts must arrive translated and formatted.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";

/** A number of minutes in a heart-rate zone. */
export type FitScoreRecommendationItem = {
  /**
   * Not drawn in the row; the list builds its React key from this and `duration`.
   */
  zoneIndex: number;
  color: string;
  title: string;
  description: string;
  /**
   * Ready for display, such as "120-140 bpm", or "--" as long as the limits of the zone are
   * unknown.
   */
  heartrate: string;
  duration: string;
  unit: string;
};

export const KinetraFitScoreRecommendationListItem = (item: FitScoreRecommendationItem) => (
  <View style={styles.row}>
    <View style={[styles.disc, { backgroundColor: item.color }]}>
      <Image source={pictures.ic_HRzone_white} />
    </View>
    <View style={styles.texts}>
      <KinetraLabel look="title" style={styles.title}>
        {item.title}
      </KinetraLabel>
      <KinetraLabel look="note">{item.heartrate}</KinetraLabel>
      <KinetraLabel look="body" style={styles.description}>
        {item.description}
      </KinetraLabel>
    </View>
    <View style={styles.minutes}>
      <KinetraLabel style={styles.duration}>{item.duration}</KinetraLabel>
      <KinetraLabel look="note">{item.unit}</KinetraLabel>
    </View>
  </View>
);

const fonts = KinetraFonts.getDefault();
const { text, border } = Theme.colors.common;

/**
 * Only the texts stretch, so the disc and the 64 wide minutes column line up from row to row.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 16, padding: 16, borderTopWidth: 1, borderColor: border },
  disc: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  texts: { flex: 1 },
  title: { marginBottom: 4 },
  description: { marginTop: 16, lineHeight: 16 },
  minutes: { width: 64, alignItems: "center" },
  duration: { fontFamily: fonts.medium, fontSize: 16, color: text },
});
