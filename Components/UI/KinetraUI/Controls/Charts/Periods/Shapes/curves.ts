/*
 * Works out the screen points of a metric's curve in one period and, if wanted, of the period
 * before it. Data points are placed on the screen, extended to the edges of the period where the
 * props ask for it, freed from repeats and cut to the view. Both curves take the same path through
 * the local helpers and differ only in their shift, their move in time and their extensions.
 */
import type { Point } from "@ui/Controls/Charts/Drawing/geometry";
import { getBaseline, toScreenY } from "../Geometry/plot";
import type { ChartPoint } from "../Geometry/sections";
import { toScreenX } from "../Geometry/viewport";
import type { ChartFrame } from "./ChartFrame";
import type { MetricLayer } from "./layers";
import { getPeriodLength } from "./pointsInView";

/** The curve of a period, and of the period before it. */
export type SectionCurves = { current: Point[]; past: Point[] };

/** Leaves out points that are not in view, except for the nearest one on each side. */
export function trimToView(points: Point[], width: number) {
  const first = points.findIndex(({ x }) => x >= 0);
  const beyond = points.findIndex(({ x }) => x > width);
  // Without a point at or right of the left edge, nothing of the curve is left to draw.
  if (first < 0) return [];
  return points.slice(Math.max(first - 2, 0), beyond < 0 ? undefined : beyond + 1);
}

/** Height on the screen. It is never below the baseline. */
export function placeValue({ plot }: ChartFrame, { range, isInverted }: MetricLayer, value: number) {
  // Screen y grows downwards, so the smaller number is the higher place.
  return Math.min(toScreenY(plot, range, value, isInverted), getBaseline(plot));
}

/**
 * Drops a point equal to the one just before it, as when an extension ends exactly at the last
 * point. The first is kept, since its neighbour is undefined.
 */
const withoutRepeats = (points: Point[]) =>
  points.filter(({ x, y }, i) => x !== points[i - 1]?.x || y !== points[i - 1]?.y);

export function getSectionCurves(frame: ChartFrame, layer: MetricLayer, section: number): SectionCurves {
  const { props, sections, view } = frame;
  const { start, length, points } = sections[section];
  const previous = sections[section - 1];
  // One more width on each side is kept: in a view of 100 pixels, x from -100 up to but not
  // including 200.
  const isNear = (x: number) => x >= -view.width && x < 2 * view.width;
  // `later` is added to the time before conversion, `shift` to the pixels after it. Points without
  // a value are left out, so the curve joins their neighbours.
  const place = (list: ChartPoint[] = [], shift: number, later = 0) =>
    list.flatMap(({ x, y }) => {
      const at = toScreenX(view, x + later) + shift;
      return y !== undefined && isNear(at) ? { x: at, y: placeValue(frame, layer, y) } : [];
    });
  const edge = (x: number, shift: number) => toScreenX(view, x) + shift;
  const zero = placeValue(frame, layer, 0);
  // The left end starts at the height of zero, while the right end keeps the height of the last
  // point and is left out if there is none.
  const withEnds = (list: Point[], left: number | undefined, right: number | undefined) => {
    const last = list.at(-1);
    const begun = left === undefined ? list : [{ x: left, y: zero }, ...list];
    const ended = right === undefined || !last ? begun : [...begun, { x: right, y: last.y }];
    return trimToView(withoutRepeats(ended), view.width);
  };

  // The extension is used only if this start is near. Otherwise the points next to it have been
  // dropped, and a long slant would run from zero to the first one kept.
  const from = edge(start, layer.shift);
  const next = sections[section + 1];
  const current = withEnds(
    place(points[layer.metric], layer.shift),
    props.extendPrimaryLineLeft && isNear(from) ? from : undefined,
    props.extendPrimaryLineRight && next ? edge(next.start, layer.shift) : undefined,
  );
  const hasPast = props.showPreviousPeriod && previous && layer.visual.chartType.endsWith("with-past");
  if (!hasPast) return { current, past: [] };
  // A longer previous period is cut to this one's length: with 31 slots before 28, indexes 28 to
  // 30 are left out.
  const pastPoints = (previous.points[layer.metric] ?? []).filter(({ index }) => index < length);
  const past = withEnds(
    place(pastPoints, 0, getPeriodLength(previous, props.timeUnitLength)),
    props.extendSecondaryLineLeft ? edge(start, 0) : undefined,
    props.extendSecondaryLineRight
      ? edge(start + getPeriodLength(sections[section], props.timeUnitLength), 0)
      : undefined,
  );
  return { current, past };
}
