/*
 * Turns the address components of a place into the record that is stored for the user.
 */
import type { LocationRecord, PlaceDetails } from "@framework";

/** The service requires a position, but friends see only the names. */
const NOWHERE = { lat: 0, lon: 0 };

export function toLocationRecord({ address_components }: PlaceDetails): LocationRecord {
  // Of several components with the same type, the last one counts.
  const find = (type: string) => address_components.findLast(({ types }) => types.includes(type));
  const town = find("locality")?.long_name || find("administrative_area_level_3")?.long_name;
  return {
    municipality: town ?? "",
    country_subdivision: find("administrative_area_level_1")?.long_name ?? "",
    country_code: find("country")?.short_name ?? "",
    location: NOWHERE,
  };
}
