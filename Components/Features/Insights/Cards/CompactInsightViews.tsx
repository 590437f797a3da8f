/*
 * Draws a compact insight as text beside a picture, either in a shareable card or in a plain box,
 * with the same Content in both. The trend sets the layout: "increase" puts the text first, and
 * anything else, a missing trend included, reverses the row. The image behind the asset is left
 * out when the trend is "stable".
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { cardBox } from "@ui/Controls/Cards/cardBox";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { ShareableCard, type ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { Image, StyleSheet, View } from "react-native";
import type { CompactInsightProps } from "./CompactInsightTilePresenter";

/** Good news has its text on the left, everything else on the right. */
const Content = ({ headlineText, contextText, trend, asset, assetImage }: CompactInsightProps) => (
  <View style={[styles.row, trend !== "increase" && styles.mirrored]}>
    <View style={[styles.texts, trend === "increase" ? styles.onLeft : styles.onRight]}>
      <KinetraLabel look="title">{headlineText}</KinetraLabel>
      <KinetraLabel look="caption">{contextText}</KinetraLabel>
    </View>
    <View style={styles.picture}>
      {trend !== "stable" && assetImage && (
        <Image source={assetImage} resizeMode="contain" style={styles.behind} />
      )}
      {asset}
    </View>
  </View>
);

export class CompactInsightCardView extends PureComponent<CompactInsightProps & ShareableCardProps> {
  override render() {
    // The content props are taken out by name so that just the remaining ones reach ShareableCard.
    // A new field in CompactInsightProps has to be named here and passed to Content below, or it
    // goes to the card instead.
    const { headlineText, contextText, trend, asset, assetImage, ...card } = this.props;
    this.componentWillRender();
    return (
      <ShareableCard {...card}>
        <Content {...{ headlineText, contextText, trend, asset, assetImage }} />
      </ShareableCard>
    );
  }
}

export class CompactInsightTileView extends PureComponent<CompactInsightProps> {
  override render() {
    this.componentWillRender();
    return (
      <View style={cardBox}>
        <Content {...this.props} />
      </View>
    );
  }
}

/**
 * Text and picture share the row 12 to 7 until minWidth steps in. In a row 304 wide, the gap takes
 * 12, and 7 of 19 parts of the other 292 are at most about 108, so the picture is held at 120.
 */
const styles = StyleSheet.create({
  row: { flexDirection: "row", gap: 12, minHeight: 200 },
  mirrored: { flexDirection: "row-reverse" },
  texts: { flex: 12, justifyContent: "center", gap: 8, paddingVertical: 24 },
  onLeft: { paddingLeft: 24 },
  onRight: { paddingRight: 24 },
  /** Wide enough for two large digits on a narrow phone. */
  picture: { flex: 7, minWidth: 120, alignItems: "center", justifyContent: "center" },
  /** Fills the card, whatever the picture's own size. */
  behind: { ...StyleSheet.absoluteFill, width: "100%", height: "100%" },
});
