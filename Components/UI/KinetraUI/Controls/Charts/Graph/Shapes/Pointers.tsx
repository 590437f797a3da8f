/*
 * Marks the highest and the lowest value of a series with an arrow and a label. `getPointer` finds
 * the sample through the index in the series' range, decides whether it can be shown and places
 * the label. The components draw the result, and `getMinLabel` gives out the place of the lower
 * label alone, so that other shapes can keep clear of it.
 */
import type { StringTable } from "@framework";
import { clamp } from "@ui/Controls/Charts/Drawing/geometry";
import { TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { G, Path } from "react-native-svg";
import type { GraphSafeArea } from "../GraphProps";
import type { Scene } from "../Scene";
import type { GraphSeries } from "../series";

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
/**
 * Half the assumed width of a letter, so a text of 8 letters has a `half` of 32.
 */
const LETTER = 4;

type Side = "max" | "min";

/** Nothing if the point is out of view, or is no value, such as the pace of someone who stands still. */
function getPointer({ scene, series, strings }: Omit<PointerProps, "color">, side: Side) {
  const { frame, sides } = scene;
  const sample = series.data[series.range[`${side}Index`]];
  if (!sample) return;
  const [x, y] = [frame.getX(sample[0]), frame.getY(sample[1], series.range)];
  const value = series.metric.formatter(sample[1]);
  // The formatted value is tested for a digit because a metric may format a number as a mere
  // placeholder.
  if (x < EDGE || x > frame.size.width - EDGE || !/\d/.test(value)) return;
  const text = `${value} ${strings[`graph_${side}_short`]}`;
  const half = text.length * LETTER;
  /** Keeps the label inside the graph and off its scales. */
  const labelX = clamp(x, sides.left + half, frame.size.width - sides.right - half);
  // `top` is the upper edge of the label: for a point at y = 100 it is 76 for the maximum and 109
  // for the minimum.
  return { x, y, label: { text, x: labelX, half, top: side === "max" ? y - ABOVE : y + BELOW } };
}

export const getMinLabel = (props: Omit<PointerProps, "color">) => getPointer(props, "min")?.label;

export type PointerLabel = NonNullable<ReturnType<typeof getMinLabel>>;

type ArrowProps = { scene: Scene; color: string; x: number; tip: number; base: number };

/**
 * A triangle 10 wide. It points down if `base` is above `tip`, as for the maximum, and up if it is
 * below. Callers leave 4 between the tip and the point.
 */
const Arrow = ({ scene, color, x, tip, base }: ArrowProps) => (
  <Path
    testID={scene.getName("arrow")}
    d={`M${x} ${tip}L${x - ARROW} ${base}h${2 * ARROW}Z`}
    fill={`url(#${color})`}
  />
);

const Label = ({ scene, label: { text, x, top } }: { scene: Scene; label: PointerLabel }) => (
  <TextCapsule theme={scene.theme} testID={scene.getName("capsule")} {...{ text, x, top }} />
);

export function MaxPointer(props: PointerProps & { safeArea?: GraphSafeArea }) {
  const { scene, color, hasLabel = true, safeArea } = props;
  const pointer = getPointer(props, "max");
  const margin = safeArea?.marginHorizontal ?? 0;
  const { width } = scene.frame.size;
  // The point itself must lie within the safe area. Its label is moved to fit, but the arrow never
  // is, as it would then point at the wrong place.
  if (!pointer || pointer.x < margin || pointer.x > width - margin) return null;
  const { x, y, label } = pointer;
  // Changes something only where the margin is wider than the room kept for the scales. With a
  // width of 300, a margin of 50 and a `half` of 30, the centre stays between 80 and 220.
  const labelX = clamp(label.x, margin + label.half, width - margin - label.half);
  return (
    <G>
      <Arrow scene={scene} color={color} x={x} tip={y - 4} base={y - 4 - ARROW} />
      {hasLabel && <Label scene={scene} label={{ ...label, x: labelX }} />}
    </G>
  );
}

export function MinPointer({ hasLabel = true, ...props }: PointerProps) {
  const { scene, color } = props;
  const pointer = getPointer(props, "min");
  if (!pointer) return null;
  const { x, y, label } = pointer;
  return (
    <G>
      <Arrow scene={scene} color={color} x={x} tip={y + 4} base={y + 4 + ARROW} />
      {hasLabel && <Label scene={scene} label={label} />}
    </G>
  );
}
