import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { StyleSheet } from "react-native";

const fonts = KinetraFonts.getDefault();

export const lineStyles = StyleSheet.create({
  title: { fontFamily: fonts.medium, fontSize: 14 },
  small: { fontSize: 11 },
  value: { fontFamily: fonts.medium, fontSize: 18 },
});

export const lineColors = {
  dark: StyleSheet.create({ title: { color: "#ffffff" }, small: { color: "#cccccc" } }),
  light: StyleSheet.create({ title: { color: "#444444" }, small: { color: "#757575" } }),
};
