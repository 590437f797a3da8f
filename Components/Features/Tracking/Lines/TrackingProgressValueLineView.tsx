/*
 * Draws one tracked value as a row: an optional title above an optional subtitle on the left, and
 * the value above or below its unit on the right. The texts arrive ready made in the props, so
 * render only chooses the colours for the theme and leaves out a label whose text is empty.
 * TrackedLine gets the icon, the highlight and the same theme.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { LINE_HEIGHT } from "@ui/Controls/Lists/ListLine";
import { StyleSheet, View } from "react-native";
import { lineColors, valueStyle } from "./lineStyles";
import { TrackedLine } from "./TrackedLine";
import type { TrackingProgressValueLineProps } from "./TrackingProgressValueLinePresenter";

export class TrackingProgressValueLineView extends PureComponent<TrackingProgressValueLineProps> {
  /**
   * newTrackingLine.ts hands this number on as the height of tracking lines, so it has to match
   * what is drawn.
   */
  static readonly fixedHeight = LINE_HEIGHT;

  override render() {
    const { value, unit, title, subtitle, icon, highlighted, theme } = this.props;
    const colors = lineColors[theme];
    this.componentWillRender();
    return (
      <TrackedLine {...{ icon, highlighted, theme }}>
        <View style={styles.texts}>
          {title ? (
            <KinetraLabel look="title" style={colors.title}>
              {title}
            </KinetraLabel>
          ) : null}
          {subtitle ? (
            <KinetraLabel look="caption" style={colors.small}>
              {subtitle}
            </KinetraLabel>
          ) : null}
        </View>
        <KinetraQuantity
          isVertical
          value={value}
          unit={unit}
          valueStyle={[valueStyle, colors.title]}
          unitStyle={colors.small}
        />
      </TrackedLine>
    );
  }
}

/**
 * The texts take all the width that the quantity leaves, which keeps the value at the far end.
 */
const styles = StyleSheet.create({ texts: { flex: 1, gap: 2 } });
