/*
 * Draws a short text on a coloured pill inside a rim of the surface colour, which sets it off from
 * the icon. It positions itself absolutely, so the parent decides which box it hangs on.
 */
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

/** A coloured badge in the corner of an icon. */
export const MetricTag = ({ text, color }: { text: string; color: string }) => (
  <View style={styles.rim}>
    <View style={[styles.tag, { backgroundColor: color }]}>
      <KinetraLabel allowFontScaling={false} style={styles.text}>
        {text}
      </KinetraLabel>
    </View>
  </View>
);

/**
 * The sizes depend on each other: the rim's height of 20 less two borders of 2 leaves the 16 of
 * the tag. As these heights are fixed, the label does not scale with the system font size.
 */
const styles = StyleSheet.create({
  rim: {
    position: "absolute",
    top: -10,
    left: "100%",
    marginLeft: -4,
    minWidth: 36,
    height: 20,
    borderWidth: 2,
    borderColor: Theme.colors.common.surface,
    borderRadius: 10,
    backgroundColor: Theme.colors.common.surface,
  },
  tag: {
    minWidth: 32,
    height: 16,
    paddingHorizontal: 4,
    borderRadius: 8,
    alignItems: "center",
    justifyContent: "center",
  },
  text: {
    fontFamily: KinetraFonts.getDefault().bold,
    fontSize: 11,
    lineHeight: 16,
    color: Theme.colors.dark.text,
  },
});
