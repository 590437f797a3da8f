/*
 * Draws the small chart of an insight in one of two forms. A doughnut metric becomes a ring with
 * the figure in its middle; any other metric becomes a discrete chart by day, which receives the
 * remaining props. Without a metric an empty box of the chart's height is left.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraGoal } from "@ui/Controls/Charts/Goals/KinetraGoal";
import { KinetraDiscreteChart } from "@ui/Controls/Charts/Periods/KinetraDiscreteChart";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import type { InsightChart } from "./InsightChart";

export type InsightSmallChartProps = InsightChart & {
  /**
   * `value` and `unit` appear inside the ring; the discrete chart does not get them.
   */
  value?: string;
  unit?: string;
  /**
   * Counts as true if left out.
   */
  showPreviousPeriod?: boolean;
  /** Read out by screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

const SECONDS_OF_A_DAY = 86_400;

/** Has no axes and cannot be touched. */
export class InsightSmallChart extends PureComponent<InsightSmallChartProps> {
  private renderRing(fillPercentage: number) {
    const { value, unit } = this.props;
    // The ring takes 35% of a column, and its text grows with it up to 24. A column of 300 gives a
    // ring of 105 and text of 17.85; the cap applies from a ring of about 141.
    const size = 0.35 * Theme.columnWidth();
    return (
      <KinetraGoal
        size={size}
        lineWidth={8}
        rotation={0}
        shape="circle"
        {...Theme.colors.goalRing}
        fillPercentage={fillPercentage}
        style={styles.middle}
      >
        <KinetraQuantity
          isVertical
          allowFontScaling={false}
          value={value}
          unit={unit}
          valueStyle={{ fontSize: Math.min(24, 0.17 * size) }}
          style={styles.quantity}
        />
      </KinetraGoal>
    );
  }

  override render() {
    const { metric, value, unit, isComparisonChart, showPreviousPeriod = true, style, ...chart } = this.props;
    this.componentWillRender();
    // This check also narrows the type, so that `fillPercentage` can be read.
    if (metric?.graphType === "doughnut")
      return <View style={[styles.ring, style]}>{this.renderRing(metric.fillPercentage)}</View>;
    // `styles.chart` comes after `style`, so a caller cannot change the height of 130. For the
    // ring the order is reversed, and the caller's style wins.
    return (
      <View style={[style, styles.chart]}>
        {metric && (
          <KinetraDiscreteChart
            {...chart}
            metric={metric}
            timeUnitLength={SECONDS_OF_A_DAY}
            primaryMetricIndex={0}
            colorTheme="light"
            barWidth={7}
            showBackground
            showPreviousPeriod={showPreviousPeriod}
            showPointIndicators={isComparisonChart}
            extendPrimaryLineLeft
            extendSecondaryLineLeft
            extendSecondaryLineRight
            style={styles.fill}
          />
        )}
      </View>
    );
  }
}

/**
 * `fill` takes its height from the fixed one of `chart`; without that, the chart would have no
 * room to grow into.
 */
const styles = StyleSheet.create({
  ring: { alignItems: "center", justifyContent: "center" },
  middle: { alignItems: "center", justifyContent: "center" },
  quantity: { alignItems: "center" },
  chart: { height: 130 },
  fill: { flex: 1 },
});
