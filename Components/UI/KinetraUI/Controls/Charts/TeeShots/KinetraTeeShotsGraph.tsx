import { PureComponent } from "@ui/Binding/PureComponent";
import { type StyleProp, View, type ViewStyle } from "react-native";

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
  style?: StyleProp<ViewStyle>;
};

/** Where the ball came to rest after each tee shot. */
export class KinetraTeeShotsGraph extends PureComponent<KinetraTeeShotsGraphProps> {
  override render() {
    return <View style={this.props.style} />;
  }
}
