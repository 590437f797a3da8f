import { PureComponent } from "@ui/Binding/PureComponent";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { KinetraLabel } from "../Labels/KinetraLabel";

export type KinetraCardStatsLineProps = {
  title?: string;
  subTitle?: string;
  value?: string;
  unit?: string;
  showDivider?: boolean;
  style?: StyleProp<ViewStyle>;
};

export class KinetraCardStatsLine extends PureComponent<KinetraCardStatsLineProps> {
  override render() {
    const { title, subTitle, value, unit, showDivider, style } = this.props;
    this.componentWillRender();
    return (
      <View testID="statsLine" style={[styles.line, style]}>
        <View style={styles.row}>
          <KinetraLabel testID="title" look="smallTitle" style={styles.title}>
            {title}
          </KinetraLabel>
          <KinetraLabel testID="value" style={styles.value}>
            {value}
          </KinetraLabel>
        </View>
        <View style={[styles.row, styles.second]}>
          <KinetraLabel testID="subTitle" look="caption" style={styles.quiet}>
            {subTitle}
          </KinetraLabel>
          <KinetraLabel testID="unit" look="caption" style={styles.quiet}>
            {unit}
          </KinetraLabel>
        </View>
        {showDivider && <View style={styles.divider} />}
      </View>
    );
  }
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  line: { paddingHorizontal: 16, justifyContent: "center" },
  row: { flexDirection: "row", justifyContent: "space-between", alignItems: "baseline", gap: 12 },
  second: { marginTop: 4 },
  title: { flexShrink: 1 },
  value: { fontFamily: fonts.bold, fontSize: 16, color: Theme.colors.common.text },
  quiet: { flexShrink: 1 },
  divider: {
    position: "absolute",
    left: 16,
    right: 16,
    bottom: 0,
    height: 1,
    backgroundColor: Theme.colors.common.gray,
  },
});
