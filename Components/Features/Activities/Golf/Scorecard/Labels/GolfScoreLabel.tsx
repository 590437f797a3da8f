/*
 * Draws a score inside two nested boxes whose corners and colours make up the shape. The outer box
 * is the rim, the inner one the filled middle, and the strip between them decides whether the
 * shape looks single or double.
 */
import type { ScoreShape } from "@features/Activities/Golf/Round/ScorecardHole";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { Theme } from "@ui/Theme/Theme";
import { StyleSheet, View, type ViewStyle } from "react-native";

const BELOW_PAR = "#2f7d13";
const ABOVE_PAR = "#757575";

type Shape = { color: string; isRound: boolean; isDouble: boolean };

/**
 * Null means no shape: both boxes keep their size but get no colours, so scores with and without a
 * shape line up.
 */
const shapes: Record<ScoreShape, Shape | null> = {
  no_shape: null,
  square: { color: ABOVE_PAR, isRound: false, isDouble: false },
  double_square: { color: ABOVE_PAR, isRound: false, isDouble: true },
  circle: { color: BELOW_PAR, isRound: true, isDouble: false },
  double_circle: { color: BELOW_PAR, isRound: true, isDouble: true },
};

/**
 * The outer box is 32 wide with a rim of 2, the inner one 24, which leaves a strip of 2 on each
 * side. In the surface colour it separates two outlines; in the shape's own colour it vanishes and
 * one solid shape remains.
 */
const rim = ({ color, isRound, isDouble }: Shape): ViewStyle => ({
  borderWidth: 2,
  borderColor: color,
  borderRadius: isRound ? 16 : 0,
  backgroundColor: isDouble ? Theme.colors.common.surface : color,
});

/** The score, with the shape that golfers draw around it. */
export function GolfScoreLabel({ text, type }: { text: string; type: ScoreShape }) {
  // The text changes to the light-on-dark colour only with a shape, as only then is there a fill
  // behind it.
  const shape = shapes[type];
  return (
    <View style={[styles.outer, shape && rim(shape)]}>
      <View
        style={[
          styles.inner,
          shape && { backgroundColor: shape.color, borderRadius: shape.isRound ? 12 : 0 },
        ]}
      >
        <KinetraLabel look="smallTitle" style={shape && styles.onColour}>
          {text}
        </KinetraLabel>
      </View>
    </View>
  );
}

const centred = { alignItems: "center", justifyContent: "center" } as const;

/**
 * The radii 16 and 12 used above are half of these sizes and must change with them, or circles
 * turn into rounded squares.
 */
const styles = StyleSheet.create({
  outer: { ...centred, width: 32, height: 32 },
  inner: { ...centred, width: 24, height: 24 },
  onColour: { color: Theme.colors.dark.text },
});
