import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

export const { cardBox, cardStrip } = StyleSheet.create({
  cardBox: {
    backgroundColor: "#ffffff",
    borderRadius: Theme.cardBorderRadius,
    boxShadow: "0 2px 8px #00000029",
  },
  cardStrip: {
    height: 16,
    backgroundColor: "#f8f8f8",
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
});
