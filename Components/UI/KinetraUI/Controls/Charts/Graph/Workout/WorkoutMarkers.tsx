/*
 * Draws the steps of a workout as lines, boxes and dots. `getMarkerShapes` merges markers that
 * look alike into shapes, which are sorted by layer here and then drawn, each with a gradient of
 * its own. A step counts as selected only while a lens is shown, this series is the secondary one
 * and the step relates to the primary type.
 */
import type { GraphMetric } from "@framework";
import { Defs, Path } from "react-native-svg";
import { getMarkerGradient } from "../Plot/plotGradients";
import { SeriesGradient } from "../Plot/SeriesGradient";
import type { Scene } from "../Scene";
import type { GraphSeries } from "../series";
import { getMarkerShapes, type MarkerKind, type MarkerShape } from "./markerShapes";

type WorkoutMarkersProps = {
  scene: Scene;
  series: GraphSeries;
  /**
   * True if another series is the main one. The steps are then paler, and the one under the lens shows its
   * target for that series.
   */
  isSecondary: boolean;
  primaryType?: GraphMetric["type"];
  withDots: boolean;
  hasLens: boolean;
};

const boxOpacity = { light: { primary: 0.7, secondary: 0.5 }, dark: { primary: 0.7, secondary: 1 } };
const LAYERS: MarkerKind[] = ["line", "box", "dot"];
/**
 * The second name is for selected shapes. Dots have no `xEnd` and so are never selected, which is
 * why both of their names are equal.
 */
const names = {
  line: ["workoutLines", "workoutSelectedLines"],
  box: ["workoutBoxes", "workoutSelectedBoxes"],
  dot: ["workoutDots", "workoutDots"],
};

/**
 * Later kinds cover earlier ones, and selected shapes cover the others of their kind: lines get 0
 * and 1, boxes 2 and 3.
 */
const getLayer = ({ kind, isSelected }: MarkerShape) => 2 * LAYERS.indexOf(kind) + Number(isSelected);

/** The steps of a workout, with a band for each target. */
export function WorkoutMarkers(props: WorkoutMarkersProps) {
  const { scene, series, isSecondary, primaryType, withDots, hasLens } = props;
  const { frame, theme, id } = scene;
  // The lens stands in the middle of the view, so its time follows from the frame.
  const lens = frame.getTime(frame.size.width / 2);
  const shapes = getMarkerShapes(series.metric.markersData ?? [], {
    frame,
    withDots,
    // Both ends belong to the step, so a lens exactly on the border of two steps can select both.
    isSelected: ({ xStart, xEnd, relatedType }) =>
      hasLens &&
      isSecondary &&
      primaryType === relatedType &&
      xStart <= lens &&
      xEnd !== undefined &&
      lens <= xEnd,
  });
  const opacity = boxOpacity[theme][isSecondary ? "secondary" : "primary"];
  return shapes
    .sort((one, other) => getLayer(one) - getLayer(other))
    .map(({ kind, styleIndex, isSelected, path }) => {
      // Kind, selection and style are also what shapes are merged by, so each name occurs once and
      // can serve as key and gradient id.
      const name = `${names[kind][Number(isSelected)]}_${styleIndex}`;
      const color = `${id}${name}`;
      return [
        <Defs key={`${name} color`}>
          <SeriesGradient
            id={color}
            gradient={getMarkerGradient(theme, styleIndex, isSelected || !isSecondary)}
            frame={frame}
          />
        </Defs>,
        <Path
          key={name}
          testID={`KinetraGraph: workout paths ${name}`}
          d={path}
          fill={kind === "line" ? "none" : `url(#${color})`}
          stroke={`url(#${color})`}
          strokeWidth={kind === "dot" ? 1 : 3}
          opacity={kind === "box" ? opacity : 1}
        />,
      ];
    });
}
