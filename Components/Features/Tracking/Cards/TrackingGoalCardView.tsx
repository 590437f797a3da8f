/*
 * Draws a body goal as a gauge inside the common card shell, with the entry footer below it. The
 * props arrive flat and are split here: the gauge's own, the footer's, and the remainder for the
 * frame.
 */
import { KinetraBodyGoal, type KinetraBodyGoalProps } from "@ui/Controls/Charts/Goals/KinetraBodyGoal";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet } from "react-native";
import type { CardExtensionProps } from "../CardExtension/CardExtensionPresenter";
import { CardExtensionView } from "../CardExtension/CardExtensionView";
import { TrackingCardFrame, type TrackingCardFrameProps } from "./TrackingCardFrame";

type Gauge = Pick<
  KinetraBodyGoalProps,
  "startValue" | "currentValue" | "goalValue" | "goalTitle" | "unit" | "formatter"
>;

export type TrackingGoalCardProps = TrackingCardFrameProps &
  Gauge & {
    /**
     * Undefined for goal types that have no footer.
     */
    footer?: CardExtensionProps;
    /** Set by the list. Scrolls up when the keyboard covers a field. */
    onNeedsScrollToBeVisible?(distance: number): void;
  };

/**
 * hideMenu removes the footer too, so a picture taken in that condition shows neither menu nor
 * entry field. Unlike the menu, the footer leaves no gap behind.
 */
export const TrackingGoalCardView = ({
  startValue,
  currentValue,
  goalValue,
  goalTitle,
  unit,
  formatter,
  footer,
  onNeedsScrollToBeVisible,
  ...frame
}: TrackingGoalCardProps) => (
  <TrackingCardFrame {...frame}>
    <KinetraBodyGoal
      {...{ startValue, currentValue, goalValue, goalTitle, unit, formatter }}
      lineWidth={8}
      style={styles.gauge}
    />
    {footer && !frame.hideMenu && (
      <CardExtensionView {...footer} roundedCorners onNeedsScrollToBeVisible={onNeedsScrollToBeVisible} />
    )}
  </TrackingCardFrame>
);

const styles = StyleSheet.create({
  gauge: { alignSelf: "stretch", backgroundColor: Theme.colors.common.surface },
});
