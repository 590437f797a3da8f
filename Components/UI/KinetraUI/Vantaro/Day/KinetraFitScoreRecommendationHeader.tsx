/*
 * Draws a callout as a row, with the icon on the left and the texts on the right, and makes the
 * whole row pressable if onPress is given.
 */
import type { Picture } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";

export type DayCallout = {
  icon: Picture;
  title: string;
  description: string;
  /**
   * Set inside the description's label, so it flows on after the last word. It has no press
   * handler of its own: the row takes the press.
   */
  linkText?: string;
  onPress?(): void;
  /** Draws a line to the row below. */
  hierarchyDown?: boolean;
  /**
   * Takes away the dashed border. The box of 40 by 40 stays, so the icon keeps its place.
   */
  hideCircle?: boolean;
};

export function KinetraFitScoreRecommendationHeader(callout: DayCallout) {
  const { icon, title, description, linkText, onPress, hierarchyDown, hideCircle } = callout;
  // Without an action the row is a plain View, so it gives no feedback to a touch.
  const Frame = onPress ? TouchableOpacity : View;
  return (
    <Frame {...(onPress && { onPress })} style={styles.row}>
      <View style={styles.marks}>
        <View style={[styles.circle, !hideCircle && styles.dashed]}>
          <Image source={icon} style={styles.icon} />
        </View>
        {hierarchyDown && <View style={styles.tie} />}
      </View>
      <View style={styles.texts}>
        <KinetraLabel look="title" style={styles.title}>
          {title}
        </KinetraLabel>
        <KinetraLabel look="body" style={styles.text}>
          {description}
          {linkText ? (
            <KinetraLabel look="smallTitle" style={styles.link}>{` ${linkText}`}</KinetraLabel>
          ) : null}
        </KinetraLabel>
      </View>
    </Frame>
  );
}

/**
 * The tie has flex 1 and fills the column from the circle down to the row's lower edge. This works
 * because the row stretches that column to the height of the texts, which hold the bottom padding.
 */
const styles = StyleSheet.create({
  row: { minHeight: 72, flexDirection: "row", marginTop: 16, marginHorizontal: 16, gap: 16 },
  marks: { width: 40, alignItems: "center" },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  dashed: { borderWidth: 1, borderStyle: "dashed", borderColor: "#aaaaaa" },
  icon: { width: 24, height: 24 },
  tie: { flex: 1, width: 0, borderLeftWidth: 1, borderStyle: "dashed", borderColor: "#aaaaaa" },
  texts: { flex: 1, paddingBottom: 16 },
  title: { marginBottom: 4, lineHeight: 20, color: Theme.colors.dark.text },
  text: { color: Theme.colors.dark.quietText },
  link: { color: Theme.colors.dark.text },
});
