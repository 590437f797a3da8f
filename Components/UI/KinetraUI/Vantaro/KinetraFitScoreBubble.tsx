/*
 * Draws bubble data as a picture with the value over it and, if the data asks for one, a star
 * above the value. Size, opacity and font size come ready in the data, so the component calculates
 * none of them. With onPress the bubble becomes touchable, and without data it is an empty view.
 */
import { Image, type StyleProp, StyleSheet, TouchableOpacity, View, type ViewStyle } from "react-native";
import { PureComponent } from "../Binding/PureComponent";
import { testProps } from "../Binding/testProps";
import { KinetraLabel } from "../Controls/Labels/KinetraLabel";
import { pictures } from "../Pictures/pictures";
import { KinetraFonts } from "../Theme/KinetraFonts";
import { type BubbleData, createBubbleData, getSizeForButtonBubble } from "./bubbleData";

type Props = {
  bubbleData?: BubbleData;
  style?: StyleProp<ViewStyle>;
  onPress?(): void;
  /** Should name the day, which otherwise only its place tells. */
  "aria-label"?: string;
  testID?: string;
};

/** Fitness points as a disc. The colour shows the zone, the size the number of points. */
export class KinetraFitScoreBubble extends PureComponent<Props> {
  /**
   * Lets users of the component reach the function through the class, without a second import.
   */
  static readonly createBubbleData = createBubbleData;
  static readonly getSizeForButtonBubble = getSizeForButtonBubble;

  private renderBubble({ bubbleSize: size, opacity, star, fontSize, ...bubble }: BubbleData) {
    // A placeholder keeps the size from its data but shows the grey picture and no value.
    const isPlaceholder = bubble.style === "placeholder";
    const square = { width: size, height: size };
    return (
      <View style={[styles.bubble, square, { opacity }]}>
        <Image
          source={isPlaceholder ? pictures.bubble_grey : bubble.imageBubble}
          resizeMode="contain"
          style={[StyleSheet.absoluteFill, { width: size, height: size }]}
        />
        {star && <Image source={pictures.star_white_12x12} style={styles.star} />}
        {!isPlaceholder && (
          <KinetraLabel
            allowFontScaling={false}
            style={[styles.value, { fontSize }, star && styles.belowStar]}
          >
            {bubble.formattedValue}
          </KinetraLabel>
        )}
      </View>
    );
  }

  override render() {
    const { bubbleData, style, onPress, testID = "", "aria-label": label } = this.props;
    this.componentWillRender();
    if (!bubbleData) return <View />;
    // The label is handed on together with onPress, so a bubble that can't be pressed drops it.
    const Frame = onPress ? TouchableOpacity : View;
    return (
      <Frame {...testProps(testID)} style={style} {...(onPress && { onPress, "aria-label": label })}>
        {this.renderBubble(bubbleData)}
      </Frame>
    );
  }
}

/**
 * The star and its margin take 14 above the value, and belowStar adds 14 of padding beneath it.
 * The two balance, which keeps the digits in the middle of the disc.
 */
const STAR_SIZE = 12;
const STAR_MARGIN = 2;

const styles = StyleSheet.create({
  bubble: { alignItems: "center", justifyContent: "center" },
  star: { width: STAR_SIZE, height: STAR_SIZE, marginBottom: STAR_MARGIN },
  value: { fontFamily: KinetraFonts.getDefault().medium, color: "#eeeeee", textAlign: "center" },
  belowStar: { paddingBottom: STAR_SIZE + STAR_MARGIN },
});
