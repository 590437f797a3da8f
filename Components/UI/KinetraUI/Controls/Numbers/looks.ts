/*
 * Holds the looks of the number input as plain data. KinetraInputNumber picks one entry of layouts
 * by mode and one of themes by theme, then hands them to StepButton and UnitInField, so a new mode
 * or theme needs an entry here rather than a new branch there. Font and platform are looked up
 * once, when the module loads.
 */
import type { PictureName } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, type TextStyle, type ViewStyle } from "react-native";
import { getPlatform } from "#phone/platform";

export type NumberMode = "cardMode" | "formMode" | "formInlineMode";
export type NumberTheme = "dark" | "light";

export type NumberLayout = {
  row: ViewStyle;
  text: TextStyle;
  /**
   * If false, the unit stands below the row and the figures do not grow with the system's font
   * size.
   */
  isUnitInField: boolean;
  /**
   * Has an effect only together with isUnitInField, as the label below the row takes no presses.
   */
  isUnitPressable: boolean;
  hasRoundButtons: boolean;
};

export type NumberColors = {
  /**
   * Needs a borderColor, which UnitInField also uses for its dividing line.
   */
  box: ViewStyle;
  text: string;
  disabledText: string;
  button: string;
  minus: PictureName;
  plus: PictureName;
};

const fonts = KinetraFonts.getDefault();

export const layouts: Record<NumberMode, NumberLayout> = {
  cardMode: {
    row: { gap: 16, paddingHorizontal: 16 },
    text: { fontFamily: fonts.medium, fontSize: 18 },
    isUnitInField: true,
    isUnitPressable: false,
    hasRoundButtons: false,
  },
  formMode: {
    row: { gap: 32, paddingHorizontal: 32 },
    text: { fontFamily: fonts.bold, fontSize: 24, textAlign: "center" },
    isUnitInField: false,
    isUnitPressable: false,
    hasRoundButtons: true,
  },
  formInlineMode: {
    row: { gap: 32 },
    text: { fontFamily: fonts.medium, fontSize: 18, textAlign: "center" },
    isUnitInField: true,
    isUnitPressable: true,
    hasRoundButtons: true,
  },
};

export const themes: Record<NumberTheme, NumberColors> = {
  light: {
    box: { backgroundColor: Theme.colors.common.surface, borderColor: Theme.colors.common.border },
    text: Theme.colors.common.text,
    disabledText: Theme.colors.common.disabledText,
    button: Theme.colors.common.control,
    minus: "ic_minus",
    plus: "ic_plus",
  },
  dark: {
    box: { backgroundColor: "#5c5c5c", borderColor: "#757575" },
    text: Theme.colors.dark.text,
    disabledText: Theme.colors.common.disabledText,
    button: "#5c5c5c",
    minus: "ic_minus_white",
    plus: "ic_plus_white",
  },
};

/**
 * On iOS the row is 40 high. Two borders of 1 leave 38 inside the box, and the field's margins of
 * -3 bring it to 44.
 */
const isIos = getPlatform() === "ios";

/**
 * The input lists invalid after focused, so a wrong number keeps the error border while the ring
 * of the focus remains.
 */
export const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    justifyContent: "center",
    height: isIos ? 40 : 72,
  },
  box: {
    flex: 1,
    flexDirection: "row",
    alignItems: "center",
    height: "100%",
    borderWidth: 1,
    borderRadius: 4,
  },
  focused: { borderColor: Theme.colors.highlight, boxShadow: `0 0 0 1px ${Theme.colors.highlight}` },
  invalid: { borderColor: Theme.colors.error },
  /** Larger than a low box, so that it is easy to hit. */
  field: {
    flex: 1,
    minWidth: 56,
    alignSelf: "stretch",
    marginVertical: isIos ? -3 : 0,
    paddingHorizontal: 8,
  },
  unit: { fontFamily: fonts.medium, fontSize: 12 },
  unitBelow: { fontFamily: fonts.medium, fontSize: 12, marginVertical: 8, textAlign: "center" },
});
