/*
 * Draws a coloured strip with an icon, a title, an optional value and a share button, and adapts
 * it to the room there is. The first render holds everything; onLayout then reports the width left
 * to the icon, and the fits state selects the styles for a second render if that was too little.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { useState } from "react";
import { Image, type LayoutChangeEvent, StyleSheet, TouchableOpacity, View } from "react-native";
import type { CardExtensionDetails } from "./CardExtensionDetails";
import { cardPictures } from "./cardPictures";

type Props = CardExtensionDetails & { shareLabel: string; onShare(): void };

/**
 * Both the full width of the icon and the limit in measure. A limit above the width would make
 * even a roomy strip drop its value.
 */
const ICON = 16;

/** The icon is the first to shrink. Where it would, the value is left out and the title may take two lines. */
export function CardExtension({ color, title, value, shareLabel, onShare }: Props) {
  const [fits, setFits] = useState(true);
  const measure = ({ nativeEvent }: LayoutChangeEvent) => {
    // In a row 10 points too narrow the icon is left with 6, so fits turns false. It is never set
    // back: the icon then keeps its 16 points, which says nothing about whether the value would
    // fit again.
    if (nativeEvent.layout.width < ICON) setFits(false);
  };
  return (
    <View style={[styles.row, { backgroundColor: color }]}>
      <View onLayout={measure} style={[styles.icon, !fits && styles.whole]}>
        <Image source={cardPictures.ic_pb_white16} />
      </View>
      <KinetraLabel
        numberOfLines={fits ? 1 : 2}
        look="subheading"
        style={[styles.text, !fits && styles.narrow]}
      >
        {title}
      </KinetraLabel>
      {value && fits ? (
        <KinetraLabel numberOfLines={1} look="largeBody" style={[styles.text, styles.value]}>
          {value}
        </KinetraLabel>
      ) : null}
      <TouchableOpacity
        role="button"
        aria-label={shareLabel}
        hitSlop={SLOP}
        onPress={onShare}
        style={styles.share}
      >
        <Image source={cardPictures.ic_share_white} />
      </TouchableOpacity>
    </View>
  );
}

/**
 * Adds to the button of 16 by 40 a touch margin that would make it 96 by 100, though React Native
 * does not extend touches beyond the parent's bounds.
 */
const SLOP = { top: 30, bottom: 30, left: 40, right: 40 };

const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    minHeight: 40,
    paddingHorizontal: 16,
    overflow: "hidden",
    borderBottomLeftRadius: Theme.cardBorderRadius,
    borderBottomRightRadius: Theme.cardBorderRadius,
  },
  icon: { width: ICON, height: ICON, flexShrink: 1, minWidth: 0, overflow: "hidden", marginRight: 4 },
  whole: { flexShrink: 0 },
  text: { flexShrink: 0, color: Theme.colors.dark.text },
  narrow: { flexShrink: 1 },
  value: { marginLeft: 4 },
  share: { width: 16, height: 40, flexShrink: 0, marginLeft: 8, justifyContent: "center" },
});
