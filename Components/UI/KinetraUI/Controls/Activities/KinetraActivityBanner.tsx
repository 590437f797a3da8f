/*
 * Draws a pill with the icon of a sport or a medal, followed by an overlapping row of awards.
 * `usage` selects the icon and the background, while the awards depend on the tier and the fitness
 * points. `renderDecorations` collects those that apply, and `render` places them by their index,
 * so the width of the row follows from their number.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { Theme } from "@ui/Theme/Theme";
import { KinetraFitScoreBubble } from "@ui/Vantaro/KinetraFitScoreBubble";
import type { ReactElement } from "react";
import {
  Image,
  type ImageSourcePropType,
  type ImageStyle,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import type { HeroActivityMetric } from "./HeroActivityMetric";
import type { ActivityIcons } from "./KinetraActivityTypeView";

export type KinetraActivityBannerProps = {
  /** "busyBackground" if it lies over a map, or the name of a medal. Anything else gives the plain badge. */
  usage?: string;
  assets: ActivityIcons;
  heroActivityMetric?: HeroActivityMetric;
  /** The best group that the user has reached in comparison with similar people. */
  cohortUpperTier?: { iconSmall: ImageSourcePropType; color: string } | null;
  style?: StyleProp<ViewStyle>;
};

/**
 * Maps a medal's name to the key of its picture in `assets`.
 */
const medals = { gold: "goldIcon", silver: "silverIcon", bronze: "bronzeIcon" } as const;
/**
 * Asks for own keys, so an inherited name such as "toString" does not pass for a medal. It also
 * narrows the type, which lets `medals` be indexed.
 */
const isMedal = (usage: string): usage is keyof typeof medals => Object.hasOwn(medals, usage);

/** Distance from one decoration to the next. */
const STEP = 22;

/** The badge in the corner of an activity's card: the sport, a medal and other awards. */
export class KinetraActivityBanner extends PureComponent<KinetraActivityBannerProps> {
  /**
   * The order matters: the first entry is placed at the right edge and the next one to its left.
   * With neither award the list is empty and the strip is left out.
   */
  private renderDecorations() {
    const { cohortUpperTier: tier, heroActivityMetric: hero } = this.props;
    const decorations: ReactElement[] = [];
    if (tier)
      decorations.push(
        <View style={[styles.tier, { backgroundColor: tier.color }]}>
          <Image source={tier.iconSmall} resizeMode="contain" style={styles.tierIcon} />
        </View>,
      );
    // Zero points give no bubble, just like null or a missing metric.
    if (hero?.rawValue) {
      const look = { style: "primary", usage: "banner" } as const;
      // The number may come without its text, which is then left empty.
      const bubbleData = KinetraFitScoreBubble.createBubbleData(hero.rawValue, hero.value ?? "", look);
      decorations.push(<KinetraFitScoreBubble bubbleData={bubbleData} />);
    }
    return decorations;
  }

  override render() {
    const { usage = "default", assets, style } = this.props;
    // The strip is 26 wide for one decoration and 26 + 22 = 48 for two. The second then sits 22
    // from the right edge; the tier's ring is 28 wide, so the two overlap by 6.
    const decorations = this.renderDecorations();
    // "busyBackground", "default" and unknown names are no medals and give null.
    const medal = isMedal(usage) ? medals[usage] : null;
    // Without a medal the sport's light icon is used. If `assets` lacks the chosen picture, no
    // other takes its place.
    const icon = assets[medal ?? "lightIcon"];
    // Both fill the height of 40: the medal by itself, the icon with 24 and a margin of 8 on
    // either side.
    const iconStyle: ImageStyle = medal ? styles.medal : styles.icon;
    return (
      <View style={[styles.pill, (medal || usage === "busyBackground") && styles.overPicture, style]}>
        {icon && <Image source={icon} resizeMode="contain" style={iconStyle} />}
        {decorations.length > 0 && (
          <View style={[styles.strip, { width: 26 + STEP * (decorations.length - 1) }]}>
            {decorations.map((decoration, index) => (
              // biome-ignore lint/suspicious/noArrayIndexKey: a decoration is known by its place
              <View key={index} style={[styles.ring, { right: index * STEP }]}>
                {decoration}
              </View>
            ))}
          </View>
        )}
      </View>
    );
  }
}

/**
 * These sizes depend on each other. A tier of 24 with a ring of 2 around it makes 28, the height
 * of the strip, and its margins of 6 bring that to the 40 of the pill. The outline of the pill is
 * an inset shadow and takes no room, unlike a border, which would leave less than 40 for a medal.
 */
const styles = StyleSheet.create({
  pill: {
    flexDirection: "row",
    alignItems: "center",
    alignSelf: "flex-start",
    height: 40,
    borderRadius: 20,
    boxShadow: `inset 0 0 0 1px ${Theme.colors.common.border}`,
    backgroundColor: Theme.colors.common.surface,
  },
  overPicture: { boxShadow: "none", backgroundColor: Theme.colors.common.overPicture },
  icon: { width: 24, height: 24, margin: 8 },
  medal: { width: 40, height: 40 },
  strip: { height: 28, margin: 6 },
  ring: {
    position: "absolute",
    top: 0,
    borderWidth: 2,
    borderColor: Theme.colors.common.surface,
    borderRadius: 14,
  },
  tier: { width: 24, height: 24, borderRadius: 12, alignItems: "center", justifyContent: "center" },
  tierIcon: { width: 16, height: 16 },
});
