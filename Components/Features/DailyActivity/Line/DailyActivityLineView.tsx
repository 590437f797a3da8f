/*
 * Draws a day's line: a calendar sheet with the day's number, the texts, the key value, then an
 * optional arrow and goal ring. All values come ready from the presenter; the view only decides
 * what there is room for.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { KinetraGoal } from "@ui/Controls/Charts/Goals/KinetraGoal";
import {
  hasRoomForDrawing,
  LINE_HEIGHT,
  LineArrow,
  LineQuantity,
  ListLine,
} from "@ui/Controls/Lists/ListLine";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";
import { calendarDay } from "./calendarDay";
import type { DailyActivityLineProps } from "./DailyActivityLinePresenter";

/**
 * Settings of the ring that do not depend on the day; render adds just the fill percentage.
 */
const RING = {
  size: 48,
  lineWidth: 3,
  ...Theme.colors.goalRing,
  rotation: 0,
  showAchievementFlag: false,
  hideValuePoint: true,
  useSimplifiedCircle: true,
};

export class DailyActivityLineView extends PureComponent<DailyActivityLineProps> {
  /**
   * DailyActivityFeature.getLineHeight reports this number without rendering a line, so a line
   * must really be this high.
   */
  static readonly fixedHeight = LINE_HEIGHT;

  override render() {
    const { title, subtitle, day, metricValue, metricUnit, goalPercentage } = this.props;
    const { theme, isHighlighted, hierarchyUp, hierarchyDown, showArrow, showGoalControl } = this.props;
    this.componentWillRender();
    return (
      <ListLine
        {...{ title, subtitle, theme, isHighlighted, hierarchyUp, hierarchyDown }}
        icon={
          <KinetraActivityTypeView
            category="illustrative"
            usage="default"
            assets={{ lightIcon: calendarDay(day) }}
          />
        }
        iconLabel={String(day)}
      >
        <LineQuantity theme={theme} value={metricValue} unit={metricUnit} />
        {showArrow && <LineArrow />}
        {hasRoomForDrawing() && (
          <View style={styles.goal}>
            {showGoalControl && <KinetraGoal {...RING} fillPercentage={goalPercentage} />}
          </View>
        )}
      </ListLine>
    );
  }
}

/**
 * The box is kept even when showGoalControl is false, so the values of lines with and without a
 * ring stay in one column. A ring of 48 centred in 80 leaves 16 on either side.
 */
const styles = StyleSheet.create({ goal: { width: 80, marginRight: 8, alignItems: "center" } });
