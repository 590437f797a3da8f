/*
 * Draws the entries of `waves` as SVG lines and moves them by putting the time of each animation
 * frame into the state. Every frame thus renders again and asks `waveOutline` for new paths.
 * Nothing is drawn before the layout has given a width.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from "react-native";
import Svg, { Defs, LinearGradient, Path, Stop } from "react-native-svg";
import { isMotionReduced } from "#phone/platform";
import { waveOutline, waves } from "./waves";

type State = { time: number; width: number; height: number };

export class KinetraWavesAnimation extends PureComponent<{ style?: StyleProp<ViewStyle> }, State> {
  override state: State = { time: 0, width: 0, height: 0 };
  /**
   * Id of the latest requested frame, the only one that can be pending and has to be cancelled.
   */
  private frame = 0;

  override componentDidMount() {
    this.setLogChanges({ stateChanges: false });
    this.frame = requestAnimationFrame(this.tick);
  }

  override componentWillUnmount() {
    cancelAnimationFrame(this.frame);
  }

  private tick = (now: number) => {
    // Ends the chain of frames, as no new one is requested. The waves then stand still at the last
    // time, or at 0 if no frame came before.
    if (isMotionReduced()) return;
    // From milliseconds to seconds, because `speedFactor` counts radians per second.
    this.setState({ time: now / 1000 });
    this.frame = requestAnimationFrame(this.tick);
  };

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.setState({ width, height });
  };

  /**
   * The gradients use the coordinates of the drawing, so their colours run over the whole width
   * and not over the bounds of each path. Index-based ids tie `waveColor0` to the first wave. The
   * left colours serve as keys and have to differ.
   */
  override render() {
    const { time, width, height } = this.state;
    return (
      <View aria-hidden onLayout={this.measure} style={this.props.style}>
        {width > 0 && (
          <Svg width={width} height={height}>
            <Defs>
              {waves.map(({ colors: [left, right] }, index) => (
                <LinearGradient
                  key={left}
                  id={`waveColor${index}`}
                  gradientUnits="userSpaceOnUse"
                  x1={0}
                  y1={0}
                  x2={width}
                  y2={0}
                >
                  <Stop offset={0} stopColor={left} />
                  <Stop offset={1} stopColor={right} />
                </LinearGradient>
              ))}
            </Defs>
            {waves.map((wave, index) => (
              <Path
                key={wave.colors[0]}
                id={`wave${index}`}
                d={waveOutline(wave, { width, height }, time)}
                fill="none"
                stroke={`url(#waveColor${index})`}
                strokeWidth={wave.lineWidth}
              />
            ))}
          </Svg>
        )}
      </View>
    );
  }
}
