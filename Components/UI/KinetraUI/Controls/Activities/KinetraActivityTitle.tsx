/*
 * Draws a title with a score bubble beside it, and uses two heights to find out whether the title
 * wraps. FontModule gives the height of the text in its font, and the label's own layout gives the
 * height it takes on screen. Both arrive after the first render and are kept in state. Until then
 * the row is laid out but transparent, so that the title does not visibly jump when its margin
 * changes.
 */
import { FontModule } from "@framework";
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { KinetraFitScoreBubble } from "@ui/Vantaro/KinetraFitScoreBubble";
import { type LayoutChangeEvent, type StyleProp, StyleSheet, type TextStyle, View } from "react-native";
import { filterStyle } from "../Labels/filterStyle";
import { KinetraLabel } from "../Labels/KinetraLabel";
import type { HeroActivityMetric } from "./HeroActivityMetric";

export type KinetraActivityTitleProps = {
  title: string;
  heroActivityMetric?: HeroActivityMetric;
  /** Text styles apply to the title, all others to the box around it. */
  style?: StyleProp<TextStyle>;
};

type State = { lineHeight: number | null; labelHeight: number | null };

/**
 * Styles named here go to the label and the rest to the outer View, so a text style that is
 * missing from this list, such as lineHeight, would not reach the title.
 */
const TEXT_PROPERTIES = ["color", "font", "fontSize", "fontFamily", "textAlign"];
const { medium } = KinetraFonts.getDefault();

/** The name of an activity with its fitness points beside it. */
export class KinetraActivityTitle extends PureComponent<KinetraActivityTitleProps, State> {
  override state: State = { lineHeight: null, labelHeight: null };

  override componentDidMount() {
    void this.measureLine();
  }

  override componentDidUpdate({ title, style }: KinetraActivityTitleProps) {
    // Styles are compared by identity, so a parent that builds a new style object at each render
    // causes a new measurement each time. The state set by measureLine leaves both props equal and
    // starts no further one.
    if (title !== this.props.title || style !== this.props.style) void this.measureLine();
  }

  private async measureLine() {
    const { title, style } = this.props;
    // These two have to match what the label draws, or the comparison of heights in render is off.
    const { fontFamily: fontName = medium, fontSize = 14 } = filterStyle(style, TEXT_PROPERTIES).filtered;
    const [bounds] = await FontModule.measureTextBounds([{ text: title, fontName, fontSize }]);
    // The second number of the bounds serves as the line height, with 20 in its place if there is
    // no result.
    this.setState({ lineHeight: bounds?.[1] ?? 20 });
  }

  private measureLabel = ({ nativeEvent }: LayoutChangeEvent) =>
    this.setState({ labelHeight: nativeEvent.layout.height });

  private getBubble() {
    const { rawValue, value = "" } = this.props.heroActivityMetric ?? {};
    // A raw value of 0 gives no bubble, just like a missing metric.
    if (!rawValue) return null;
    return KinetraFitScoreBubble.createBubbleData(rawValue, value, { style: "primary", usage: "summary" });
  }

  override render() {
    const { lineHeight, labelHeight } = this.state;
    const { filtered, remaining } = filterStyle(this.props.style, TEXT_PROPERTIES);
    const bubble = this.getBubble();
    const isMeasured = lineHeight !== null && labelHeight !== null;
    // The factor leaves room for small differences between the two measurements. With a line
    // height of 20 the limit is 24, so a label 20 high is one line and one 40 high has wrapped.
    const isMultiLine = isMeasured && labelHeight > 1.2 * lineHeight;
    // The bubble's box has no height and so does not push the row down by itself. Beside a single
    // line, a bubble of 30 needs a margin of 15 for its upper half.
    const rise = bubble && bubble.type !== "inactive" && !isMultiLine ? bubble.bubbleSize / 2 : 0;
    return (
      <View style={remaining}>
        <View style={[styles.row, { marginTop: rise }, !isMeasured && styles.unseen]}>
          <KinetraLabel
            role="heading"
            onLayout={this.measureLabel}
            look="title"
            style={[styles.title, filtered]}
          >
            {this.props.title}
          </KinetraLabel>
          {bubble && (
            <View style={[styles.bubble, { width: bubble.bubbleSize }]}>
              <KinetraFitScoreBubble bubbleData={bubble} />
            </View>
          )}
        </View>
      </View>
    );
  }
}

const styles = StyleSheet.create({
  row: { flexDirection: "row", alignItems: "center" },
  unseen: { opacity: 0 },
  title: { flexShrink: 1 },
  /** Takes no height, so that it stays centred on the title. */
  bubble: { height: 0, marginLeft: 6, justifyContent: "center" },
});
