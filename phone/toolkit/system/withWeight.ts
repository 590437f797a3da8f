import { type StyleProp, StyleSheet, type TextStyle } from "react-native";
import { fontWeightOf } from "./fontWeight";

/** Letters that the font lacks, such as Japanese ones, come from another font, in the weight of the text. */
export function withWeight(style: StyleProp<TextStyle>): StyleProp<TextStyle> {
  const { fontFamily = "" } = StyleSheet.flatten(style) ?? {};
  const fontWeight = fontWeightOf(fontFamily) as TextStyle["fontWeight"];
  return fontWeight ? [{ fontWeight }, style] : style;
}
