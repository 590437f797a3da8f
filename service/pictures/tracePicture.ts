/*
 * Turns a recorded series into a PNG, as a route or as the graph of one metric. Either kind first
 * becomes points in its own units, with y growing downwards as in the picture. These are scaled
 * into the frame, thinned and drawn, the outline before the line so that only its rim stays
 * visible.
 */
import type { Sample, TimeSeries } from "../account";
import { Canvas, type Colour, type Point } from "./Canvas";

const LARGEST = 2048;
const THICKEST = 32;
const OUTLINE = 1.5;

const GRAPHS: Record<string, (series: TimeSeries) => Sample[] | undefined> = {
  heartrate: ({ heartrate }) => heartrate,
  speed: ({ speed }) => speed,
  pace: ({ speed }) => speed,
  cadence: ({ cadence }) => cadence,
};

const colourOf = (hex: string): Colour => {
  // Anything but six hex digits becomes black. "ff8000" gives 255, 128 and 0.
  const value = Number.parseInt(/^[\da-f]{6}$/i.test(hex) ? hex : "000000", 16);
  return [value >> 16, (value >> 8) & 255, value & 255];
};

/** North is up, and the proportions are those on the ground. */
function routeOf({ position = [] }: TimeSeries): Point[] {
  // A degree of longitude gets shorter towards the poles, at 60° latitude by half. The first
  // position's latitude serves for the whole route.
  const shrink = Math.cos(((position[0]?.[1].lat ?? 0) * Math.PI) / 180);
  return position.flatMap(([, { lat, lng }]): Point[] =>
    lat === undefined || lng === undefined ? [] : [[lng * shrink, -lat]],
  );
}

/** One point for each column of pixels, because more would make the line rough. */
function graphOf(samples: Sample[], columns: number): Point[] {
  // Can be a fraction: 250 samples in 100 columns give 2.5. The parts are then samples 0 to 2 and
  // 2 to 4, so neighbours may share one.
  const perPoint = Math.max(1, samples.length / columns);
  const points: Point[] = [];
  for (let start = 0; start < samples.length; start += perPoint) {
    const part = samples.slice(Math.floor(start), Math.ceil(start + perPoint));
    points.push([start, -part.reduce((sum, [, value]) => sum + value, 0) / part.length]);
  }
  return points;
}

type Frame = { width: number; height: number; margin: number; keepShape: boolean };

function fitInto(points: Point[], { width, height, margin, keepShape }: Frame): Point[] {
  const [lowest, highest] = [Math.min, Math.max].map((extreme) =>
    points.reduce(([x, y], point) => [extreme(x, point[0]), extreme(y, point[1])], points[0]),
  );
  const room = [width - 2 * margin, height - 2 * margin];
  // Equal values on an axis would mean dividing by 0. Their distance from the middle is 0, so
  // whatever the scale, they land in the centre of the room.
  const scales = room.map((length, axis) => length / (highest[axis] - lowest[axis] || Number.EPSILON));
  const scale = keepShape ? scales.map(() => Math.min(...scales)) : scales;
  const place = (point: Point, axis: 0 | 1) =>
    (point[axis] - (lowest[axis] + highest[axis]) / 2) * scale[axis] + room[axis] / 2 + margin;
  return points.map((point) => [place(point, 0), place(point, 1)]);
}

/** Leaves out points that are less than half a pixel apart. */
function thinned(points: Point[]): Point[] {
  // Distances count from the last point kept, not from the previous one, so that many tiny steps
  // still add up to a new point.
  let last = points[0];
  return points.filter((point, index) => {
    const far = Math.hypot(point[0] - last[0], point[1] - last[1]) >= 0.5;
    if (far) last = point;
    return far || index === 0;
  });
}

/** Draws the route, or the graph of the metric in the query. Undefined if it was not recorded. */
export function tracePicture(series: TimeSeries | undefined, query: URLSearchParams): Buffer | undefined {
  // A missing, zero or unreadable value gives the usual one, and a negative one becomes 1.
  const number = (name: string, usual: number) =>
    Math.min(LARGEST, Math.max(1, Number(query.get(name)) || usual));
  const width = Math.round(number("width", 96));
  const height = Math.round(number("height", width));
  const thickness = Math.min(THICKEST, number("thickness", 2));
  const outline = query.get("outlineColour");

  const graph = GRAPHS[query.get("metric") ?? ""];
  const points = series && (graph ? graphOf(graph(series) ?? [], width / 3) : routeOf(series));
  if (!points?.length) return;

  // Room for half the line, the outline and the soft edge, so that the border cuts nothing off.
  // Thickness 2 with an outline needs 3 pixels.
  const margin = thickness / 2 + (outline ? OUTLINE : 0) + 0.5;
  const line = thinned(fitInto(points, { width, height, margin, keepShape: !graph }));
  const canvas = new Canvas(width, height);
  if (outline) canvas.line(line, thickness + 2 * OUTLINE, colourOf(outline));
  canvas.line(line, thickness, colourOf(query.get("colour") ?? ""));
  return canvas.toPng();
}
