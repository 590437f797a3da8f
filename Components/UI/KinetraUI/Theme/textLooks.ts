import { StyleSheet } from "react-native";
import { colors } from "./colors";
import { KinetraFonts } from "./KinetraFonts";

const { bold, medium, book } = KinetraFonts.getDefault();
const { text: color, quietText } = colors.common;

/** What texts look like, by what they are for. Dark grounds take their colour from `colors.dark`. */
export const textLooks = StyleSheet.create({
  /** At the top of a page's content. */
  heading: { fontFamily: bold, fontSize: 16, lineHeight: 24, color },
  /** Over a section, or in a row of settings. */
  subheading: { fontFamily: bold, fontSize: 14, color },
  /** Of a card, a tile, or a line in a list of things. */
  title: { fontFamily: medium, fontSize: 14, color },
  smallTitle: { fontFamily: medium, fontSize: 12, color },
  /** Heads a section of a list, or stands out among small texts. */
  strong: { fontFamily: bold, fontSize: 12, color },
  body: { fontFamily: book, fontSize: 12, lineHeight: 18, color },
  /** Secondary text in its own right, such as a date or a unit. */
  note: { fontFamily: book, fontSize: 12, color: quietText },
  /** Under a title or a value. */
  caption: { fontFamily: book, fontSize: 11, color: quietText },
});
