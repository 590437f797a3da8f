/*
 * Provides the common layout of insight tiles: a column for the content, and a row with an icon
 * beside up to three lines of text. A line without text is left out and takes no space.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { InsightIcon } from "../Cards/InsightIcon";
import type { InsightTileInfo } from "./BaseInsightTilePresenter";

export const InsightTileFrame = ({
  children,
  style,
}: {
  children: ReactNode;
  /**
   * The frame's own style comes later in the array and wins, so this one can't change the
   * direction or alignment.
   */
  style?: StyleProp<ViewStyle>;
}) => <View style={[style, styles.frame]}>{children}</View>;

/** The text below a tile's chart or figure. */
export const InsightTileInfoView = ({ metricIcon, ...lines }: InsightTileInfo) => (
  <View style={styles.info}>
    <InsightIcon icon={metricIcon} />
    <View style={styles.texts}>
      {(["h1", "h2", "h3"] as const).map((line) =>
        lines[line] ? (
          <KinetraLabel
            key={line}
            look={line === "h1" ? "title" : "caption"}
            style={line !== "h1" && styles[line]}
          >
            {lines[line]}
          </KinetraLabel>
        ) : null,
      )}
    </View>
  </View>
);

/**
 * The names h2 and h3 must match the text lines, because the styles are looked up by line. The
 * first line is excluded there and needs no entry.
 */
const styles = StyleSheet.create({
  frame: { flexDirection: "column", alignItems: "stretch" },
  info: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    marginTop: 8,
    marginBottom: 20,
    paddingHorizontal: 16,
  },
  texts: { flex: 1, justifyContent: "center" },
  h2: { color: Theme.colors.common.text },
  h3: { marginTop: 1 },
});
