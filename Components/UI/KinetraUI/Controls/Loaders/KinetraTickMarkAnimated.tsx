import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Animated, Easing, type ImageStyle, type StyleProp } from "react-native";
import { spoken } from "../spoken";

const SHOWN = 1000;
const FADED = 1300;

/** Shown for a second, then it fades out. */
export class KinetraTickMarkAnimated extends PureComponent<{ style?: StyleProp<ImageStyle> }> {
  private readonly time = new Animated.Value(0);

  override componentDidMount() {
    Animated.timing(this.time, {
      toValue: FADED,
      duration: FADED,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: true,
    }).start();
  }

  override componentWillUnmount() {
    this.time.stopAnimation();
  }

  override render() {
    const opacity = this.time.interpolate({ inputRange: [0, SHOWN, FADED], outputRange: [1, 1, 0] });
    return (
      <Animated.Image
        role="img"
        aria-label={spoken.done}
        source={pictures.check}
        style={[this.props.style, { opacity }]}
      />
    );
  }
}
