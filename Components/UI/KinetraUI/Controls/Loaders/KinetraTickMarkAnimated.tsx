/*
 * Shows a check picture and plays its fade once per mount. A second tick therefore needs a new
 * mount, which the spinner shown between two changes brings about.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Animated, Easing, type ImageStyle, type StyleProp } from "react-native";
import { spoken } from "../spoken";

/**
 * The mark is invisible 1300 ms after mounting, but it still takes up its place.
 */
const SHOWN = 1000;
const FADING = 300;

/** Shown for a second, then it fades out. */
export class KinetraTickMarkAnimated extends PureComponent<{ style?: StyleProp<ImageStyle> }> {
  private readonly opacity = new Animated.Value(1);

  override componentDidMount() {
    Animated.timing(this.opacity, {
      toValue: 0,
      delay: SHOWN,
      duration: FADING,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: true,
    }).start();
  }

  override componentWillUnmount() {
    this.opacity.stopAnimation();
  }

  /**
   * The animated opacity comes last and overrides one in `style`.
   */
  override render() {
    return (
      <Animated.Image
        role="img"
        aria-label={spoken.done}
        source={pictures.check}
        style={[this.props.style, { opacity: this.opacity }]}
      />
    );
  }
}
