import { isEqual, type Medal } from "@framework";
import type { ActivityAssets } from "@ui/ActivityFeature";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraActivityTypeView } from "@ui/Controls/Activities/KinetraActivityTypeView";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { KinetraFitScoreBubble } from "@ui/Vantaro/KinetraFitScoreBubble";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";

export type LineMetric =
  | { metricType: string; value: string; unit: string }
  | { metricType: string; value: number; formattedValue: string };

export type ActivityLineProps = {
  assets: ActivityAssets;
  title: string;
  subtitle?: string;
  /** The first two are drawn. */
  metrics?: LineMetric[];
  theme?: "light" | "dark";
  activityTypeViewUsage: "default" | "highlighted" | "darkBackground" | Medal;
  isHighlighted?: boolean;
  showArrow?: boolean;
  showTrace?: boolean;
  /** A PNG picture as Base64 text. */
  traceIcon?: string | null;
  traceStyle?: StyleProp<ViewStyle>;
  hierarchyUp?: boolean;
  hierarchyDown?: boolean;
};

const HEIGHT = 80;
const ICON_SIZE = 40;
const SIDE = 16;

const COLORS = {
  light: { title: "#444444", subtitle: "#757575", separator: "#e8e8e8" },
  dark: { title: "#ffffff", subtitle: "#cccccc", separator: "#5a5a5a" },
};

type Colors = (typeof COLORS)["light"];

function Metric({ metric, colors }: { metric: LineMetric; colors: Colors }) {
  if (!("formattedValue" in metric))
    return (
      <KinetraQuantity
        isVertical
        value={metric.value}
        unit={metric.unit}
        valueStyle={[styles.value, { color: colors.title }]}
        unitStyle={{ color: colors.subtitle }}
        style={styles.quantity}
      />
    );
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

const Connector = ({ isShown }: { isShown?: boolean }) => (
  <View style={[styles.connector, isShown && styles.dashed]} />
);

export class ActivityLineView extends PureComponent<ActivityLineProps> {
  static readonly fixedHeight = HEIGHT;

  override shouldComponentUpdate(next: ActivityLineProps) {
    return !isEqual(next, this.props);
  }

  private renderMetrics(colors: Colors) {
    return this.props.metrics
      ?.slice(0, 2)
      .map((metric) => <Metric key={metric.metricType} metric={metric} colors={colors} />);
  }

  override render() {
    const { assets, title, subtitle, theme = "light", activityTypeViewUsage, isHighlighted } = this.props;
    const { showArrow, showTrace, traceIcon, traceStyle, hierarchyUp, hierarchyDown } = this.props;
    const colors = COLORS[theme];
    const pictured = assets.name === title ? undefined : assets.name;
    const hasRoomForArrow = Theme.screenWidth() >= Theme.lineViewMinimumScreenWidthForArrow;
    this.componentWillRender();
    return (
      <View style={[styles.line, Theme.listItemBackgroundColor(theme, isHighlighted)]}>
        <View
          style={[styles.separator, hierarchyUp && styles.indented, { backgroundColor: colors.separator }]}
        />
        <View role={pictured ? "img" : undefined} aria-label={pictured} style={styles.icon}>
          <Connector isShown={hierarchyUp} />
          <KinetraActivityTypeView category="illustrative" assets={assets} usage={activityTypeViewUsage} />
          <Connector isShown={hierarchyDown} />
        </View>
        <View style={styles.texts}>
          <KinetraLabel numberOfLines={3} style={[styles.title, { color: colors.title }]}>
            {title}
          </KinetraLabel>
          <KinetraLabel numberOfLines={1} style={[styles.subtitle, { color: colors.subtitle }]}>
            {subtitle}
          </KinetraLabel>
        </View>
        {this.renderMetrics(colors)}
        {showTrace && (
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
        {showArrow && hasRoomForArrow && <Image source={pictures.ic_arrow_grey} style={styles.arrow} />}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  line: { height: HEIGHT, flexDirection: "row", alignItems: "center" },
  separator: { position: "absolute", top: 0, left: 0, right: 0, height: 1 },
  indented: { left: SIDE + ICON_SIZE + SIDE },
  icon: { width: ICON_SIZE, height: HEIGHT, marginHorizontal: SIDE, alignItems: "center" },
  connector: { flex: 1, width: 0 },
  dashed: { borderLeftWidth: 1, borderStyle: "dashed", borderColor: "#b0b0b0" },
  texts: { flex: 1, paddingRight: 8 },
  title: { fontFamily: KinetraFonts.getDefault().medium, fontSize: 14, lineHeight: 18 },
  subtitle: { marginTop: 2, fontSize: 11, lineHeight: 14 },
  quantity: { paddingRight: 12 },
  value: { fontSize: 18 },
  bubble: { width: 40, height: 40, alignItems: "center", justifyContent: "center" },
  trace: {
    width: Theme.activityListIconWidth,
    height: Theme.activityListIconHeight,
    marginRight: 8,
  },
  arrow: { width: 24, height: 24, marginRight: 8 },
});
