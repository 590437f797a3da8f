/*
 * Draws the lens at a fixed place in the middle of the view, while the graph moves beneath it. The
 * time comes from the frame and the heights of the dots from the readings, so both must belong to
 * the same drawing.
 */
import { formatDurationPattern, type GraphLensInfo, type Pause, type StringTable } from "@framework";
import { TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { Theme } from "@ui/Theme/Theme";
import { Circle, Line } from "react-native-svg";
import type { Layer } from "../Plot/useLayers";
import type { Scene } from "../Scene";
import { getLensSeconds } from "./readLens";

export type LensReading = { layer: Layer; info: GraphLensInfo | null };
type LensProps = { scene: Scene; readings: LensReading[]; pauses: Pause[]; strings: StringTable };

/**
 * At a height of 200, the line runs from 24 to 172 and the capsule starts at 176.
 */
const ABOVE = 24;
const BELOW = 28;
const HOUR = 3600;

/** A line in the middle of the view, with a dot on each series. */
export function Lens({ scene, readings, pauses, strings }: LensProps) {
  const { frame, getName } = scene;
  const { width, height } = frame.size;
  const { min, max } = frame.times;
  const seconds = getLensSeconds(frame);
  const time = min + seconds;
  // A pause holds its end but not its start: one from 100 that lasts 20 covers 101 to 120.
  const isPaused = pauses.some(([start, duration]) => start < time && time <= start + duration);
  // Chosen by the end of the graph and not by the elapsed time, so the pattern stays the same
  // during a drag.
  const elapsed = formatDurationPattern(seconds, max > HOUR ? "H:mm:ss" : "mm:ss");
  // Steps of a workout have no samples and a y of -1, so they get no dot.
  return (
    <>
      <Line
        x1={width / 2}
        x2={width / 2}
        y1={ABOVE}
        y2={height - BELOW}
        stroke={Theme.colors.graphs.lensLine}
      />
      {readings.map(
        ({ layer: { series, color }, info }) =>
          info &&
          series.data.length > 0 && (
            <Circle
              key={color}
              testID={getName("dataPoint")}
              cx={width / 2}
              cy={frame.getY(info.y, series.range)}
              r={4}
              fill={`url(#${color})`}
              stroke={`url(#${color})`}
            />
          ),
      )}
      <TextCapsule
        theme={scene.theme}
        testID={getName("capsule")}
        text={isPaused ? strings.graph_auto_paused : elapsed}
        x={width / 2}
        top={height - ABOVE}
      />
    </>
  );
}
