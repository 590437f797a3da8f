/*
 * Stacks a title and two captions, centred, and skips those that are undefined or empty.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { StyleSheet, View } from "react-native";

/** Up to three lines below the figure. Empty ones take no room. */
export const CardTexts = (texts: { title?: string; subtitle?: string; description?: string }) => (
  <View style={styles.texts}>
    {(["title", "subtitle", "description"] as const).map((line) =>
      texts[line] ? (
        <KinetraLabel key={line} look={line === "title" ? "title" : "caption"} style={styles.text}>
          {texts[line]}
        </KinetraLabel>
      ) : null,
    )}
  </View>
);

/**
 * The gap falls only between lines that are drawn: a title and a description alone have one gap of
 * 8.
 */
const styles = StyleSheet.create({
  texts: { padding: 16, gap: 8 },
  text: { textAlign: "center" },
});
