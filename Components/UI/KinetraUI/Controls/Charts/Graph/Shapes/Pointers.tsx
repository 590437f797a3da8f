import type { StringTable } from "@framework";
import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import { G, Path } from "react-native-svg";
import type { GraphSafeArea } from "../GraphProps";
import type { Scene } from "../Scene";
import type { GraphSeries } from "../series";
import { TextCapsule } from "./TextCapsule";

type PointerProps = {
  scene: Scene;
  series: GraphSeries;
  color: string;
  strings: StringTable;
  hasLabel?: boolean;
};

const EDGE = 5;
const ARROW = 5;
const ABOVE = 24;
const BELOW = 9;
const LETTER = 4;

function getPoint({ frame }: Scene, { data, range }: GraphSeries, index: number) {
  const sample = data[index];
  if (!sample) return;
  const x = frame.getX(sample[0]);
  if (x < EDGE || x > frame.size.width - EDGE) return;
  return { x, y: frame.getY(sample[1], range), value: sample[1] };
}

/** Keeps the whole label inside the graph. */
const placeLabel = ({ frame }: Scene, x: number, text: string) =>
  clamp(x, text.length * LETTER, frame.size.width - text.length * LETTER);

type ArrowProps = { scene: Scene; color: string; x: number; tip: number; base: number };

const Arrow = ({ scene, color, x, tip, base }: ArrowProps) => (
  <Path
    testID={scene.getName("arrow")}
    d={`M${x} ${tip}L${x - ARROW} ${base}h${2 * ARROW}Z`}
    fill={`url(#${color})`}
  />
);

export function MaxPointer(props: PointerProps & { safeArea?: GraphSafeArea }) {
  const { scene, series, color, strings, hasLabel = true, safeArea } = props;
  const point = getPoint(scene, series, series.range.maxIndex);
  const margin = safeArea?.marginHorizontal ?? 0;
  if (!point || point.x < margin || point.x > scene.frame.size.width - margin) return null;
  const { x, y, value } = point;
  const text = `${series.metric.formatter(value)} ${strings.graph_max_short}`;
  return (
    <G>
      <Arrow scene={scene} color={color} x={x} tip={y - 4} base={y - 4 - ARROW} />
      {hasLabel && <TextCapsule scene={scene} text={text} x={placeLabel(scene, x, text)} top={y - ABOVE} />}
    </G>
  );
}

export function MinPointer({ scene, series, color, strings, hasLabel = true }: PointerProps) {
  const point = getPoint(scene, series, series.range.minIndex);
  if (!point) return null;
  const { x, y, value } = point;
  const text = `${series.metric.formatter(value)} ${strings.graph_min_short}`;
  return (
    <G>
      <Arrow scene={scene} color={color} x={x} tip={y + 4} base={y + 4 + ARROW} />
      {hasLabel && <TextCapsule scene={scene} text={text} x={placeLabel(scene, x, text)} top={y + BELOW} />}
    </G>
  );
}
