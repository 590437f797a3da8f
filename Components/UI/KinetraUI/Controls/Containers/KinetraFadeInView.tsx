/*
 * Raises the opacity of its content evenly from 0.3 to 1, once after mounting. The animated value
 * belongs to the instance, so drawing again does not restart the fade.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import type { ReactNode } from "react";
import { Animated, Easing, type StyleProp, type ViewStyle } from "react-native";

export type KinetraFadeInViewProps = {
  /** In milliseconds. */
  duration?: number;
  isAnimationDisabled?: boolean;
  children?: ReactNode;
  style?: StyleProp<ViewStyle>;
};

/** Fades in when it appears. */
export class KinetraFadeInView extends PureComponent<KinetraFadeInViewProps> {
  /**
   * Read once, so changing `isAnimationDisabled` later has no effect.
   */
  private readonly opacity = new Animated.Value(this.props.isAnimationDisabled ? 1 : 0.3);

  override componentDidMount() {
    const { duration = 0, isAnimationDisabled } = this.props;
    if (isAnimationDisabled) return;
    // A missing, zero or negative duration becomes 1000 ms. Work that waits for interactions to
    // end is not held up by the fade.
    Animated.timing(this.opacity, {
      toValue: 1,
      duration: duration > 0 ? duration : 1000,
      easing: Easing.linear,
      isInteraction: false,
      useNativeDriver: true,
    }).start();
  }

  override componentWillUnmount() {
    this.opacity.stopAnimation();
  }

  override render() {
    const { children, style } = this.props;
    // The opacity comes last, so one in the caller's style cannot stop the fade.
    return <Animated.View style={[style, { opacity: this.opacity }]}>{children}</Animated.View>;
  }
}
