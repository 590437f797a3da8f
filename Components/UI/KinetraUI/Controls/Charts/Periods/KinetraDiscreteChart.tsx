import { PureComponent } from "@ui/Binding/PureComponent";
import { View } from "react-native";
import type { KinetraDiscreteChartProps } from "./KinetraDiscreteChartProps";

/** Values of one or two metrics per hour or day, scrolled through periods. */
export class KinetraDiscreteChart extends PureComponent<KinetraDiscreteChartProps> {
  override render() {
    const { label, style } = this.props;
    return <View role="img" aria-label={label} style={style} />;
  }
}
