/*
 * Shows a row of stars, lights them under the finger and reports the rating through
 * ratingCallback. On iOS the band itself takes the touch: movement beyond the slack settles
 * whether it is a slide or a scroll, each place is measured against the band, and lifting the
 * finger reports the last star. On Android the press events of each star do both. The lit stars
 * are local state, which the owner cannot set.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { createRef } from "react";
import {
  type GestureResponderEvent,
  Image,
  type StyleProp,
  StyleSheet,
  TouchableWithoutFeedback,
  View,
  type ViewStyle,
} from "react-native";
import { getPlatform } from "#phone/platform";

export type StarsRatingViewProps = { ratingCallback?(stars: number): void; style?: StyleProp<ViewStyle> };

const STARS = [1, 2, 3, 4, 5];
/**
 * Serves as the padding of the band and in the star arithmetic, which must agree.
 */
const MARGIN = 30;
/** Smaller movements do not yet show whether the user wants to scroll or to rate. In points. */
const SLACK = 6;

const always = () => true;

/** On iOS the user slides a finger over the stars. On Android each star is a button. */
export class StarsRatingView extends PureComponent<StarsRatingViewProps, { stars: number }> {
  override state = { stars: 0 };
  private readonly band = createRef<View>();
  private start = { pageX: 0, pageY: 0 };
  private fingerX = 0;
  /**
   * Once it has left "open", the direction holds until the next touch.
   */
  private way: "open" | "across" | "scrolling" = "open";

  private light = (stars: number) => this.setState({ stars });

  private touch = (event: GestureResponderEvent) => {
    const { pageX, pageY } = event.nativeEvent;
    this.start = { pageX, pageY };
    this.way = "open";
    this.follow(pageX);
  };

  private move = ({ nativeEvent: { pageX, pageY } }: GestureResponderEvent) => {
    const across = Math.abs(pageX - this.start.pageX);
    const along = Math.abs(pageY - this.start.pageY);
    // Decided once per touch: 5 points across and 20 along is a scroll, but a slide already
    // "across" may wander far down.
    if (this.way === "open" && Math.max(across, along) > SLACK)
      this.way = along > across ? "scrolling" : "across";
    if (this.way === "scrolling") this.light(0);
    else this.follow(pageX);
  };

  private follow = (pageX: number, then = this.light) => {
    this.fingerX = pageX;
    this.band.current?.measure((_x, _y, width, _height, left) => {
      // The measurement arrives in a callback, by which time the touch may have become a scroll.
      if (this.way === "scrolling") return;
      // In a band 360 wide each star takes 60, so 130 from its left edge gives floor(100 / 60) + 1
      // = 2. The left margin gives 0, no star.
      const star = Math.floor((pageX - MARGIN - left) / ((width - 2 * MARGIN) / STARS.length)) + 1;
      then(Math.min(Math.max(star, 0), STARS.length));
    });
  };

  private rate = (stars: number) => {
    if (stars > 0) this.props.ratingCallback?.(stars);
  };

  /**
   * Must follow touch and move, as fields are set in order and both are read here at once.
   */
  private readonly slide = {
    onStartShouldSetResponder: always,
    onMoveShouldSetResponder: always,
    // Gives the touch up to a surrounding scroll view only after it has proved to be a scroll.
    onResponderTerminationRequest: () => this.way === "scrolling",
    onResponderGrant: this.touch,
    onResponderMove: this.move,
    // Passing rate instead of light leaves the stars lit after the finger is lifted.
    onResponderRelease: () => this.way !== "scrolling" && this.follow(this.fingerX, this.rate),
    onResponderTerminate: () => this.light(0),
  };

  private renderStar = (star: number) => {
    const isLit = star <= this.state.stars;
    return (
      <TouchableWithoutFeedback
        key={star}
        aria-label={`${star}/${STARS.length}`}
        onPressIn={() => this.light(star)}
        onPressOut={() => this.light(0)}
        onPress={() => this.rate(star)}
      >
        <View style={styles.star}>
          <Image
            source={isLit ? pictures.graphic_rating_star_active : pictures.graphic_rating_star}
            style={styles.picture}
          />
        </View>
      </TouchableWithoutFeedback>
    );
  };

  override render() {
    // The handlers go together with "box-only", which keeps touches from the star buttons inside
    // the band.
    const isIos = getPlatform() === "ios";
    return (
      <View
        ref={this.band}
        testID="starsContainer"
        {...(isIos && this.slide)}
        style={[styles.band, isIos && styles.ownTouches, this.props.style]}
      >
        {STARS.map(this.renderStar)}
      </View>
    );
  }
}

const styles = StyleSheet.create({
  band: { flexDirection: "row", paddingHorizontal: MARGIN, backgroundColor: "#ffdc51" },
  ownTouches: { pointerEvents: "box-only" },
  star: { flex: 1, alignItems: "center", paddingVertical: 12 },
  picture: { width: 40, height: 40 },
});
