import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

const { book, medium, bold } = KinetraFonts.getDefault();
const { text, quietText } = Theme.colors.common;

/** Shared by header, rows and footer, so that their columns are aligned. */
export const tableStyles = StyleSheet.create({
  line: { flexDirection: "row", alignItems: "center", paddingHorizontal: 16, columnGap: 12 },
  /** Above and below the badges, which are 32 wide. Some words are wider. */
  badgeTitle: { width: 48, marginHorizontal: -8, textAlign: "center" },
  cell: { flex: 1 },
  smallCell: { width: 16 },
  title: { fontFamily: medium, fontSize: 11, lineHeight: 16, color: quietText },
  value: { fontFamily: book, fontSize: 14, lineHeight: 16, color: text, textAlign: "right" },
  selected: { fontFamily: bold, textAlign: "left" },
});
