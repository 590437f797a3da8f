/**
 * A position by latitude and longitude; two opposite corners make up a BoundingBox.
 */
export type GeoPoint = { lat: number; lng: number };

export type BoundingBox = { north_east: GeoPoint; south_west: GeoPoint };
