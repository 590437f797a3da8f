/*
 * Shows a large value with its unit and, if given, a header, a description, a trend arrow and a
 * background picture. The first render is an empty box that only reports its size. Once onLayout
 * has stored that size, the next render fits the picture to it and derives the margins and the
 * font size of the number from the width.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { testProps } from "@ui/Binding/testProps";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import {
  Image,
  type ImageSourcePropType,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";
import { KinetraQuantity } from "../Labels/KinetraQuantity";

export type KinetraCardCalloutProps = {
  value: string;
  unit: string;
  header?: string;
  description?: string;
  backgroundImage?: ImageSourcePropType;
  trend?: "decrease" | "stable" | "increase";
  showDivider?: boolean;
  style?: StyleProp<ViewStyle>;
};

type State = { width: number; height: number };

/**
 * The falling arrow sits at the bottom of the row and the rising one at the top. The sign is what
 * a screen reader gets as the label of the picture.
 */
const arrows = {
  decrease: { sign: "↓", source: pictures.ic_trendDown, alignSelf: "flex-end" },
  increase: { sign: "↑", source: pictures.ic_trendUp, alignSelf: "flex-start" },
  stable: null,
} as const;

/**
 * The picture's 24 plus a gap of 4. The arrow style derives its margin from this, so the room set
 * aside in renderTexts and the space really taken stay equal.
 */
const ARROW = 28;
const LARGEST = 36;

/** Keeps the number beside its unit on a narrow card. Digits are about half as wide as high. */
const sizeOfNumber = (room: number, value = "", unit = "") =>
  Math.min(LARGEST, (room / Theme.textScale() - 6.5 * (unit.length + 1)) / (0.55 * value.length));

export class KinetraCardCallout extends PureComponent<KinetraCardCalloutProps, State> {
  /**
   * A width of 0 stands for "not measured yet".
   */
  override state: State = { width: 0, height: 0 };

  private keepSize = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.setState({ width, height });
  };

  private renderTexts() {
    const { value, unit, header, description, trend = "stable" } = this.props;
    // This share of the width stays free of text, on the left for "decrease" and on the right
    // otherwise.
    const free = 0.35 * this.state.width;
    const margins =
      trend === "decrease" ? { marginLeft: free, marginRight: 16 } : { marginLeft: 16, marginRight: free };
    const arrow = arrows[trend];
    // Subtracts the free share, the margin of 16 on the other side and the arrow, if there is one.
    // A width of 200 with an arrow leaves 200 - 70 - 16 - 28 = 86.
    const room = this.state.width - free - 16 - (arrow ? ARROW : 0);
    // With a room of 86, a text scale of 1, the value "12,345" and the unit "km", the unit takes
    // 6.5 * 3 = 19.5 and the size is 66.5 / 3.3, about 20. A text scale of 2 halves the room first
    // and gives about 7. A short value is held at 36, and so is an empty one, where the division
    // by zero yields Infinity.
    const number = { fontSize: sizeOfNumber(room, value, unit) };
    return (
      <View style={margins}>
        {header ? (
          <KinetraLabel testID="header" style={styles.header}>
            {header}
          </KinetraLabel>
        ) : null}
        <View style={styles.value}>
          {arrow && (
            <Image
              {...testProps("arrow")}
              role="img"
              aria-label={arrow.sign}
              source={arrow.source}
              style={[styles.arrow, { alignSelf: arrow.alignSelf }]}
            />
          )}
          <View {...testProps("quantity")} style={styles.quantity}>
            <KinetraQuantity
              value={value}
              unit={unit}
              valueStyle={[styles.number, number]}
              unitStyle={styles.unit}
            />
          </View>
        </View>
        {description ? (
          <KinetraLabel testID="description" look="caption" style={styles.description}>
            {description}
          </KinetraLabel>
        ) : null}
      </View>
    );
  }

  override render() {
    const { backgroundImage, showDivider, style } = this.props;
    const { width, height } = this.state;
    // Before the measurement the room would be negative, and so would the font size, so the texts
    // have to wait.
    const isMeasured = width > 0;
    this.componentWillRender();
    // The picture gets the measured size in numbers and is positioned absolutely, so it lies
    // behind the texts without adding to the height that onLayout reports.
    return (
      <View style={[styles.callout, style]} onLayout={this.keepSize}>
        {isMeasured && backgroundImage && (
          <Image
            {...testProps("image")}
            source={backgroundImage}
            resizeMode="contain"
            style={[styles.background, { width, height }]}
          />
        )}
        {isMeasured && showDivider && <View style={styles.divider} />}
        {isMeasured && this.renderTexts()}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

/**
 * The number has no font size here because renderTexts adds the calculated one.
 */
const styles = StyleSheet.create({
  callout: { justifyContent: "center" },
  background: { position: "absolute", top: 0, left: 0 },
  divider: {
    position: "absolute",
    left: 0,
    right: 0,
    bottom: 0,
    height: 1,
    backgroundColor: Theme.colors.common.gray,
  },
  header: { fontFamily: fonts.bold, fontSize: 16, color: Theme.colors.common.text },
  value: { marginTop: 14, flexDirection: "row" },
  arrow: { width: 24, height: 24, marginRight: ARROW - 24 },
  quantity: { flexShrink: 1 },
  number: { fontFamily: fonts.medium, color: Theme.colors.common.text },
  unit: { fontSize: 12, color: Theme.colors.common.quietText },
  description: { marginTop: 8 },
});
