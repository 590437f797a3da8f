import { StyleSheet } from "react-native";
import { KinetraLabel } from "../Controls/Labels/KinetraLabel";
import { KinetraFonts } from "../Theme/KinetraFonts";
import { Theme } from "../Theme/Theme";

/** The text above an input. Screen readers skip it, because the input has the same label. */
export const FieldLabel = ({ children }: { children: string }) => (
  <KinetraLabel aria-hidden style={styles.label}>
    {children}
  </KinetraLabel>
);

const styles = StyleSheet.create({
  label: {
    marginBottom: 8,
    fontFamily: KinetraFonts.getDefault().medium,
    fontSize: 11,
    lineHeight: 16,
    letterSpacing: 0.5,
    color: Theme.colors.common.text,
  },
});
