/*
 * Shows a shot's length with an arrow for its direction. The text arrives ready to print.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import type { TeeDirection } from "@features/Activities/Golf/Round/ScorecardHole";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Image, StyleSheet, View } from "react-native";

/** Length and direction of the first shot. */
export const GolfFairwayLabel = ({ text, type }: { text: string; type: TeeDirection }) => {
  // Null for "unknown", so no arrow is drawn. The box keeps its minimum width and aligns to the
  // right, so the lengths still line up below each other.
  const picture = golfPictures.fairway[type];
  return (
    <View style={styles.box}>
      {picture && <Image source={picture} />}
      <KinetraLabel look="strong" style={styles.length}>
        {text}
      </KinetraLabel>
    </View>
  );
};

const styles = StyleSheet.create({
  box: { minWidth: 55, height: 32, flexDirection: "row", alignItems: "center", justifyContent: "flex-end" },
  length: { minWidth: 35, textAlign: "right" },
});
