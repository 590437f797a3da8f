import { Theme } from "@ui/Theme/Theme";
import { Animated, Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { TabOpacities } from "../Controls/Tabs/TabDescriptor";
import { pictures } from "../Pictures/pictures";
import { type BubbleStyle, createBubbleData } from "./bubbleData";
import { KinetraFitScoreBubble } from "./KinetraFitScoreBubble";

type Props = TabOpacities & {
  score?: number;
  text?: string;
  stars?: number;
  style?: StyleProp<ViewStyle>;
};

const LARGE_BUBBLE = 50;

const badges = [
  { dark: pictures.star_tabbar_1, light: pictures.star_tabbar_1_white, top: 4 },
  { dark: pictures.star_tabbar_2, light: pictures.star_tabbar_2_white, top: 4 },
  { dark: pictures.star_tabbar_3, light: pictures.star_tabbar_3_white, top: 2 },
];

/** Today's bubble in the tab bar. While its page is open the place is empty, because the bubble is on the page. */
export function KinetraFitScoreTabButton({ score = 0, text = "", stars = 0, ...props }: Props) {
  const bubble = (style: BubbleStyle) => createBubbleData(score, text, { style, usage: "button" });
  const badge = badges[Math.min(stars, badges.length) - 1];
  const isLarge = bubble("primary").bubbleSize > LARGE_BUBBLE;
  return (
    <View style={[styles.disc, props.style]}>
      <Animated.View style={[styles.layer, { opacity: props.inactiveOpacity }]}>
        {score === 0 ? (
          <Image source={pictures.bubble_blue_24x24} style={styles.noScore} />
        ) : (
          <KinetraFitScoreBubble bubbleData={bubble("primary")} />
        )}
      </Animated.View>
      <Animated.View style={[styles.layer, { opacity: props.activeOpacity }]}>
        <KinetraFitScoreBubble bubbleData={bubble("placeholder")} />
      </Animated.View>
      {badge && (
        <Animated.Image
          source={isLarge ? badge.light : badge.dark}
          style={[styles.badge, { top: badge.top, opacity: props.inactiveOpacity }]}
        />
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  disc: {
    alignSelf: "center",
    marginTop: 8,
    width: 64,
    height: 64,
    borderRadius: 32,
    borderWidth: 1,
    borderColor: "rgba(0, 0, 0, 0.1)",
    backgroundColor: Theme.colors.common.surface,
  },
  layer: { position: "absolute", width: 62, height: 62, alignItems: "center", justifyContent: "center" },
  noScore: { width: 24, height: 24 },
  badge: { position: "absolute", alignSelf: "center", width: 32, height: 12 },
});
