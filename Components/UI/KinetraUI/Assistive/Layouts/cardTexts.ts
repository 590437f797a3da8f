/*
 * Shared text styles for the title and the text of a card, built once when the module is loaded,
 * with the default fonts of that moment.
 */
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

const fonts = KinetraFonts.getDefault();

export const cardTexts = StyleSheet.create({
  title: { fontFamily: fonts.medium, fontSize: 14, lineHeight: 20, color: Theme.colors.common.text },
  text: { fontFamily: fonts.book, fontSize: 12, lineHeight: 18, color: Theme.colors.common.text },
  centred: { textAlign: "center" },
});
