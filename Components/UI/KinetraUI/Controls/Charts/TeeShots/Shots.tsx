/*
 * Draws the chart for a size that has already been measured: the centre line, a dot for each
 * placed shot, a mark and text at the longest, and a dashed line at the average. Dots and average
 * get their heights from the same function, so they can be compared by eye. What comes later in
 * the drawing is painted over what comes before.
 */
import { useId } from "react";
import { StyleSheet } from "react-native";
import Svg, { Defs, Path } from "react-native-svg";
import { ChartGradient } from "../Drawing/ChartGradient";
import { ChartText } from "../Drawing/ChartText";
import type { Size } from "../Drawing/geometry";
import { circle } from "../Drawing/paths";
import type { KinetraTeeShotsGraphProps } from "./KinetraTeeShotsGraph";
import { DOT_RADIUS, getHeightOf, placeShots } from "./places";
import { toText } from "./toText";

const LINE = "#AAAAAA";
const [START, END] = ["#08b26b", "#bdd731"];

export function Shots({ size, dataSource, maxValues, ...texts }: KinetraTeeShotsGraphProps & { size: Size }) {
  const { width, height } = size;
  const { maxLabel, averageDistance, averageShortLabel } = texts;
  // Lets the dots refer to this chart's own gradient when several charts are on the screen.
  const id = useId();
  const shots = placeShots(dataSource ?? [], maxValues, size);
  // If several shots share the greatest length, the first one gets the mark. If there is none,
  // text and triangle are left out.
  const longest = shots.find(({ isLongest }) => isLongest);
  // An average that is not a number gives NaN here when the lengths have a range, and the check
  // below then leaves out its line and text.
  const average = getHeightOf(averageDistance, maxValues, size);
  // The triangle points down at the longest shot, with its tip 5 above the dot's centre: for a
  // shot at (50, 25) the tip is at (50, 20) and the base at 15, from 45 to 55.
  return (
    <Svg width={width} height={height} style={styles.drawing}>
      <Defs>
        <ChartGradient
          id={id}
          from={{ y: 0 }}
          to={{ y: height - 40 }}
          stops={[
            { color: START, at: 0 },
            { color: END, at: 1 },
          ]}
        />
      </Defs>
      <Path testID="xLine" d={`M${width / 2} 10V${height}`} stroke={LINE} />
      {longest && (
        <>
          <ChartText x={longest.x + 25} top={longest.y - 25} align="end" color="black">
            {toText(maxValues.maxValuesY, maxLabel)}
          </ChartText>
          <Path testID="triangle" d={`M${longest.x} ${longest.y - 5}l-5 -5h10Z`} fill={START} />
        </>
      )}
      <Path
        testID="dots_primary"
        d={shots.map(({ x, y }) => circle(x, y, DOT_RADIUS)).join("")}
        fill={`url(#${id})`}
      />
      {dataSource && Number.isFinite(average) && (
        <>
          <Path testID="yLines" d={`M0 ${average}H${width}`} stroke={LINE} strokeDasharray="5 5" />
          <ChartText x={width - 16} top={average - 16} align="end" color="black">
            {toText(averageDistance, averageShortLabel)}
          </ChartText>
        </>
      )}
    </Svg>
  );
}

const styles = StyleSheet.create({ drawing: { position: "absolute", top: 10 } });
