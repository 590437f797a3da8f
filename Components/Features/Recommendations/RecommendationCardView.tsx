/*
 * Draws a recommendation as a card with a context menu in its header and, in the body, a speech
 * bubble beside a picture. The recommendation's type picks the icon, picture and bubble colour
 * from recommendationLooks, while texts and menu entries come ready-made in the props. The view
 * keeps no state and passes a menu choice on through onContextMenuItemSelected.
 */
import type { Recommendation } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraCard } from "@ui/Controls/Cards/KinetraCard";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { type ContextMenuEntry, KinetraContextMenu } from "@ui/Controls/Menus/KinetraContextMenu";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { recommendationLooks } from "./recommendationLooks";

export type RecommendationCardProps = {
  title: string;
  callout: string;
  moreOptions: string;
  type: Recommendation["type"];
  contextMenuItems: ContextMenuEntry[];
  onContextMenuItemSelected(index: number): void;
};

export class RecommendationCardView extends PureComponent<RecommendationCardProps> {
  override render() {
    const { title, callout, moreOptions, type, contextMenuItems, onContextMenuItemSelected } = this.props;
    // A recommendation without a type gets the looks of improve, with the star.
    const { icon, figure, color } = recommendationLooks[type ?? "improve"];
    this.componentWillRender();
    return (
      <KinetraCard
        title={title}
        icon={icon}
        headerChildren={
          <KinetraContextMenu
            testID="RecommendationContextMenu"
            items={contextMenuItems}
            onItemSelected={onContextMenuItemSelected}
          />
        }
        hasBorderStrip
      >
        <View style={styles.row}>
          <View style={[styles.bubble, { backgroundColor: color }]}>
            <KinetraLabel look="body" style={styles.text}>
              {callout}
            </KinetraLabel>
            <KinetraLabel look="body" style={[styles.text, styles.more]}>
              {moreOptions}
            </KinetraLabel>
          </View>
          <View style={[styles.pointer, { borderLeftColor: color }]} />
          <Image source={figure} style={styles.figure} />
        </View>
      </KinetraCard>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * The pointer style is a triangle made of borders alone: transparent ones of 8 above and below and
 * a coloured left one of 14 give a tip that is 16 high, 14 wide and points right, towards the
 * figure. Its colour is set in render, because it has to match that of the bubble.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    marginTop: 8,
    marginBottom: 16,
    marginLeft: 24,
    marginRight: 16,
  },
  bubble: { flex: 1, borderRadius: 24, padding: 16 },
  text: { color: Theme.colors.dark.text },
  more: { marginTop: 8, fontFamily: fonts.bold, textDecorationLine: "underline" },
  pointer: {
    borderTopWidth: 8,
    borderBottomWidth: 8,
    borderLeftWidth: 14,
    borderTopColor: "transparent",
    borderBottomColor: "transparent",
  },
  figure: { marginLeft: 4 },
});
