/*
 * Shows a picture with the name below it, grouped as a single labelled image for assistive
 * technology.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";

/**
 * Serves as the drawn text and as the label, so that what is read aloud matches what is seen.
 */
const NAME = "Kinetra";

export const KinetraLogo = () => (
  <View role="img" aria-label={NAME} style={styles.logo}>
    <Image source={pictures.logo_kinetra} style={styles.mark} />
    <KinetraLabel style={styles.name}>{NAME}</KinetraLabel>
  </View>
);

const styles = StyleSheet.create({
  logo: { alignItems: "center" },
  mark: { width: 64, height: 64 },
  name: {
    marginTop: 8,
    fontFamily: KinetraFonts.getDefault().light,
    fontSize: 24,
    lineHeight: 32,
    letterSpacing: 1.4,
    color: Theme.colors.common.text,
  },
});
