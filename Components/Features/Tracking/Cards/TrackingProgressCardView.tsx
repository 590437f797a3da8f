/*
 * Draws a dashboard card that shows one or more measured values side by side in large figures. The
 * frame's own props pass straight through to the card frame, while this component fills the inside
 * with the values and, below them, an optional extension. The colours come from the tracking type
 * of the card as a whole, and a value's position in the list picks its shade. Nothing is kept
 * between renders, so the card follows its props alone.
 */
import { QUANTITY_COLORS, type QuantityStyle } from "@features/Insights/Cards/insightLooks";
import type { FormattedValue } from "@framework";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { CardExtensionProps } from "../CardExtension/CardExtensionPresenter";
import { CardExtensionView } from "../CardExtension/CardExtensionView";
import { TrackingCardFrame, type TrackingCardFrameProps } from "./TrackingCardFrame";

export type ProgressValue = FormattedValue & { type: string; name: string };

export type TrackingProgressCardProps = TrackingCardFrameProps & {
  /** Type of the first value. It decides the colours. */
  trackingType: string;
  /**
   * Shown from left to right in this order. Each type may occur once, because it serves as the
   * React key. With a single value the name is left out.
   */
  values: ProgressValue[];
  /**
   * Not drawn while the frame's hideMenu is set, even if it is given.
   */
  footer?: CardExtensionProps;
  /** Set by the list. Scrolls up when the keyboard covers a field. */
  onNeedsScrollToBeVisible?(distance: number): void;
};

/**
 * Types that are missing here fall back to the normal look.
 */
const looks: Partial<Record<string, QuantityStyle>> = {
  resting_heartrate: "heat",
  fat_percentage: "composition",
  muscle_percentage: "composition",
  sleep: "night",
};

export function TrackingProgressCardView({
  trackingType,
  values,
  footer,
  onNeedsScrollToBeVisible,
  ...frame
}: TrackingProgressCardProps) {
  // For fat_percentage this picks the composition colours: value 0 takes the first, value 1 the
  // second, and a value beyond the end of the list the first again.
  const colors = QUANTITY_COLORS[looks[trackingType] ?? "normal"];
  return (
    <TrackingCardFrame {...frame}>
      <View style={styles.values}>
        {values.map(({ type, name, value, unit }, index) => (
          <View key={type} style={styles.value}>
            <KinetraQuantity
              value={value}
              unit={unit}
              valueStyle={{ fontSize: 48, color: colors[index] ?? colors[0] }}
              unitStyle={styles.unit}
            />
            {values.length > 1 && (
              <KinetraLabel look="caption" style={styles.name}>
                {name}
              </KinetraLabel>
            )}
          </View>
        ))}
      </View>
      {footer && !frame.hideMenu && (
        <CardExtensionView {...footer} roundedCorners onNeedsScrollToBeVisible={onNeedsScrollToBeVisible} />
      )}
    </TrackingCardFrame>
  );
}

const { text } = Theme.colors.common;

const styles = StyleSheet.create({
  values: { flexDirection: "row", alignItems: "flex-end", paddingVertical: 16 },
  value: { flex: 1, alignItems: "center" },
  unit: { fontSize: 11, color: text },
  name: { textAlign: "center" },
});
