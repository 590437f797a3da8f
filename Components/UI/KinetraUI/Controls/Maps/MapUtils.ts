import type { BoundingBox } from "@framework";
import type { Region } from "#phone/map";

/** Free space around the box, in points. */
export type MapPadding = { left: number; top: number; right: number; bottom: number };

const NO_PADDING: MapPadding = { left: 0, top: 0, right: 0, bottom: 0 };

export const MapUtils = {
  boundingBoxToRegion({ north_east, south_west }: BoundingBox): Region {
    // If the box crosses the date line, its east has a smaller longitude than its west.
    const east = north_east.lng < south_west.lng ? north_east.lng + 360 : north_east.lng;
    return {
      latitude: (north_east.lat + south_west.lat) / 2,
      longitude: (east + south_west.lng) / 2,
      latitudeDelta: Math.abs(north_east.lat - south_west.lat),
      longitudeDelta: east - south_west.lng,
    };
  },

  /** The part of the map that shows the whole box and the padding. */
  boundingBoxToPaddedRegion(
    box: BoundingBox,
    width: number,
    height: number,
    { left, top, right, bottom } = NO_PADDING,
  ): Region {
    const { latitude, longitude, latitudeDelta, longitudeDelta } = MapUtils.boundingBoxToRegion(box);
    const degreesDown = latitudeDelta / (height - top - bottom);
    const degreesAcross = longitudeDelta / (width - left - right);
    return {
      latitude: latitude + ((top - bottom) * degreesDown) / 2,
      longitude: longitude + ((right - left) * degreesAcross) / 2,
      latitudeDelta: latitudeDelta + (top + bottom) * degreesDown,
      longitudeDelta: longitudeDelta + (left + right) * degreesAcross,
    };
  },
};
