/*
 * Draws a short text in a disc, which is plain and 32 wide, or 40 wide with a gold rim in an
 * ultimate round. Only colours and sizes differ; the text is shown as given.
 */
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View } from "react-native";

type GolfFlagLabelProps = { text: string; isUltimateRound?: boolean };

/** The number of a hole, on a flag. */
export const GolfFlagLabel = ({ text, isUltimateRound }: GolfFlagLabelProps) => (
  <View style={[styles.disc, isUltimateRound ? styles.best : styles.plain]}>
    <KinetraLabel look="strong" style={[styles.number, isUltimateRound && styles.bestNumber]}>
      {text}
    </KinetraLabel>
  </View>
);

/**
 * Half the size as radius makes the square a circle: 32 gets 16. Changing width or height alone
 * would break that.
 */
const disc = (size: number) => ({ width: size, height: size, borderRadius: size / 2 });

const styles = StyleSheet.create({
  disc: { alignItems: "center", justifyContent: "center" },
  plain: {
    ...disc(32),
    borderWidth: 1,
    borderColor: Theme.colors.common.border,
    backgroundColor: Theme.colors.common.surface,
  },
  best: {
    ...disc(40),
    borderWidth: 3,
    borderColor: Theme.colors.medalColors.gold,
    backgroundColor: Theme.colors.common.text,
  },
  number: { color: Theme.colors.common.quietText },
  bestNumber: { color: Theme.colors.dark.text },
});
