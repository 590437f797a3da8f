import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { StyleSheet, View } from "react-native";
import { lineColors, lineStyles } from "./lineStyles";
import { LINE_HEIGHT, TrackedLine } from "./TrackedLine";
import type { TrackingProgressValueLineProps } from "./TrackingProgressValueLinePresenter";

export class TrackingProgressValueLineView extends PureComponent<TrackingProgressValueLineProps> {
  static readonly fixedHeight = LINE_HEIGHT;

  override render() {
    const { value, unit, title, subtitle, icon, highlighted, theme } = this.props;
    const colors = lineColors[theme];
    this.componentWillRender();
    return (
      <TrackedLine {...{ icon, highlighted, theme }}>
        <View style={styles.texts}>
          {title ? <KinetraLabel style={[lineStyles.title, colors.title]}>{title}</KinetraLabel> : null}
          {subtitle ? <KinetraLabel style={[lineStyles.small, colors.small]}>{subtitle}</KinetraLabel> : null}
        </View>
        <KinetraQuantity
          isVertical
          value={value}
          unit={unit}
          valueStyle={[lineStyles.value, colors.title]}
          unitStyle={colors.small}
        />
      </TrackedLine>
    );
  }
}

const styles = StyleSheet.create({ texts: { flex: 1, gap: 2 } });
