/*
 * Lays out one line of a list: an icon column at the left, a title above a subtitle, and the
 * caller's children at the right. `LineQuantity` and `LineArrow` are ready-made pieces for that
 * right side. Line height and margins are asked from `Theme` at each render, and `COLORS` is
 * shared by the line and its quantity so that both match.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import type { ReactNode } from "react";
import { Image, StyleSheet, View } from "react-native";

export type LineLook = {
  theme?: "light" | "dark";
  isHighlighted?: boolean;
  /** Draw a dashed line to the line above, or below. */
  hierarchyUp?: boolean;
  /**
   * Each line draws only the half within its own bounds, so a full connection needs
   * `hierarchyDown` here and `hierarchyUp` on the next line.
   */
  hierarchyDown?: boolean;
};

type ListLineProps = LineLook & {
  icon: ReactNode;
  /** For screen readers, if the icon says more than the texts. */
  iconLabel?: string;
  title: string;
  subtitle?: string;
  /** Drawn to the right of the texts. */
  children?: ReactNode;
};

/** With texts of the usual size. */
export const LINE_HEIGHT = 80;
/**
 * A function, because the text scale is asked anew at each call: a scale of 1.5 gives 120. Code
 * that computes offsets in a list needs this value and not `LINE_HEIGHT`.
 */
export const lineHeight = () => LINE_HEIGHT * Theme.textScale();

/**
 * With the full margins the texts start at 16 + 40 + 16 = 72, which is also where an indented
 * separator begins.
 */
const ICON_SIZE = 40;
const SIDE = 16;

const { common, dark } = Theme.colors;
const COLORS = {
  light: { title: common.text, subtitle: common.quietText, separator: "#e8e8e8" },
  dark: { title: dark.text, subtitle: "#cccccc", separator: "#5a5a5a" },
};

/**
 * Takes its room even when nothing is shown. The connectors above and below the icon share the
 * free height equally, so leaving one out would move the icon from the middle. The box has no
 * width; the dashes are its left border.
 */
const Connector = ({ isShown }: { isShown?: boolean }) => (
  <View style={[styles.connector, isShown && styles.dashed]} />
);

/** Frame for the lines of all lists: days, activities and measurements. */
export function ListLine({
  theme = "light",
  title,
  subtitle,
  icon,
  iconLabel,
  children,
  ...look
}: ListLineProps) {
  const colors = COLORS[theme];
  const { isHighlighted, hierarchyUp, hierarchyDown } = look;
  const height = lineHeight();
  // On narrow screens the margins shrink from 16 to 8 on both sides of the icon, which leaves 16
  // more points for the texts.
  const marginHorizontal = hasRoomForDrawing() ? SIDE : SIDE / 2;
  return (
    <View style={[styles.line, { height }, Theme.listItemBackgroundColor(theme, isHighlighted)]}>
      <View
        style={[styles.separator, hierarchyUp && styles.indented, { backgroundColor: colors.separator }]}
      />
      <View
        role={iconLabel ? "img" : undefined}
        aria-label={iconLabel}
        style={[styles.icon, { height, marginHorizontal }]}
      >
        <Connector isShown={hierarchyUp} />
        {icon}
        <Connector isShown={hierarchyDown} />
      </View>
      <View style={styles.texts}>
        <KinetraLabel numberOfLines={3} look="title" style={[styles.title, { color: colors.title }]}>
          {title}
        </KinetraLabel>
        <KinetraLabel numberOfLines={2} look="caption" style={[styles.subtitle, { color: colors.subtitle }]}>
          {subtitle}
        </KinetraLabel>
      </View>
      {children}
    </View>
  );
}

/**
 * The theme is not handed down by `ListLine`, so the caller gives the same one to both.
 */
type LineQuantityProps = Pick<LineLook, "theme"> & { value: string; unit: string };

export const LineQuantity = ({ theme = "light", value, unit }: LineQuantityProps) => (
  <KinetraQuantity
    isVertical
    value={value}
    unit={unit}
    valueStyle={[styles.value, { color: COLORS[theme].title }]}
    unitStyle={{ color: COLORS[theme].subtitle }}
    style={styles.quantity}
  />
);

/** Small drawings give way to large texts. */
export const hasRoomForDrawing = () => Theme.roomForTexts() >= 250;

/** Left out on narrow screens. */
export const LineArrow = () =>
  Theme.roomForTexts() >= Theme.lineViewMinimumScreenWidthForArrow && (
    <Image source={pictures.ic_arrow_grey} style={styles.arrow} />
  );

/**
 * The separator lies over the top edge and takes no height from the line. `indented` has to come
 * after it in the style list to override `left`, which keeps the separator clear of the dashed
 * line from above.
 */
const styles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center" },
  separator: { position: "absolute", top: 0, left: 0, right: 0, height: 1 },
  indented: { left: SIDE + ICON_SIZE + SIDE },
  icon: { width: ICON_SIZE, alignItems: "center" },
  connector: { flex: 1, width: 0 },
  dashed: { borderLeftWidth: 1, borderStyle: "dashed", borderColor: "#b0b0b0" },
  texts: { flex: 1, paddingRight: 8 },
  title: { lineHeight: 18 },
  subtitle: { marginTop: 2, lineHeight: 14 },
  quantity: { paddingRight: 12 },
  value: { fontSize: 18 },
  arrow: { width: 24, height: 24, marginRight: 8 },
});
