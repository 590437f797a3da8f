/*
 * Shows a small picture that grows from nothing when it is mounted, slightly overshooting its
 * final size. The animation runs once for each mount, so a later change of `icon` swaps the
 * picture without growing again.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { pictures } from "@ui/Pictures/pictures";
import { Animated, Easing, type ImageStyle, type StyleProp, StyleSheet } from "react-native";
import { spoken } from "../spoken";

const icons = {
  tick: pictures.ic_tick_green,
  tickCircle: pictures.ic_tick_greencircle,
  error: pictures.exclamation,
};

export type KinetraExpandingIconProps = {
  icon?: keyof typeof icons;
  /** In milliseconds. */
  duration?: number;
  style?: StyleProp<ImageStyle>;
};

/** Grows to its size when it appears. */
export class KinetraExpandingIcon extends PureComponent<KinetraExpandingIconProps> {
  private readonly progress = new Animated.Value(0);

  override componentDidMount() {
    // A duration of 0 counts as missing and gives 500. The native driver can animate transforms
    // but not layout sizes, which is why the icon is scaled and its width and height stay fixed.
    Animated.timing(this.progress, {
      toValue: 1,
      duration: this.props.duration || 500,
      easing: Easing.inOut(Easing.ease),
      useNativeDriver: true,
    }).start();
  }

  override componentWillUnmount() {
    this.progress.stopAnimation();
  }

  override render() {
    const { icon = "tick", style } = this.props;
    // The scale reaches 1.1 at 0.9 of the progress and then settles at 1; halfway to that peak, at
    // 0.45, it is 0.55.
    const scale = this.progress.interpolate({ inputRange: [0, 0.9, 1], outputRange: [0, 1.1, 1] });
    // "tickCircle" gets neither role nor label, while the other two are announced as images. The
    // transform comes last, so a transform in the caller's style cannot replace the scale.
    return (
      <Animated.Image
        {...(icon !== "tickCircle" && {
          role: "img",
          "aria-label": spoken[icon === "tick" ? "done" : "warning"],
        })}
        source={icons[icon] ?? icons.tick}
        resizeMode="contain"
        style={[styles.icon, style, { transform: [{ scale }] }]}
      />
    );
  }
}

const styles = StyleSheet.create({ icon: { width: 16, height: 16 } });
