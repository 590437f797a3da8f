import type { ViewStyle } from "react-native";

/** Styles of views that follow fingers themselves: what they leave scrolls the page around them. */
export const keepsTouches = {
  all: { touchAction: "none" } as ViewStyle,
  sideways: { touchAction: "pan-y" } as ViewStyle,
};
