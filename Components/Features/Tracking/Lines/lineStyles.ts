/*
 * Holds the text styles that the tracking and weight lines share, so that their values look alike.
 */
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, type TextStyle } from "react-native";

export const valueStyle: TextStyle = { fontFamily: KinetraFonts.getDefault().medium, fontSize: 18 };

/**
 * The keys are the theme names, because the views look the colours up by theme.
 */
export const lineColors = {
  dark: StyleSheet.create({ title: { color: Theme.colors.dark.text }, small: { color: "#cccccc" } }),
  light: StyleSheet.create({
    title: { color: Theme.colors.common.text },
    small: { color: Theme.colors.common.quietText },
  }),
};
