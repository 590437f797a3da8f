import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

export const { cardBox } = StyleSheet.create({
  cardBox: {
    backgroundColor: "#ffffff",
    borderRadius: Theme.cardBorderRadius,
    boxShadow: "0 2px 8px #00000029",
  },
});
