/*
 * Draws the figures in a row, over a background picture if there is one, then the icon and texts,
 * and last the extension. The extension brings both its presenter and its view class, so nothing
 * here depends on what it shows.
 */
import { Presented } from "@ui/Binding/Presented";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { QUANTITY_COLORS } from "../Cards/insightLooks";
import { InsightTileFrame, InsightTileInfoView } from "./InsightTileFrame";
import type { QuantityInsightTileProps } from "./QuantityInsightTilePresenter";

export class QuantityInsightTileView extends PureComponent<QuantityInsightTileProps> {
  private renderValues() {
    const { metricValues, quantityStyle, metricsBackground } = this.props;
    // Figures beyond the end of the palette take its first color: with two colors, the third
    // figure gets the one at index 0.
    const colors = QUANTITY_COLORS[quantityStyle];
    // The picture comes before the figures because later siblings are drawn on top. The metric
    // type is the key, so a type must not occur twice among the values. A name appears only if
    // there are several figures to tell apart.
    return (
      <View style={[styles.values, metricsBackground && styles.picture]}>
        {metricsBackground && <Image source={metricsBackground} resizeMode="stretch" style={styles.behind} />}
        <View style={styles.gap} />
        {metricValues.map(({ type, name, value, unit }, index) => (
          <View key={type} style={styles.value}>
            <KinetraQuantity
              allowFontScaling={false}
              value={value}
              unit={unit}
              valueStyle={[styles.number, { color: colors[index] ?? colors[0] }]}
              unitStyle={styles.unit}
            />
            {metricValues.length > 1 && <KinetraLabel look="caption">{name}</KinetraLabel>}
          </View>
        ))}
      </View>
    );
  }

  override render() {
    const { metricIcon, h1, h2, h3, extension } = this.props;
    this.componentWillRender();
    return (
      <InsightTileFrame>
        {this.renderValues()}
        <InsightTileInfoView {...{ metricIcon, h1, h2, h3 }} />
        {extension && (
          <Presented presenter={extension.presenter} presentedComponent={extension.presentedViewClass} />
        )}
      </InsightTileFrame>
    );
  }
}

/**
 * The ratio applies only with a background picture: a row 320 wide is then 86 high. The gap takes
 * free width up to 72, which moves the figures in from the left, and gives way when they need the
 * room.
 */
const styles = StyleSheet.create({
  values: { flexDirection: "row", alignItems: "center" },
  picture: { aspectRatio: 320 / 86 },
  /** Fills the tile, whatever the picture's own size. */
  behind: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
  gap: { flex: 1, maxWidth: 72 },
  value: { marginTop: 16, marginRight: 24, alignItems: "flex-start" },
  number: { fontFamily: KinetraFonts.getDefault().medium, fontSize: 48 },
  unit: { fontSize: 11, color: Theme.colors.common.quietText },
});
