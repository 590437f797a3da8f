import { clusterSimplify, type RoutePoint, type TimeSeries } from "@framework";
import { mix } from "@ui/Theme/colors";
import { Theme } from "@ui/Theme/Theme";
import type { LatLng, Region } from "#phone/map";

const MOST_SAMPLES = 10_000;
const NUMBER_OF_COLORS = 16;
/** Points of the route that are nearer than this on the screen are drawn as one. */
const TOLERANCE = 2;

function thinOut(path: TimeSeries<RoutePoint>) {
  if (path.length <= MOST_SAMPLES) return path;
  const last = MOST_SAMPLES - 1;
  return Array.from(
    { length: MOST_SAMPLES },
    (_, index) => path[Math.floor((index * (path.length - 1)) / last)],
  );
}

export function getRoute(
  path: TimeSeries<RoutePoint>,
  { latitudeDelta, longitudeDelta }: Region,
  width: number,
  height: number,
): LatLng[] {
  const tolerance = TOLERANCE * Math.min(longitudeDelta / width, latitudeDelta / height);
  return clusterSimplify(thinOut(path), tolerance).map(([, { lat, lng }]) => ({
    latitude: lat,
    longitude: lng,
  }));
}

/** The route in parts of one colour. Neighbours have two positions in common, so that there are no gaps. */
export function getSegments(route: LatLng[]) {
  const length = route.length / NUMBER_OF_COLORS;
  return Array.from({ length: NUMBER_OF_COLORS }, (_, index) => ({
    coordinates: route.slice(
      Math.round(index * length),
      Math.min(route.length - 1, Math.round((index + 1) * length) + 1) + 1,
    ),
    color: mix(Theme.colors.splitProgress, index / NUMBER_OF_COLORS),
  })).filter(({ coordinates }) => coordinates.length > 0);
}
