import { PureComponent } from "@ui/Binding/PureComponent";
import { type LayoutChangeEvent, type StyleProp, View, type ViewStyle } from "react-native";
import { Shots } from "./Shots";
import { toText } from "./toText";

export type TeeShotPoint = {
  /** How far from the hole's centre line the ball came to rest, in metres. */
  x: number;
  /** The shot's length in the user's unit. */
  y: number;
  swingPosition: "left" | "mid" | "right" | "unknown";
};

export type KinetraTeeShotsGraphProps = {
  dataSource?: TeeShotPoint[];
  maxValues: { minValuesX: number; maxValuesX: number; minValuesY: number; maxValuesY: number };
  /** Stands behind the length of the longest shot. */
  maxLabel: string;
  averageShortLabel: string;
  /** In the unit of `y`. */
  averageDistance: number;
  /** What a screen reader calls the graph. */
  label?: string;
  style?: StyleProp<ViewStyle>;
};

/** Where the ball came to rest after each tee shot. */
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
