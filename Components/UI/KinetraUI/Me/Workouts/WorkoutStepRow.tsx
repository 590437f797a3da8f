/*
 * Draws one step of a workout as a row: its number on a coloured disc, its texts, and at the end
 * the quantity that finishes it. The props are exactly a `WorkoutStep`, so a step can be spread
 * into the row.
 */
import { KinetraCircularBackground } from "@ui/Controls/Containers/KinetraCircularBackground";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import type { WorkoutStep } from "./workoutSteps";

/**
 * Everything but `order` may be undefined. Without a description the caption is left out and the
 * title stands alone, while the quantity is rendered even when it has no value.
 */
export const WorkoutStepRow = ({
  order,
  title,
  description,
  color,
  metricValue,
  metricUnit,
}: WorkoutStep) => (
  <View style={styles.row}>
    <KinetraCircularBackground style={{ backgroundColor: color }}>
      <KinetraLabel look="strong" style={styles.order}>
        {order}
      </KinetraLabel>
    </KinetraCircularBackground>
    <View style={styles.texts}>
      <KinetraLabel look="title">{title}</KinetraLabel>
      {description && <KinetraLabel look="caption">{description}</KinetraLabel>}
    </View>
    <KinetraQuantity
      isVertical
      value={metricValue}
      unit={metricUnit}
      style={styles.end}
      valueStyle={styles.value}
    />
  </View>
);

/**
 * `texts` takes the width that is left, and `end` is capped at half the row so that a long value
 * cannot push the title out.
 */
const styles = StyleSheet.create({
  row: {
    flexDirection: "row",
    alignItems: "center",
    gap: 12,
    minHeight: 64,
    marginHorizontal: 16,
    paddingVertical: 8,
    borderTopWidth: 1,
    borderColor: Theme.colors.common.gray,
  },
  order: { color: "#000000" },
  texts: { flex: 1 },
  end: { maxWidth: "50%" },
  value: { fontSize: 18, color: Theme.colors.common.text, textAlign: "right" },
});
