import { StyleSheet } from "react-native";
import { colors } from "./colors";
import { KinetraFonts } from "./KinetraFonts";

const { bold, medium, book } = KinetraFonts.getDefault();
const { text: color, quietText } = colors.common;

/** The styles of texts, by purpose. On a dark background use the colours of `colors.dark`. */
export const textLooks = StyleSheet.create({
  /** For a title at the top of a page's content. */
  heading: { fontFamily: bold, fontSize: 16, lineHeight: 24, color },
  /** For a title above a section, or in a row of settings. */
  subheading: { fontFamily: bold, fontSize: 14, color },
  /** For cards, tiles and lines of a list. */
  title: { fontFamily: medium, fontSize: 14, color },
  smallTitle: { fontFamily: medium, fontSize: 12, color },
  /** For the header of a list's section, or a word that stands out among small texts. */
  strong: { fontFamily: bold, fontSize: 12, color },
  /** What a page or a question says first. */
  largeBody: { fontFamily: book, fontSize: 14, color },
  body: { fontFamily: book, fontSize: 12, lineHeight: 18, color },
  /** For less important text, such as a date or a unit. */
  note: { fontFamily: book, fontSize: 12, color: quietText },
  /** For text below a title or a value. */
  caption: { fontFamily: book, fontSize: 11, color: quietText },
});
