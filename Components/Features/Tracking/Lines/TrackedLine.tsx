/*
 * Gives lines about tracked values a common look: height, background, border, icon and arrow. The
 * caller passes the content as children and chooses the theme, while the highlight changes both
 * the background and the way the icon is drawn.
 */
import type { Picture } from "@framework";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { lineHeight } from "@ui/Controls/Lists/ListLine";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";

export type LineTheme = "light" | "dark";

type Props = { icon?: Picture; highlighted: boolean; theme?: LineTheme; children: ReactNode };

/** Frame for lines about tracked values: an icon, the content, and an arrow if there is room. */
export function TrackedLine({ icon, highlighted, theme = "dark", children }: Props) {
  // The highlight goes before the theme; otherwise this gives "darkBackground" or
  // "lightBackground".
  const usage = highlighted ? "highlighted" : `${theme}Background`;
  // Worked out on each render. Below the minimum the arrow is left out and its width goes to the
  // content.
  const hasRoomForArrow = Theme.roomForTexts() >= Theme.lineViewMinimumScreenWidthForArrow;
  return (
    <View
      style={[
        styles.line,
        { height: lineHeight() },
        Theme.listItemBackgroundColor(theme, highlighted),
        borders[theme],
      ]}
    >
      <KinetraActivityTypeView
        category="illustrative"
        usage={usage}
        assets={icon && { lightIcon: icon, darkIcon: icon }}
      />
      {children}
      {hasRoomForArrow && <Image source={pictures.ic_arrow_grey} style={styles.arrow} />}
    </View>
  );
}

const borders = StyleSheet.create({
  dark: { borderColor: Theme.colors.dark.surface },
  light: { borderColor: "#f1f1f1" },
});

/**
 * The arrow's negative margin takes back half of the gap of 16, which leaves 8 between content and
 * arrow.
 */
const styles = StyleSheet.create({
  line: {
    flexDirection: "row",
    alignItems: "center",
    gap: 16,
    paddingLeft: 16,
    paddingRight: 8,
    borderTopWidth: 1,
  },
  arrow: { width: 24, height: 24, marginLeft: -8 },
});
