/*
 * Works out the upper padding a map needs so that its marks stay visible. It first makes room
 * below the edge, then projects the marks onto the frame with that padding, and only adds the
 * height of the buttons if a mark would lie under a corner.
 */
import { type BoundingBox, hasPlace, type RoutePoint, type TimeSeries } from "@framework";
import type { MapPin } from "@ui/Controls/Maps/MapPin";
import { type MapPadding, MapUtils } from "@ui/Controls/Maps/MapUtils";
import { Theme } from "@ui/Theme/Theme";

type MapFrame = { width: number; height: number; padding: MapPadding };
type Shown = { box: BoundingBox; path?: TimeSeries<RoutePoint>; pins?: MapPin[] };

const EDGE = 16;
const HALF_MARK = Theme.iconMarkerSize / 2;
const PIN_HEIGHT = 28;

/** The places that must be seen, and how far their marks reach above them. */
function getMarks({ path = [], pins = [] }: Shown) {
  // Entries without a place are skipped. A path with a single place gives the same mark twice,
  // which changes nothing.
  const ends = [path.find(hasPlace), path.findLast(hasPlace)].filter((end) => end !== undefined);
  return [
    ...ends.map(([, { lat, lng }]) => ({ latitude: lat, longitude: lng, reach: HALF_MARK })),
    ...pins.map(({ coordinate }) => ({ ...coordinate, reach: PIN_HEIGHT })),
  ];
}

/** Moves the map's content down if the upper edge or the buttons in the corners would cover a mark. */
export function clearCorners({ width, height, padding }: MapFrame, shown: Shown): MapPadding {
  const marks = getMarks(shown);
  const highest = Math.max(0, ...marks.map(({ reach }) => reach));
  const free = { ...padding, top: Math.max(padding.top, EDGE + highest) };
  // Uses the raised padding, so that the marks are tested where they would really appear.
  const region = MapUtils.boundingBoxToPaddedRegion(shown.box, width, height, free);
  // A degree of longitude gets shorter away from the equator: at 60° it is half as long.
  const narrowing = Math.cos((region.latitude * Math.PI) / 180);
  // Degrees per unit of the screen. The larger ratio counts, because the map must fit in both
  // directions.
  const degrees = Math.max(region.latitudeDelta / height, (region.longitudeDelta * narrowing) / width);
  const corner = EDGE + Theme.roundButtonsSize;
  const isHidden = marks.some(({ latitude, longitude, reach }) => {
    const fromTop = height / 2 - (latitude - region.latitude) / degrees;
    const fromMiddle = (Math.abs(longitude - region.longitude) * narrowing) / degrees;
    // With a width of 400, a corner of 56 and half a mark of 11, a mark is at risk when it is more
    // than 133 from the middle, on either side.
    return fromTop < corner + reach && fromMiddle > width / 2 - corner - HALF_MARK;
  });
  return isHidden ? { ...free, top: corner + highest } : free;
}
