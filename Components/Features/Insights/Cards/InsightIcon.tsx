/*
 * Draws a faint picture in the centre of a round badge. Without a picture the empty ring remains,
 * so the badge keeps its size.
 */
import type { Picture } from "@framework";
import { Theme } from "@ui/Theme/Theme";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export const InsightIcon = ({ icon, style }: { icon?: Picture; style?: StyleProp<ViewStyle> }) => (
  <View style={[styles.ring, style]}>{icon && <Image source={icon} style={styles.icon} />}</View>
);

/**
 * The radius must stay half of the side, 20 of 40, or the ring is no longer a circle.
 */
const styles = StyleSheet.create({
  ring: {
    width: 40,
    height: 40,
    alignItems: "center",
    justifyContent: "center",
    borderRadius: 20,
    borderWidth: 1,
    borderColor: Theme.colors.common.control,
    backgroundColor: Theme.colors.common.surface,
  },
  icon: { width: 24, height: 24, opacity: 0.3 },
});
