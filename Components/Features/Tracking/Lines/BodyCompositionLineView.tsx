/*
 * Draws a body measurement as a line of a list: the title on top, and below it the date with the
 * two shares. The frame, icon and arrow come from TrackedLine, which is left at its dark default
 * so that it fits the dark text colours used here.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { LINE_HEIGHT } from "@ui/Controls/Lists/ListLine";
import { StyleSheet, View } from "react-native";
import type { BodyCompositionLineProps } from "./BodyCompositionLinePresenter";
import { lineColors, valueStyle } from "./lineStyles";
import { TrackedLine } from "./TrackedLine";

const { title: bright, small: quiet } = lineColors.dark;

/**
 * Sets a small title above its value, both aligned to the right edge of the column.
 */
const Column = ({ title, value }: { title: string; value: string }) => (
  <View style={styles.column}>
    <KinetraLabel look="caption" style={quiet}>
      {title}
    </KinetraLabel>
    <KinetraLabel style={[valueStyle, bright]}>{value}</KinetraLabel>
  </View>
);

export class BodyCompositionLineView extends PureComponent<BodyCompositionLineProps> {
  static readonly fixedHeight = LINE_HEIGHT;

  override render() {
    const { date, title, column1Title, value1, column2Title, value2, icon, highlighted } = this.props;
    // React does not call this method by itself, so render has to.
    this.componentWillRender();
    return (
      <TrackedLine icon={icon} highlighted={highlighted}>
        <View style={styles.texts}>
          <KinetraLabel look="title" style={bright}>
            {title}
          </KinetraLabel>
          <View style={styles.columns}>
            <KinetraLabel look="caption" style={[quiet, styles.date]}>
              {date}
            </KinetraLabel>
            <Column title={column1Title} value={value1} />
            <Column title={column2Title} value={value2} />
          </View>
        </View>
      </TrackedLine>
    );
  }
}

/**
 * `date` takes the width that is left over, which pushes both columns to the right. `texts` does
 * the same within the frame, between icon and arrow.
 */
const styles = StyleSheet.create({
  texts: { flex: 1 },
  columns: { flexDirection: "row", gap: 12 },
  date: { flex: 1 },
  column: { alignItems: "flex-end" },
});
