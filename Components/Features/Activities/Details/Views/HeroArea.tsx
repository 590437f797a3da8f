/*
 * Fills the space above the tabs with one of three things: a fixed golf picture, an empty
 * pressable area, or a placeholder picture. The checks run in that order, so the first match wins.
 */
import { golfPictures } from "@features/Activities/Golf/Pictures/golfPictures";
import type { Picture } from "@framework";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, TouchableWithoutFeedback, View } from "react-native";
import type { BackdropProps } from "../PageViewProps";

type HeroAreaProps = {
  heroMode: BackdropProps["heroMode"];
  /**
   * Takes precedence over `heroMode`: when set, the picture is shown and `onPress` is not
   * reachable, even if there is a map or graph.
   */
  isOfFirstGolfWatch: boolean;
  placeholder?: Picture;
  label: string;
  height: number;
  onPress(): void;
};

/**
 * The top of the page. It is transparent for touches, which go to the map or graph behind it; without these
 * it shows a picture.
 */
export function HeroArea({
  heroMode,
  isOfFirstGolfWatch,
  placeholder,
  label,
  height,
  onPress,
}: HeroAreaProps) {
  if (isOfFirstGolfWatch)
    return (
      <View style={[styles.white, { height }]}>
        <Image source={golfPictures.noCourse} resizeMode="stretch" style={styles.wide} />
      </View>
    );
  // The inner view draws nothing, so the backdrop shows through, but its height gives the press
  // its area and pushes the tabs down.
  if (heroMode !== "empty")
    return (
      <TouchableWithoutFeedback
        role="button"
        aria-label={label}
        testID={heroMode === "map" ? "Hero Map" : "Hero Graph"}
        onPress={onPress}
      >
        <View style={{ height }} />
      </TouchableWithoutFeedback>
    );
  // Without a placeholder no height is reserved, and what follows moves up to the top.
  return (
    placeholder && (
      <View style={[styles.white, { height }]}>
        <Image source={placeholder} resizeMode="contain" style={styles.picture} />
      </View>
    )
  );
}

const styles = StyleSheet.create({
  white: { backgroundColor: Theme.colors.common.surface, alignItems: "center", justifyContent: "flex-end" },
  wide: { width: "100%", height: "100%" },
  picture: { width: "80%", height: "85%" },
});
