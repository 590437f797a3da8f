import { type StyleProp, StyleSheet, type TextProps, type TextStyle } from "react-native";
import { fontWeightOf } from "./fontWeight";

const OF_FIXED_SIZE = { textSizeAdjust: "none", WebkitTextSizeAdjust: "none" } as TextStyle;

/** Letters that the font lacks, such as Japanese ones, come from another font, in the weight of the text. */
export function styleOfText({ style, allowFontScaling }: TextProps): StyleProp<TextStyle> {
  const { fontFamily = "" } = StyleSheet.flatten(style) ?? {};
  const fontWeight = fontWeightOf(fontFamily) as TextStyle["fontWeight"];
  return [fontWeight && { fontWeight }, allowFontScaling === false && OF_FIXED_SIZE, style];
}
