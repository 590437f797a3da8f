import type { Picture } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Image, StyleSheet, TouchableOpacity, View } from "react-native";

export type DayCallout = {
  icon: Picture;
  title: string;
  description: string;
  linkText?: string;
  onPress?(): void;
  /** Draws a line to the row below. */
  hierarchyDown?: boolean;
  hideCircle?: boolean;
};

export function KinetraFitScoreRecommendationHeader(callout: DayCallout) {
  const { icon, title, description, linkText, onPress, hierarchyDown, hideCircle } = callout;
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
        <KinetraLabel style={styles.title}>{title}</KinetraLabel>
        <KinetraLabel style={styles.text}>
          {description}
          {linkText ? <KinetraLabel style={styles.link}>{` ${linkText}`}</KinetraLabel> : null}
        </KinetraLabel>
      </View>
    </Frame>
  );
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  row: { minHeight: 72, flexDirection: "row", marginTop: 16, marginHorizontal: 16, gap: 16 },
  marks: { width: 40, alignItems: "center" },
  circle: { width: 40, height: 40, borderRadius: 20, alignItems: "center", justifyContent: "center" },
  dashed: { borderWidth: 1, borderStyle: "dashed", borderColor: "#aaaaaa" },
  icon: { width: 24, height: 24 },
  tie: { flex: 1, width: 0, borderLeftWidth: 1, borderStyle: "dashed", borderColor: "#aaaaaa" },
  texts: { flex: 1, paddingBottom: 16 },
  title: { marginBottom: 4, fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: "#ffffff" },
  text: { fontFamily: fonts.book, fontSize: 12, lineHeight: 18, color: "#c8c8c8" },
  link: { fontFamily: fonts.medium, fontSize: 12, color: "#ffffff" },
});
