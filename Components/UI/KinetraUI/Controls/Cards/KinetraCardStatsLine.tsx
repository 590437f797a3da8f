/*
 * Draws one line of figures: title above subtitle at the left, value above unit at the right, and
 * a thin divider on request. The left column takes the width that the right one leaves free.
 */
import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraCardStatsLineProps = {
  /**
   * The four texts are optional, but their labels are rendered even when the text is missing.
   */
  title?: string;
  subTitle?: string;
  value?: string;
  unit?: string;
  /**
   * Leaving this out means no divider. Turning it on does not change the height of the line,
   * because the divider is positioned absolutely.
   */
  showDivider?: boolean;
  style?: StyleProp<ViewStyle>;
};

export class KinetraCardStatsLine extends PureComponent<KinetraCardStatsLineProps> {
  override render() {
    const { title, subTitle, value, unit, showDivider, style } = this.props;
    this.componentWillRender();
    return (
      <View testID="statsLine" style={[styles.line, style]}>
        <View style={styles.texts}>
          <KinetraLabel testID="title" look="smallTitle">
            {title}
          </KinetraLabel>
          <KinetraLabel testID="subTitle" look="caption">
            {subTitle}
          </KinetraLabel>
        </View>
        <View style={styles.quantity}>
          <KinetraLabel testID="value" style={styles.value}>
            {value}
          </KinetraLabel>
          <KinetraLabel testID="unit" look="caption">
            {unit}
          </KinetraLabel>
        </View>
        {showDivider && <View style={styles.divider} />}
      </View>
    );
  }
}

/**
 * Read when the module loads, because the static styles below need the font name at that moment.
 */
const fonts = KinetraFonts.getDefault();

/**
 * The divider is inset by 16 on both sides, the same as the horizontal padding, so that it starts
 * and ends with the texts. Change the two together.
 */
const styles = StyleSheet.create({
  line: { paddingHorizontal: 16, paddingVertical: 10, flexDirection: "row", alignItems: "baseline", gap: 12 },
  texts: { flex: 1, gap: 4 },
  quantity: { alignItems: "flex-end", gap: 3 },
  value: { fontFamily: fonts.bold, fontSize: 16, color: Theme.colors.common.text },
  divider: {
    position: "absolute",
    left: 16,
    right: 16,
    bottom: 0,
    height: 1,
    backgroundColor: Theme.colors.common.gray,
  },
});
