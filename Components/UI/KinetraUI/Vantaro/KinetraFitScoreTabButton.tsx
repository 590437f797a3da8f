/*
 * Draws the score as a bubble on a round disc, with a badge for the stars on top. Being selected
 * changes the bubble to a placeholder and hides the badge.
 */
import { Theme } from "@ui/Theme/Theme";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { pictures } from "../Pictures/pictures";
import { createBubbleData } from "./bubbleData";
import { KinetraFitScoreBubble } from "./KinetraFitScoreBubble";

type Props = {
  isSelected: boolean;
  /**
   * Counts as 0 if missing, which shows the small blue picture unless the tab is selected.
   */
  score?: number;
  text?: string;
  stars?: number;
  style?: StyleProp<ViewStyle>;
};

/**
 * A larger bubble gets the light badge; one of exactly 50 still gets the dark one.
 */
const LARGE_BUBBLE = 50;

/**
 * In order of stars: the badge for a count is at that count less one.
 */
const badges = [
  { dark: pictures.star_tabbar_1, light: pictures.star_tabbar_1_white, top: 4 },
  { dark: pictures.star_tabbar_2, light: pictures.star_tabbar_2_white, top: 4 },
  { dark: pictures.star_tabbar_3, light: pictures.star_tabbar_3_white, top: 2 },
];

/** Today's bubble in the tab bar. While its page is open the place is empty, because the bubble is on the page. */
export function KinetraFitScoreTabButton({ score = 0, text = "", stars = 0, isSelected, style }: Props) {
  const look = isSelected ? "placeholder" : "primary";
  const bubble = createBubbleData(score, text, { style: look, usage: "button" });
  // No stars gives index -1, where there is no entry, so no badge is drawn. Two stars give index
  // 1, and five are held to index 2, the last badge.
  const badge = badges[Math.min(stars, badges.length) - 1];
  return (
    <View style={[styles.disc, style]}>
      {score === 0 && !isSelected ? (
        <Image source={pictures.bubble_blue_24x24} style={styles.noScore} />
      ) : (
        <KinetraFitScoreBubble bubbleData={bubble} />
      )}
      {badge && !isSelected && (
        <Image
          source={bubble.bubbleSize > LARGE_BUBBLE ? badge.light : badge.dark}
          style={[styles.badge, { top: badge.top }]}
        />
      )}
    </View>
  );
}

/**
 * The badge is placed absolutely, so it doesn't push the bubble out of the middle.
 */
const styles = StyleSheet.create({
  disc: {
    alignSelf: "center",
    alignItems: "center",
    justifyContent: "center",
    marginTop: 8,
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: "rgba(0, 0, 0, 0.1)",
    backgroundColor: Theme.colors.common.surface,
  },
  noScore: { width: 24, height: 24 },
  badge: { position: "absolute", alignSelf: "center", width: 32, height: 12 },
});
