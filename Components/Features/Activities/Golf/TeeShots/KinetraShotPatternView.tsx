import {
  KinetraTeeShotsGraph,
  type KinetraTeeShotsGraphProps,
} from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

export type KinetraShotPatternProps = Omit<KinetraTeeShotsGraphProps, "style"> & {
  title: string;
  /** Includes the unit. */
  average: string;
  subtitle: string;
};

export const KinetraShotPatternView = ({ title, average, subtitle, ...graph }: KinetraShotPatternProps) => (
  <View style={styles.panel}>
    <KinetraLabel style={styles.title}>{title}</KinetraLabel>
    <KinetraLabel style={styles.title}>{average}</KinetraLabel>
    <KinetraLabel style={styles.subtitle}>{subtitle}</KinetraLabel>
    <KinetraTeeShotsGraph {...graph} style={styles.graph} />
  </View>
);

const { text, quietText } = Theme.colors.common;

const styles = StyleSheet.create({
  panel: { height: 320 },
  title: {
    marginTop: 5,
    textAlign: "center",
    fontFamily: KinetraFonts.getDefault().medium,
    fontSize: 14,
    color: text,
  },
  subtitle: { textAlign: "center", fontSize: 11, color: quietText },
  graph: { flex: 1, width: "100%" },
});
