/*
 * Lays out a gauge with the current value written over its lower part. The first render only
 * reserves a height, since the drawing needs the width that `onLayout` reports; the next one
 * derives height, centre and radius from it. `getGauge` supplies the state that also decides about
 * the flag and its extra room.
 */
import { KinetraQuantity } from "@ui/Controls/Labels/KinetraQuantity";
import { pictures } from "@ui/Pictures/pictures";
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Theme } from "@ui/Theme/Theme";
import { useId, useState } from "react";
import { Image, type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { GaugeDrawing } from "./GaugeDrawing";
import { type BodyGoal, getGauge } from "./gauge";

export type KinetraBodyGoalProps = BodyGoal & {
  lineWidth: number;
  goalTitle: string;
  /**
   * Called without the unit for the current value, because `KinetraQuantity` shows the unit in its
   * own style.
   */
  formatter(value: number, withUnit: boolean): string;
  /** Written after the current value. */
  unit: string;
  style?: StyleProp<ViewStyle>;
};

const HEIGHT_BEFORE_LAYOUT = 140;
/**
 * Room under the centre of the gauge, in pixels.
 */
const BELOW = 23;
/**
 * Added under the centre once the goal is reached, when the flag is shown.
 */
const FLAG_ROOM = 40;

/** A gauge from the start value to the goal, with a needle at the current value. */
export function KinetraBodyGoal({
  lineWidth,
  goalTitle,
  formatter,
  unit,
  style,
  ...goal
}: KinetraBodyGoalProps) {
  const id = useId();
  const [width, setWidth] = useState(0);
  const gauge = getGauge(goal);
  const below = BELOW + (gauge.isReached ? FLAG_ROOM : 0);
  // A width of 300 gives 102 + 6 + 23 = 131, or 171 with the flag. The centre then lies at 108
  // and, with a line of 10, the radius is 97. The line's outer edge is at 102, so 6 pixels stay
  // free above it.
  const height = width ? 0.34 * width + 6 + below : HEIGHT_BEFORE_LAYOUT;
  const startText = formatter(goal.startValue, true);
  const goalText = formatter(goal.goalValue, true);
  return (
    <View style={[style, { height }]} onLayout={({ nativeEvent }) => setWidth(nativeEvent.layout.width)}>
      {width > 0 && (
        <View role="img" aria-label={gauge.hasGoal ? `${startText} → ${goalTitle} ${goalText}` : startText}>
          <GaugeDrawing
            id={id}
            gauge={gauge}
            width={width}
            height={height}
            centre={{ x: width / 2, y: height - below }}
            radius={Math.max(0, (0.68 * width - lineWidth) / 2)}
            lineWidth={lineWidth}
            startText={startText}
            goalText={goalText}
            goalTitle={goalTitle}
          />
        </View>
      )}
      <KinetraQuantity
        allowFontScaling={false}
        value={formatter(goal.currentValue, false)}
        unit={unit}
        style={[styles.current, { bottom: below - 8 }]}
        valueStyle={styles.value}
        unitStyle={styles.unit}
      />
      {gauge.isReached && <Image source={pictures.ic_goalflag_onGraph} style={styles.flag} />}
    </View>
  );
}

const fonts = KinetraFonts.getDefault();

const styles = StyleSheet.create({
  current: { position: "absolute", left: 0, right: 0, alignItems: "center" },
  value: {
    fontFamily: fonts.bold,
    fontSize: 20,
    color: Theme.colors.common.text,
    backgroundColor: Theme.colors.common.surface,
  },
  unit: { fontFamily: fonts.book, fontSize: 11, color: Theme.colors.graphs.axisText },
  flag: { position: "absolute", bottom: 23, alignSelf: "center" },
});
