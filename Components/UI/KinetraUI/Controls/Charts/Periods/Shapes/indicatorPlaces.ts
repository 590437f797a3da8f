/*
 * Places small arrows with texts at the ends of the last period's curves and at extra points from
 * the props. Both kinds go through one builder, which keeps the arrow within the chart and aligns
 * the text to it. The end labels read their points from the section curves, so they follow any
 * extension of these curves.
 */
import type { TextAlign } from "@ui/Controls/Charts/Drawing/ChartText";
import { clamp, type Point } from "@ui/Controls/Charts/Drawing/geometry";
import { toScreenY } from "../Geometry/plot";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";
import { getSectionCurves } from "./curves";
import type { MetricLayer } from "./layers";

/** A small arrow with a text, above or below a point. */
export type Indicator = {
  key: string;
  arrow: string;
  label: { x: number; top: number; align: TextAlign; text: string };
};

/** If two points are nearer than this, one of the texts has to move below. */
const ROOM_FOR_BOTH = 33;

/**
 * Near a side the text grows towards the middle, and its outer edge meets the arrow's, which is 5
 * pixels from the centre. With a width of 300, x = 250 gives an end at 255 and x = 50 a start at
 * 45.
 */
function placeText(x: number, width: number): { x: number; align: TextAlign } {
  if (x > (2 * width) / 3) return { x: x + 5, align: "end" };
  return x < width / 3 ? { x: x - 5, align: "start" } : { x, align: "middle" };
}

function newIndicator(key: string, point: Point, text: string, width: number, isBelow = false): Indicator {
  const x = clamp(point.x, 16, width - 21);
  // The tip faces the point. For a point at y = 100, an arrow above has its tip at 96, its base at
  // 91 and its text from 76; one below has 104, 109 and 109.
  const tip = point.y + (isBelow ? 4 : -4);
  const base = tip + (isBelow ? 5 : -5);
  const top = isBelow ? point.y + 9 : point.y - 24;
  return {
    key,
    arrow: `M${x} ${tip}L${x - 5} ${base}H${x + 5}Z`,
    label: { ...placeText(x, width), top, text },
  };
}

/** Names the last period's curve and the one before, at their ends. */
export function getEndIndicators(frame: ChartFrame, layer: MetricLayer): Indicator[] {
  const { sections, plot } = frame;
  const last = sections.length - 1;
  if (last < 0) return [];
  const curves = getSectionCurves(frame, layer, last);
  const [current, past] = [curves.current.at(-1), curves.past.at(-1)];
  const areClose = current && past && Math.abs(current.y - past.y) < ROOM_FOR_BOTH;
  // A larger y is lower on the screen. At equal heights the current one goes below, so exactly one
  // of two close texts moves.
  const isCurrentBelow = Boolean(areClose && current.y >= past.y);
  const ends = [
    { key: "primaryIndicator", point: current, section: last, isBelow: isCurrentBelow },
    { key: "secondaryIndicator", point: past, section: last - 1, isBelow: areClose && !isCurrentBelow },
  ];
  return ends.flatMap(({ key, point, section, isBelow }) => {
    // With a single period, `section` is -1 for the past one, and the lookup gives undefined.
    const name = sections[section]?.names[layer.metric];
    return point && name ? newIndicator(key, point, name, plot.width, isBelow) : [];
  });
}

export function getExtraIndicators({ props, view, plot }: ChartFrame, { range, isInverted }: MetricLayer) {
  return (props.extraPointIndicators ?? []).flatMap(({ point, label }, index) => {
    const x = toScreenX(view, point.x);
    const at = { x, y: toScreenY(plot, range, point.y, isInverted) };
    // Points left of the view are dropped, but those beyond the right edge stay and are moved
    // inside by the clamp.
    return x >= 0 ? newIndicator(`extra-${index}`, at, label, plot.width) : [];
  });
}
