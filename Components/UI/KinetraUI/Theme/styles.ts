/*
 * Builds the style sheets that screens share from the theme's colours, sizes and text styles.
 * Helpers supply the recurring parts: circles, pill-shaped buttons and pictures centred in a
 * list's icon area. Their results are spread into the entries, so a property written after the
 * spread overrides the helper's. The sheets are created once, when the module is loaded, so a size
 * that follows the window does not belong here.
 */
import { StyleSheet, type ViewStyle } from "react-native";
import { colors } from "./colors";
import { KinetraFonts } from "./KinetraFonts";
import { layout } from "./layout";
import { textLooks } from "./textLooks";

const fonts = KinetraFonts.getDefault();

/**
 * A radius of half the size makes a circle: 40 gives 20. The content is centred both ways, which
 * also centres a marker placed in its base.
 */
const disc = (size: number): ViewStyle => ({
  width: size,
  height: size,
  borderRadius: size / 2,
  alignItems: "center",
  justifyContent: "center",
});

/** High contrast takes the background away, and shows the border. */
const pill: ViewStyle = {
  borderRadius: 20,
  borderWidth: 1,
  borderColor: "transparent",
  paddingHorizontal: 23,
  paddingVertical: 9,
  alignItems: "center",
  justifyContent: "center",
};

/**
 * Margins fill up the rest of the 80 by 80 icon area, so that smaller pictures line up with full
 * icons. A trace of 64 by 64 gets 8 on each side; a spark of 80 by 32 gets 0 at the sides and 24
 * above and below.
 */
const centredInListIcon = (width: number, height: number): ViewStyle => ({
  width,
  height,
  marginHorizontal: (layout.activityListIconWidth - width) / 2,
  marginVertical: (layout.activityListIconHeight - height) / 2,
});

/**
 * The order within an entry counts: `subtitle` takes its colour from the line after
 * `textLooks.smallTitle`, not from that style. In the marker bases, the outline size is added once
 * to the diameter, not once for each side: 8 + 2 = 10 leaves a rim of 1 around the start marker.
 */
export const styles = StyleSheet.create({
  page: { flex: 1, backgroundColor: colors.common.surface },

  /** Makes light text readable on any background. */
  textOnPicture: { textShadowColor: "#000000", textShadowRadius: 6 },

  buttonRound: { ...disc(layout.roundButtonsSize), backgroundColor: colors.common.overPicture },
  buttonRoundDark: { ...disc(layout.roundButtonsSize), backgroundColor: "rgba(255, 255, 255, 0.2)" },
  buttonRoundRim: {
    ...disc(layout.roundButtonsSize),
    borderWidth: 1,
    borderColor: "rgba(255, 255, 255, 0.1)",
  },
  buttonRoundHighlighted: { ...disc(layout.roundButtonsSize), backgroundColor: colors.highlight },
  buttonTextPrimary: { ...pill, backgroundColor: colors.highlight },
  buttonTextDark: { ...pill, backgroundColor: "rgba(255, 255, 255, 0.2)" },

  /** For buttons over the content. Put them before it, where screen readers expect them. */
  topLeft: { position: "absolute", zIndex: 1, top: 16, left: 16 },
  topRight: { position: "absolute", zIndex: 1, top: 16, right: 16 },

  footer: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    alignItems: "center",
    paddingTop: 16,
    paddingBottom: 32,
    backgroundColor: colors.common.surface,
  },

  titleContainer: { paddingTop: 48, paddingHorizontal: 32, paddingBottom: 16 },
  title: {
    ...textLooks.subheading,
    lineHeight: 16,
    textAlign: "center",
  },
  subtitle: {
    marginTop: 8,
    ...textLooks.smallTitle,
    lineHeight: 16,
    color: colors.common.quietText,
    textAlign: "center",
  },
  titleContainer1: { paddingTop: 64, paddingHorizontal: 32, paddingBottom: 16 },
  title1: {
    fontFamily: fonts.medium,
    fontSize: 18,
    lineHeight: 24,
    color: colors.common.text,
    textAlign: "center",
  },
  subtitle1: {
    marginTop: 12,
    ...textLooks.caption,
    lineHeight: 16,
    textAlign: "center",
  },

  startMarkerBase: {
    ...disc(layout.markerSize + layout.markerOutlineSize),
    backgroundColor: colors.mapPathOutline,
  },
  startMarker: { ...disc(layout.markerSize), backgroundColor: colors.splitProgress.start },
  iconMarkerBase: {
    ...disc(layout.iconMarkerSize + layout.markerOutlineSize),
    backgroundColor: colors.mapPathOutline,
  },
  iconMarker: disc(layout.iconMarkerSize),

  traceIcon: centredInListIcon(layout.traceIconWidth, layout.traceIconHeight),
  sparkIcon: centredInListIcon(layout.sparkIconWidth, layout.sparkIconHeight),
});

/**
 * The keys are a contract with `listItemBackgroundColor`: each theme needs an entry under its own
 * name and one with "Highlighted" appended.
 */
const listItems = StyleSheet.create({
  light: { backgroundColor: colors.common.surface },
  lightHighlighted: { backgroundColor: "#efefef" },
  dark: { backgroundColor: colors.dark.surface },
  darkHighlighted: { backgroundColor: "#4f4f4f" },
});

/**
 * Returns a style, not a colour string. "dark" with `highlighted` set looks up `darkHighlighted`;
 * leaving the flag out means not highlighted. `as const` keeps the key's literal type, so
 * TypeScript can check that the entry exists.
 */
export const listItemBackgroundColor = (theme: "light" | "dark", highlighted?: boolean) =>
  listItems[highlighted ? (`${theme}Highlighted` as const) : theme];
