/*
 * Draws a ring of dots whose sizes all follow from one animated value, `turn`, which runs from 0
 * to 1 in each revolution. The first revolution runs by itself with its own scale values, and its
 * end starts the endless loop. No dot is drawn until the layout has reported a width, since
 * positions and radii are computed from it.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import {
  Animated,
  Easing,
  type LayoutChangeEvent,
  type StyleProp,
  StyleSheet,
  View,
  type ViewStyle,
} from "react-native";
import { spoken } from "../spoken";

/** Smallest and largest radius of a dot, width of the ring, and number of dots. */
const sizes = {
  small: { rMin: 2, rMax: 4, width: 16, dots: 5 },
  mediumSmall: { rMin: 2, rMax: 4, width: 24, dots: 7 },
  mediumLarge: { rMin: 3, rMax: 5, width: 40, dots: 7 },
  large: { rMin: 4, rMax: 8, width: 200, dots: 12 },
};

/**
 * Edge of the square box, with room for the dots around the ring: "mediumSmall" gives 24 + 2 * (4
 * + 2) = 36.
 */
function edgeOf(size: keyof typeof sizes) {
  const { rMin, rMax, width } = sizes[size];
  return width + 2 * (rMax + rMin);
}

export type KinetraPulsatingSpinnerProps = {
  size?: keyof typeof sizes;
  color?: string;
  revsPerSec?: number;
  bezier?: [x1: number, y1: number, x2: number, y2: number];
  style?: StyleProp<ViewStyle>;
};

type State = { width: number; height: number; isFirstTurn: boolean };

/** A ring of dots that grow one after the other. */
export class KinetraPulsatingSpinner extends PureComponent<KinetraPulsatingSpinnerProps, State> {
  override state: State = { width: 0, height: 0, isFirstTurn: true };
  private readonly turn = new Animated.Value(0);

  override componentDidMount() {
    this.startTurn().start(({ finished }) => {
      // Unmounting stops the value and ends up here with `finished` false. Going on would start a
      // loop that nothing stops.
      if (!finished) return;
      this.setState({ isFirstTurn: false });
      Animated.loop(this.startTurn()).start();
    });
  }

  override componentWillUnmount() {
    this.turn.stopAnimation();
  }

  /**
   * Makes one revolution: 0.5 per second gives 2000 ms, and 0 would give no finite time. The props
   * are read only here, so a new speed has no effect once the loop is running. `isInteraction` is
   * off so that an endless animation does not hold back work that waits for interactions to end.
   */
  private startTurn() {
    const { revsPerSec = 0.5, bezier = [0.5, 0.2, 0.5, 0.8] } = this.props;
    return Animated.timing(this.turn, {
      toValue: 1,
      duration: 1000 / revsPerSec,
      easing: Easing.bezier(...bezier),
      isInteraction: false,
      useNativeDriver: true,
    });
  }

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.setState({ width, height });
  };

  /**
   * Places a dot by the measured box. With "mediumSmall" in a box of 36, `rMax` is 4 and `ring` is
   * 18 - 4 = 14, so dot 0 touches the top edge. In a box of 18 both are halved.
   */
  private renderDot(index: number) {
    const { size = "small", color = "#d3d3d3" } = this.props;
    const { rMin, dots, ...look } = sizes[size];
    const { width, height, isFirstTurn } = this.state;
    // Smaller dots, if the box is too small for the full size.
    const rMax = look.rMax * Math.min(1, width / edgeOf(size));
    // Serves as place and time: dot 0 is at the top and starts first, and the others follow
    // clockwise.
    const start = index / dots;
    const angle = 2 * Math.PI * start;
    const ring = width / 2 - rMax;
    // Scale at which a dot has its smallest radius, such as 2 / 4 = 0.5. It uses the full `rMax`,
    // so the proportion holds in a small box too.
    const rest = rMin / look.rMax;
    const before = isFirstTurn ? 0 : rest;
    const pulse = [start, start + 1 / 12, start + 1 / 2];
    // The pulse is listed twice, once a whole turn earlier. A late dot, say with start 6/7, is
    // still shrinking when the turn ends at 1, and the earlier copy continues this from 0, so the
    // loop has no jump.
    const scale = this.turn.interpolate({
      inputRange: [...pulse.map((time) => time - 1), ...pulse],
      outputRange: [before, 1, before, before, 1, rest],
      extrapolate: "clamp",
    });
    return (
      <Animated.View
        key={index}
        testID="KinetraPulsatingSpinner dot"
        style={{
          position: "absolute",
          left: width / 2 + Math.sin(angle) * ring - rMax,
          top: height / 2 - Math.cos(angle) * ring - rMax,
          width: 2 * rMax,
          height: 2 * rMax,
          borderRadius: rMax,
          backgroundColor: color,
          transform: [{ scale }],
        }}
      />
    );
  }

  /**
   * The caller's `style` comes last and may change the size; the dots then adapt through
   * `measure`.
   */
  override render() {
    const { size = "small", style } = this.props;
    const edge = edgeOf(size);
    return (
      <View
        role="progressbar"
        aria-label={spoken.progress}
        onLayout={this.measure}
        style={[{ width: edge, height: edge }, styles.box, style]}
      >
        {this.state.width > 0 &&
          Array.from({ length: sizes[size].dots }, (_, index) => this.renderDot(index))}
      </View>
    );
  }
}

const styles = StyleSheet.create({ box: { pointerEvents: "none" } });
