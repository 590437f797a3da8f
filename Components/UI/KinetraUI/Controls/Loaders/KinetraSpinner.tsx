/*
 * Rotates a picture in whole turns, where the end of one starts the next. `turn` is called after
 * mounting, after each update and after each finished turn, and `isTurning` keeps these calls from
 * starting a second animation. The props are read at the start of a turn, so a new duration waits
 * for the next one.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Animated, Easing, type ImageSourcePropType, type ImageStyle, type StyleProp } from "react-native";
import { spoken } from "../spoken";

export type KinetraSpinnerProps = {
  source?: ImageSourcePropType;
  /** Time for one turn, in milliseconds. */
  duration?: number;
  /** When it becomes false, the current turn is still completed. */
  animating?: boolean;
  style?: StyleProp<ImageStyle>;
};

export class KinetraSpinner extends PureComponent<KinetraSpinnerProps> {
  private readonly rotation = new Animated.Value(0);
  private isTurning = false;

  override componentDidMount() {
    this.turn();
  }

  /**
   * Needed to start again when `animating` becomes true after a rest.
   */
  override componentDidUpdate() {
    this.turn();
  }

  override componentWillUnmount() {
    this.rotation.stopAnimation();
  }

  private turn() {
    const { animating = true, duration = 1000 } = this.props;
    if (!animating || this.isTurning) return;
    this.isTurning = true;
    // 0 and 360 degrees look the same, so going back is not visible.
    this.rotation.setValue(0);
    const turn = Animated.timing(this.rotation, {
      toValue: 1,
      duration,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: true,
    });
    Animated.loop(turn, { iterations: 1 }).start(({ finished }) => {
      // Has to be reset before `turn` is called, which would otherwise return at once.
      this.isTurning = false;
      if (finished) this.turn();
    });
  }

  override render() {
    const { source = pictures.loader_medium, style } = this.props;
    // Put after `style` below, so a transform in `style` is replaced.
    const rotate = this.rotation.interpolate({ inputRange: [0, 1], outputRange: ["0deg", "360deg"] });
    return (
      <Animated.Image
        role="progressbar"
        aria-label={spoken.progress}
        source={source}
        style={[style, { transform: [{ rotate }] }]}
      />
    );
  }
}
