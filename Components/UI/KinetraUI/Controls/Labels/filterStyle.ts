import { type StyleProp, StyleSheet, type TextStyle } from "react-native";

type TextLook = Pick<TextStyle, "color" | "fontSize" | "fontFamily" | "textAlign">;

/** Parts a style by the names of its properties, so that a text and its box can share one. */
export function filterStyle(style: StyleProp<TextStyle>, keys: string[]) {
  const entries = Object.entries(StyleSheet.flatten(style) ?? {});
  const pick = (isWanted: boolean) =>
    Object.fromEntries(entries.filter(([key]) => keys.includes(key) === isWanted));
  return { filtered: pick(true) as TextLook, remaining: pick(false) as TextStyle };
}
