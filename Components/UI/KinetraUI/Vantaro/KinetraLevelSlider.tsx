/*
 * Lets the user choose a level by dragging a thumb, with the numbers and the level's text below
 * it. The slider counts from 1 while props and state count from 0, so values are converted on the
 * way in and out. During a drag heldIndex decides what is shown; on release it is cleared and the
 * index goes to the owner, whose currentSliderIndex then counts again. The height for the
 * descriptions is measured on an unseen text before a real one is drawn.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type LayoutChangeEvent, StyleSheet, View } from "react-native";
import { Slider } from "#phone/slider";

export type Level = { title: string; description: string };

export type KinetraLevelSliderProps = {
  /**
   * Needs at least one level while the details are shown: reduce() has no initial value and throws
   * on an empty list. The current index has to lie within the list as well.
   */
  settingDetails: Level[];
  minSliderLabelTitle: string;
  maxSliderLabelTitle: string;
  /** Counts from 0. */
  currentSliderIndex: number;
  /** Called once the thumb is let go. */
  onSliderIndexChanged(index: number): void;
  hideSettingDetails?: boolean;
  /** Read out by screen readers. */
  "aria-label"?: string;
};

/**
 * descriptionHeight is 0 until it has been measured. heldIndex is set while the thumb is being
 * dragged.
 */
type State = { descriptionHeight: number; heldIndex?: number };

const THUMB = 24;

/** A slider with a few numbered levels. */
export class KinetraLevelSlider extends PureComponent<KinetraLevelSliderProps, State> {
  override state: State = { descriptionHeight: 0 };

  /**
   * Returning null from the updater leaves the state alone, so the first height above 0 is kept
   * and later layout events cause no new render.
   */
  private keepHeight = ({ nativeEvent }: LayoutChangeEvent) => {
    const { height } = nativeEvent.layout;
    this.setState(({ descriptionHeight }) => (descriptionHeight ? null : { descriptionHeight: height }));
  };

  /**
   * With five levels the slider gives 1 to 5. Dragging to 3 holds index 2, and the numbers and the
   * text follow before the owner hears of it.
   */
  private hold = (value: number) => this.setState({ heldIndex: value - 1 });

  private letGo = (value: number) => {
    // From here on the thumb follows the prop again, so the owner has to pass the new index back
    // in, or the old level returns.
    this.setState({ heldIndex: undefined });
    this.props.onSliderIndexChanged(value - 1);
  };

  private shownIndex() {
    // Uses ?? and not ||, because a held index of 0 is the first level and must count.
    return this.state.heldIndex ?? this.props.currentSliderIndex;
  }

  private renderNumber = (_: Level, index: number) => {
    const isCurrent = index === this.shownIndex();
    // The pointer leads from the number to the details, so it isn't shown when they are hidden. It
    // turns transparent instead of being removed, which keeps the row's height the same.
    const isPointing = isCurrent && !this.props.hideSettingDetails;
    return (
      <View key={index} style={styles.place}>
        <KinetraLabel style={[styles.number, isCurrent && styles.currentNumber]}>{index + 1}</KinetraLabel>
        <View style={[styles.pointer, !isPointing && styles.unseen]} />
      </View>
    );
  };

  /** All descriptions take the height of the longest one, so that nothing moves when the level changes. */
  private renderDetails() {
    const { settingDetails } = this.props;
    const { descriptionHeight } = this.state;
    const { title, description } = settingDetails[this.shownIndex()];
    const texts = settingDetails.map((level) => level.description);
    // Judged by the number of characters; of two equally long ones the first is taken. It is laid
    // out unseen, and hidden from screen readers, until its height is known.
    const longest = texts.reduce((one, other) => (other.length > one.length ? other : one));
    return (
      <View aria-live="polite" style={styles.details}>
        <KinetraLabel look="subheading" style={styles.title}>
          {title}
        </KinetraLabel>
        {descriptionHeight ? (
          <View style={{ height: descriptionHeight }}>
            <KinetraLabel look="body" style={styles.description}>
              {description}
            </KinetraLabel>
          </View>
        ) : (
          <View aria-hidden onLayout={this.keepHeight} style={styles.unseen}>
            <KinetraLabel look="body" style={styles.description}>
              {longest}
            </KinetraLabel>
          </View>
        )}
      </View>
    );
  }

  override render() {
    const { settingDetails, ...props } = this.props;
    this.componentWillRender();
    return (
      <View>
        <View style={styles.ends}>
          <KinetraLabel look="body" style={styles.end}>
            {props.minSliderLabelTitle}
          </KinetraLabel>
          <KinetraLabel look="body" style={[styles.end, styles.lastEnd]}>
            {props.maxSliderLabelTitle}
          </KinetraLabel>
        </View>
        <Slider
          accessibilityLabel={props["aria-label"] ?? props.minSliderLabelTitle}
          step={1}
          minimumValue={1}
          maximumValue={settingDetails.length}
          value={this.shownIndex() + 1}
          onValueChange={this.hold}
          onSlidingComplete={this.letGo}
          thumbStyle={styles.thumb}
          trackStyle={styles.track}
          minimumTrackTintColor={Theme.colors.gradientFallbackOverdrive}
        />
        <View aria-hidden style={styles.numbers}>
          {settingDetails.map(this.renderNumber)}
        </View>
        {!props.hideSettingDetails && this.renderDetails()}
      </View>
    );
  }
}

const { bold, medium } = KinetraFonts.getDefault();

/**
 * Each number's place is as wide as the thumb, so the first and the last number are centred 12
 * from the edges, half a thumb. The pointer is made of borders alone: the coloured bottom one
 * between two transparent ones forms a triangle, 16 wide and 8 high, that points up at the number.
 */
const styles = StyleSheet.create({
  ends: { flexDirection: "row", justifyContent: "space-between", gap: 16 },
  end: { flexShrink: 1, lineHeight: 16 },
  lastEnd: { textAlign: "right" },
  thumb: {
    width: THUMB,
    height: THUMB,
    borderRadius: THUMB / 2,
    backgroundColor: Theme.colors.gradientFallbackOverdrive,
  },
  track: { borderRadius: 2, backgroundColor: Theme.colors.common.border },
  numbers: { flexDirection: "row", justifyContent: "space-between" },
  place: { width: THUMB, alignItems: "center" },
  number: { fontFamily: medium, fontSize: 14, lineHeight: 20, color: Theme.colors.common.quietText },
  currentNumber: { fontFamily: bold, color: Theme.colors.common.text },
  pointer: {
    marginTop: 4,
    borderLeftWidth: 8,
    borderRightWidth: 8,
    borderBottomWidth: 8,
    borderLeftColor: "transparent",
    borderRightColor: "transparent",
    borderBottomColor: Theme.colors.common.text,
  },
  unseen: { opacity: 0 },
  details: { padding: 16, borderRadius: 4, backgroundColor: Theme.colors.common.text },
  title: { lineHeight: 20, color: Theme.colors.dark.text, textAlign: "center" },
  description: { marginTop: 4, color: Theme.colors.dark.text, textAlign: "center" },
});
