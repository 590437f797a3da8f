import { PureComponent } from "@ui/Binding/PureComponent";
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from "react-native";
import { Shots } from "./Shots";
import { toText } from "./toText";

export type TeeShotPoint = {
  /** Distance of the ball from the line between tee and pin, in metres. */
  x: number;
  /** Length of the shot in the user's unit. */
  y: number;
  swingPosition: "left" | "mid" | "right" | "unknown";
};

export type KinetraTeeShotsGraphProps = {
  dataSource?: TeeShotPoint[];
  maxValues: { minValuesX: number; maxValuesX: number; minValuesY: number; maxValuesY: number };
  /** Written after the length of the longest shot. */
  maxLabel: string;
  averageShortLabel: string;
  /** Same unit as `y`. */
  averageDistance: number;
  /** Read out by screen readers. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** Shows where the ball landed after each first shot. */
export class KinetraTeeShotsGraph extends PureComponent<
  KinetraTeeShotsGraphProps,
  { width: number; height: number }
> {
  override state = { width: 0, height: 0 };

  private measure = ({ nativeEvent }: LayoutChangeEvent) => {
    const { width, height } = nativeEvent.layout;
    this.setState({ width, height });
  };

  private describe() {
    const { dataSource, maxValues, maxLabel, averageDistance, averageShortLabel, label } = this.props;
    const lengths = dataSource?.length
      ? [toText(maxValues.maxValuesY, maxLabel), toText(averageDistance, averageShortLabel)]
      : [];
    return [label, ...lengths].filter(Boolean).join(", ");
  }

  override render() {
    this.componentWillRender();
    const { style, ...graph } = this.props;
    const { width, height } = this.state;
    return (
      <View role="img" aria-label={this.describe()} onLayout={this.measure} style={style}>
        {width > 0 && height > 0 && <Shots {...graph} size={this.state} />}
      </View>
    );
  }
}
