import type { LatLng } from "#phone/map";

type Markers = {
  /** Ends of the splits, in their order. */
  places: LatLng[];
  /** Indexes of those that are shown in any case. */
  first: number[];
  /** Place of another marker, which must stay free. */
  taken: LatLng;
  /** Least distance between two markers, in points. */
  distance: number;
  degreesPerPoint: number;
};

/** Each split, or each second, fifth, tenth... */
const STEPS = [1, 2, 5, 10, 20, 50, 100];

/** Returns the indexes of the markers that fit on the map without hiding the route or one another. */
export function findRoomForMarkers({ places, first, taken, distance, degreesPerPoint }: Markers) {
  const narrowing = Math.cos((taken.latitude * Math.PI) / 180);
  const areNear = (a: LatLng, b: LatLng) =>
    Math.hypot((a.longitude - b.longitude) * narrowing, a.latitude - b.latitude) < distance * degreesPerPoint;
  const everyNth = (step: number) => places.flatMap((_, index) => ((index + 1) % step ? [] : index));
  const isLoose = (indexes: number[]) => {
    const crowded = indexes.filter((index, at) => at && areNear(places[index], places[indexes[at - 1]]));
    return 2 * crowded.length <= indexes.length;
  };

  const shown = new Set(first);
  for (const index of STEPS.map(everyNth).find(isLoose) ?? []) {
    const neighbours = [taken, ...[...shown].map((other) => places[other])];
    if (!neighbours.some((place) => areNear(place, places[index]))) shown.add(index);
  }
  return shown;
}
