/*
 * Draws an insight as a shareable card, with a small chart, a figure, texts and an icon in the
 * corner. The props that describe the content are used here, and the remaining ones are handed on
 * to the card around it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { ShareableCard } from "@ui/SocialShare/ShareableCard";
import { StyleSheet, View } from "react-native";
import { InsightSmallChart } from "../Charts/InsightSmallChart";
import type { InsightCardProps } from "./BaseInsightCardPresenter";
import { CardTexts } from "./CardTexts";
import { InsightIcon } from "./InsightIcon";

export class InsightCardView extends PureComponent<InsightCardProps> {
  override render() {
    // A prop named here, `quantityStyle` included, stays out of `card` and so does not reach
    // ShareableCard.
    const { value, unit, metricIcon, title, subtitle, description, chart, quantityStyle, ...card } =
      this.props;
    this.componentWillRender();
    return (
      <ShareableCard {...card}>
        <View style={styles.top}>
          {chart.metric && <InsightSmallChart {...chart} value={value} label={title} />}
        </View>
        <KinetraQuantity value={value} unit={unit} style={styles.quantity} />
        <CardTexts title={title} subtitle={subtitle} description={description} />
        <InsightIcon icon={metricIcon} style={styles.icon} />
      </ShareableCard>
    );
  }
}

/**
 * The absolute position takes the icon out of the column, so it pushes nothing down.
 */
const styles = StyleSheet.create({
  top: { minHeight: 24, paddingTop: 48 },
  quantity: { alignItems: "center", marginTop: 12 },
  icon: { position: "absolute", top: 16, left: 16 },
});
