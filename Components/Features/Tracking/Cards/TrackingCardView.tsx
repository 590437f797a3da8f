/*
 * Draws the progress rings of an activity goal side by side inside the common card shell. Each
 * ring has its total in the middle and its period and goal below. The rings are sized from the
 * column width, and the text inside them from the rings, so the proportions hold on any screen.
 */
import type { FormattedValue } from "@framework";
import { testProps } from "@ui/Binding/testProps";
import { KinetraGoal } from "@ui/Controls/Charts/Goals/KinetraGoal";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { TrackingCardFrame, type TrackingCardFrameProps } from "./TrackingCardFrame";

/**
 * The inherited value and unit are the total reached so far, already formatted for the user.
 */
export type GoalRing = FormattedValue & {
  /** In percent of the goal. */
  progress: number;
  /**
   * Also the React key of the ring, so the titles on one card have to differ.
   */
  title: string;
  subtitle: string;
};

export type TrackingCardProps = TrackingCardFrameProps & {
  /** One ring, or two for a daily goal: the day and its week. */
  rings: GoalRing[];
};

/**
 * The shape follows the position: the first ring is a circle, a second one a heptagon. Font
 * scaling is off for the number in the middle, as a larger font could outgrow the ring.
 */
export const TrackingCardView = ({ rings, ...frame }: TrackingCardProps) => {
  // Two rings fill 70 percent of the column and leave the rest for the gaps. A column of 400 gives
  // rings of 140 and, at 0.16 of that, a font size of 22.
  const size = 0.35 * Theme.columnWidth();
  return (
    <View {...testProps("Tracking Card")}>
      <TrackingCardFrame {...frame}>
        <View style={styles.rings}>
          {rings.map(({ value, unit, progress, title, subtitle }, index) => (
            <View key={title} style={[styles.ring, { width: size }]}>
              <KinetraGoal
                {...Theme.colors.goalRing}
                size={size}
                lineWidth={8}
                rotation={0}
                fillPercentage={progress}
                shape={index === 0 ? "circle" : "heptagon"}
              >
                <View style={styles.middle}>
                  <KinetraQuantity
                    isVertical
                    allowFontScaling={false}
                    value={value}
                    unit={unit}
                    style={styles.quantity}
                    valueStyle={{ fontSize: Math.round(0.16 * size) }}
                  />
                </View>
              </KinetraGoal>
              <KinetraLabel look="smallTitle" style={styles.title}>
                {title}
              </KinetraLabel>
              <KinetraLabel look="caption" style={styles.subtitle}>
                {subtitle}
              </KinetraLabel>
            </View>
          ))}
        </View>
      </TrackingCardFrame>
    </View>
  );
};

const styles = StyleSheet.create({
  rings: { flexDirection: "row", justifyContent: "space-evenly", paddingVertical: 16 },
  ring: { alignItems: "center" },
  middle: { flex: 1, alignItems: "center", justifyContent: "center" },
  quantity: { alignItems: "center" },
  title: { marginTop: 12, textAlign: "center" },
  subtitle: { marginTop: 2, textAlign: "center" },
});
