import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

/** Up to three lines below the figure. Empty ones take no room. */
export const CardTexts = (texts: { title?: string; subtitle?: string; description?: string }) => (
  <View style={styles.texts}>
    {(["title", "subtitle", "description"] as const).map((line) =>
      texts[line] ? (
        <KinetraLabel key={line} style={line === "title" ? styles.title : styles.small}>
          {texts[line]}
        </KinetraLabel>
      ) : null,
    )}
  </View>
);

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  texts: { padding: 16, gap: 8 },
  title: { fontFamily: fonts.medium, fontSize: 14, color: Theme.colors.common.text, textAlign: "center" },
  small: { fontFamily: fonts.book, fontSize: 11, color: Theme.colors.common.quietText, textAlign: "center" },
});
