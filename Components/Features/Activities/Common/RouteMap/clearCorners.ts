import { type BoundingBox, hasPlace, type RoutePoint, type Sample, type TimeSeries } from "@framework";
import { type MapPadding, MapUtils } from "@ui/Controls/Maps/MapUtils";
import { Theme } from "@ui/Theme/Theme";

type MapFrame = { width: number; height: number; padding: MapPadding };

/** Size of the corner that a button covers, plus half a mark. */
const CORNER = 16 + Theme.roundButtonsSize + Theme.iconMarkerSize / 2;

/** Moves the route down if a button would cover its start or finish. */
export function clearCorners(
  { width, height, padding }: MapFrame,
  box: BoundingBox,
  path: TimeSeries<RoutePoint>,
): MapPadding {
  const region = MapUtils.boundingBoxToPaddedRegion(box, width, height, padding);
  const narrowing = Math.cos((region.latitude * Math.PI) / 180);
  const degrees = Math.max(region.latitudeDelta / height, (region.longitudeDelta * narrowing) / width);
  const isHidden = ([, { lat, lng }]: Sample<RoutePoint>) => {
    const fromTop = height / 2 - (lat - region.latitude) / degrees;
    const fromMiddle = (Math.abs(lng - region.longitude) * narrowing) / degrees;
    return fromTop < CORNER && fromMiddle > width / 2 - CORNER;
  };
  const ends = [path.find(hasPlace), path.findLast(hasPlace)];
  return ends.some((end) => end && isHidden(end)) ? { ...padding, top: CORNER } : padding;
}
