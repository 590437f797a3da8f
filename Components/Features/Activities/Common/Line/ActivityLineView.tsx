/*
 * Draws one activity as a line of a list: icon, title and subtitle, up to two quantities, a small
 * picture and an arrow. The props arrive ready for display, so nothing is converted here; the
 * shape of a metric decides whether it is drawn as text or as a bubble. As the presenter hands
 * over new objects each time, the props are compared by content before the line is drawn again.
 */
import type { MetricType } from "@framework";
import { isEqual, type Medal } from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import {
  hasRoomForDrawing,
  LINE_HEIGHT,
  LineArrow,
  type LineLook,
  LineQuantity,
  ListLine,
} from "@ui/Controls/Lists/ListLine";
import { Theme } from "@ui/Theme/Theme";
import { KinetraFitScoreBubble } from "@ui/Vantaro/KinetraFitScoreBubble";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

/**
 * The two shapes are told apart by the presence of `formattedValue`, not by the metric type.
 * Adding that key to a quantity with a unit would turn it into a bubble.
 */
export type LineMetric =
  | { metricType: MetricType; value: string; unit: string }
  | { metricType: MetricType; value: number; formattedValue: string };

export type ActivityLineProps = LineLook & {
  assets: ActivityAssets;
  title: string;
  subtitle?: string;
  /** Only the first two are shown. */
  metrics?: LineMetric[];
  /**
   * Medals share this field with the plain looks, so a line with a medal cannot have the
   * highlighted icon as well.
   */
  activityTypeViewUsage: "default" | "highlighted" | "darkBackground" | Medal;
  showArrow?: boolean;
  /**
   * Reserves the room for the picture even while `traceIcon` is empty, so nothing moves sideways
   * when the picture arrives.
   */
  showTrace?: boolean;
  /** A PNG picture as Base64 text. */
  traceIcon?: string | null;
  traceStyle?: StyleProp<ViewStyle>;
};

function Metric({ metric, theme }: { metric: LineMetric; theme: LineLook["theme"] }) {
  if (!("formattedValue" in metric))
    return <LineQuantity theme={theme} value={metric.value} unit={metric.unit} />;
  // The bubble gets the bare number along with the text made from it. A score of 0 is a regular
  // case, as the presenter uses it when the activity has none, and the last option keeps the value
  // visible then.
  const bubbleData = KinetraFitScoreBubble.createBubbleData(metric.value, metric.formattedValue, {
    style: "primary",
    usage: "summary",
    showValueInBubbleWhenZero: true,
  });
  return (
    <View style={styles.bubble}>
      <KinetraFitScoreBubble bubbleData={bubbleData} />
    </View>
  );
}

export class ActivityLineView extends PureComponent<ActivityLineProps> {
  static readonly fixedHeight = LINE_HEIGHT;

  override shouldComponentUpdate(next: ActivityLineProps) {
    // A comparison by identity would fail whenever the presenter presents, since `presentedData`
    // builds a new object. Compared by content, a line whose texts stay the same is not rendered
    // again. Data changed in place would go unnoticed.
    return !isEqual(next, this.props);
  }

  override render() {
    // If the title is just the name of the activity type, the icon gets no label, as the line
    // would say the same thing twice.
    const { assets, title, subtitle, metrics, theme, activityTypeViewUsage } = this.props;
    const { isHighlighted, hierarchyUp, hierarchyDown } = this.props;
    // The picture needs both `showTrace` and enough room on the screen. The metrics before it use
    // their type as React key, so the two that are shown have to differ in type.
    const { showArrow, showTrace, traceIcon, traceStyle } = this.props;
    this.componentWillRender();
    return (
      <ListLine
        {...{ title, subtitle, theme, isHighlighted, hierarchyUp, hierarchyDown }}
        icon={
          <KinetraActivityTypeView category="illustrative" assets={assets} usage={activityTypeViewUsage} />
        }
        iconLabel={assets.name === title ? undefined : assets.name}
      >
        {metrics?.slice(0, 2).map((metric) => (
          <Metric key={metric.metricType} metric={metric} theme={theme} />
        ))}
        {showTrace && hasRoomForDrawing() && (
          <View style={styles.trace}>
            {traceIcon && (
              <View style={traceStyle}>
                <Image
                  source={{ uri: `data:image/png;base64,${traceIcon}` }}
                  style={StyleSheet.absoluteFill}
                />
              </View>
            )}
          </View>
        )}
        {showArrow && <LineArrow />}
      </ListLine>
    );
  }
}

const styles = StyleSheet.create({
  bubble: { width: 40, height: 40, marginRight: 8, alignItems: "center", justifyContent: "center" },
  trace: {
    width: Theme.activityListIconWidth,
    height: Theme.activityListIconHeight,
    marginRight: 8,
  },
});
