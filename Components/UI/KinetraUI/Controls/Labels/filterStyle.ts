import { type StyleProp, StyleSheet, type TextStyle } from "react-native";

type TextLook = Pick<TextStyle, "color" | "fontSize" | "fontFamily" | "textAlign">;

/** Splits a style in two by property names, so that one `style` can serve a text and the box around it. */
export function filterStyle(style: StyleProp<TextStyle>, keys: string[]) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const pick = (isWanted: boolean) =>
    Object.fromEntries(entries.filter(([key]) => keys.includes(key) === isWanted));
  return { filtered: pick(true) as TextLook, remaining: pick(false) as TextStyle };
}
