/*
 * Draws a comparison insight in two forms, both built around a callout with the value, trend and
 * background picture. The card puts the texts below the callout and leaves out the additional
 * items. The tile puts the texts inside the callout and lists the additional items under it, one
 * stats line for each.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCardCallout } from "@ui/Controls/Cards/KinetraCardCallout";
import { KinetraCardStatsLine } from "@ui/Controls/Cards/KinetraCardStatsLine";
import { ShareableCard, type ShareableCardProps } from "@ui/SocialShare/ShareableCard";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { CardTexts } from "./CardTexts";
import type { ComparisonInsightProps } from "./ComparisonInsightTilePresenter";

export class ComparisonInsightCardView extends PureComponent<ComparisonInsightProps & ShareableCardProps> {
  override render() {
    const { primaryValue, primaryUnit, headlineText, contextText, trend, backgroundImage } = this.props;
    // The card's props are passed on by name, so another ShareableCard prop reaches it only once
    // it is added here and below.
    const { contextMenuItems, onContextMenuItemSelected, hideMenu, showLogoBanner, onViewTagSet } =
      this.props;
    this.componentWillRender();
    return (
      <ShareableCard
        {...{ contextMenuItems, onContextMenuItemSelected, hideMenu, showLogoBanner, onViewTagSet }}
        style={styles.card}
      >
        <KinetraCardCallout
          value={primaryValue}
          unit={primaryUnit}
          trend={trend}
          backgroundImage={backgroundImage}
          showDivider
          style={styles.callout}
        />
        <CardTexts title={headlineText} subtitle={contextText} />
      </ShareableCard>
    );
  }
}

export class ComparisonInsightTileView extends PureComponent<ComparisonInsightProps> {
  override render() {
    const { primaryValue, primaryUnit, headlineText, contextText, trend, backgroundImage, additionalItems } =
      this.props;
    this.componentWillRender();
    // A line without a label shows its subLabel as the title and leaves the subtitle empty, so the
    // same text does not appear twice. Dividers go between lines: of three, the first two have one
    // and the last has none.
    return (
      <View style={styles.tile}>
        <KinetraCardCallout
          header={headlineText}
          value={primaryValue}
          unit={primaryUnit}
          description={contextText}
          trend={trend}
          backgroundImage={backgroundImage}
          style={styles.callout}
        />
        {additionalItems.map(({ label, subLabel, value, unit }, index) => (
          <KinetraCardStatsLine
            // biome-ignore lint/suspicious/noArrayIndexKey: a line is its place
            key={index}
            title={label || subLabel}
            subTitle={label && subLabel}
            value={value}
            unit={unit}
            showDivider={index < additionalItems.length - 1}
            style={styles.line}
          />
        ))}
      </View>
    );
  }
}

/**
 * With an aspectRatio of 2, a callout 320 wide is 160 high unless its texts need more.
 */
const styles = StyleSheet.create({
  card: { paddingTop: 4 },
  tile: { backgroundColor: Theme.colors.common.surface },
  /** Grows with its texts. */
  callout: { aspectRatio: 2, minHeight: "auto", paddingVertical: 8 },
  line: { minHeight: 60 },
});
