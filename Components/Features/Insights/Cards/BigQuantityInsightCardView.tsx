/*
 * Draws an insight as one large coloured figure above its texts, with the metric icon in the top
 * left corner, all inside a shareable card. The quantity style picks the colour of the figure.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { ShareableCard } from "@ui/SocialShare/ShareableCard";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { InsightCardProps } from "./BaseInsightCardPresenter";
import { CardTexts } from "./CardTexts";
import { InsightIcon } from "./InsightIcon";
import { QUANTITY_COLORS } from "./insightLooks";

export class BigQuantityInsightCardView extends PureComponent<InsightCardProps> {
  override render() {
    // Takes out the props that belong to the insight, so that card holds just what goes on to
    // ShareableCard. The chart is taken out too, although this view does not draw it.
    const { value, unit, quantityStyle, metricIcon, title, subtitle, description, chart, ...card } =
      this.props;
    const [color] = QUANTITY_COLORS[quantityStyle];
    this.componentWillRender();
    return (
      <ShareableCard {...card}>
        <View style={styles.top}>
          <KinetraQuantity
            value={value}
            unit={unit}
            valueStyle={[styles.value, { color }]}
            unitStyle={styles.unit}
          />
        </View>
        <CardTexts title={title} subtitle={subtitle} description={description} />
        <InsightIcon icon={metricIcon} style={styles.icon} />
      </ShareableCard>
    );
  }
}

/**
 * The top area keeps its proportions at any width: 304 wide gives 139 high, and 608 gives 278. The
 * icon is placed absolutely, so it takes no room from the figure.
 */
const styles = StyleSheet.create({
  top: {
    aspectRatio: 304 / 139,
    alignItems: "center",
    justifyContent: "center",
    borderBottomWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  value: { fontFamily: KinetraFonts.getDefault().medium, fontSize: 48 },
  unit: { fontSize: 12, color: Theme.colors.common.quietText },
  icon: { position: "absolute", top: 16, left: 16 },
});
