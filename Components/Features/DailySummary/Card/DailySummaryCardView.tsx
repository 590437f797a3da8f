/*
 * Draws the day's card: a banner, the title with the optional fitness points, the time and a grid
 * of values. An achieved goal decides the banner by its type; otherwise the time of day does.
 * ShareableCard gets all props, because the menu and the sharing data travel among them.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraActivityTitle } from "@ui/Controls/Activities/KinetraActivityTitle";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraMetricGrid } from "@ui/Controls/Metrics/KinetraMetricGrid";
import { ShareableCard } from "@ui/SocialShare/ShareableCard";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { goalBanners, timeBanners } from "../Pictures/dayPictures";
import type { DailySummaryCardProps } from "./DailySummaryCardPresenter";

export class DailySummaryCardView extends PureComponent<DailySummaryCardProps> {
  override render() {
    const { timeRef, goalAchieved, goalGraphicKey, title, subtitle, metrics, heroMetric } = this.props;
    this.componentWillRender();
    return (
      <ShareableCard {...this.props}>
        <Image
          source={goalAchieved ? goalBanners[goalGraphicKey] : timeBanners[timeRef]}
          resizeMode="cover"
          style={styles.banner}
        />
        <View style={styles.texts}>
          <KinetraActivityTitle title={title} heroActivityMetric={heroMetric} />
          <KinetraLabel look="caption" style={styles.subtitle}>
            {subtitle}
          </KinetraLabel>
        </View>
        <KinetraMetricGrid metrics={metrics} />
      </ShareableCard>
    );
  }
}

/**
 * The banner's height follows from its width: a card 380 wide gets a banner 80 high. The picture
 * covers that area, so its edges may be cut off.
 */
const styles = StyleSheet.create({
  banner: { width: "100%", aspectRatio: 4.75, borderRadius: Theme.cardBorderRadius },
  texts: { alignItems: "center", paddingTop: 16, paddingHorizontal: 16 },
  subtitle: { marginTop: 4 },
});
