/*
 * Shares two card styles: a rounded box with a shadow, and a strip whose bottom corners use the
 * same radius to fit the lower edge of that box.
 */
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";

export const { cardBox, cardStrip } = StyleSheet.create({
  cardBox: {
    backgroundColor: Theme.colors.common.surface,
    borderRadius: Theme.cardBorderRadius,
    boxShadow: "0 2px 8px #00000029",
  },
  cardStrip: {
    height: 16,
    backgroundColor: Theme.colors.common.cardFooter,
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
});
