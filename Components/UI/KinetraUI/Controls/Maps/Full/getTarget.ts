import type { BoundingBox, MapSplit } from "@framework";
import type { LatLng } from "#phone/map";
import type { MapPin } from "../MapPin";
import { getBox } from "./splitRoute";

type Shown = {
  route: LatLng[];
  splits: MapSplit[];
  selectedSplit?: number | null;
  markedPath: MapPin[];
  boundingBox: BoundingBox;
};

/** What the map should show: the selected split, else the golf hole, else the whole route. */
export function getTarget({ route, splits, selectedSplit, markedPath, boundingBox }: Shown): BoundingBox {
  const selected = selectedSplit == null ? undefined : splits[selectedSplit];
  const splitBox = selected && getBox(route.slice(selected.start, selected.end + 1));
  if (splitBox) return splitBox;
  const holeBox = markedPath.length > 1 && getBox(markedPath.map(({ coordinate }) => coordinate));
  return holeBox || boundingBox;
}
