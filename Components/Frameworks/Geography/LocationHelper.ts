/*
 * Turns the phone's position into a named home location. The coordinates go through a reverse
 * geocoder, and the listener hears either the finished record or an error.
 */
import { getCurrentPosition, reverseGeocode } from "#phone/position";

/** The home location of a profile. */
export type LocationRecord = {
  municipality: string;
  country_subdivision: string;
  country_code: string;
  location: { lat: number; lon: number };
};

export type LocationListener = {
  onLocationChanged(record: LocationRecord): void;
  onLocationChangeError(error: unknown): void;
};

/**
 * Times are in milliseconds: the phone gets 20 seconds to answer, and a known position may be at
 * most one second old.
 */
const OPTIONS = { enableHighAccuracy: false, timeout: 20_000, maximumAge: 1_000 };

async function findAddress(latitude: number, longitude: number): Promise<LocationRecord | null> {
  // Only the first address is used. An empty answer gives null, which the caller reports as an
  // error.
  const [address] = await reverseGeocode({ lat: latitude, lng: longitude });
  if (!address) return null;
  return {
    municipality: address.locality,
    country_subdivision: address.adminArea,
    country_code: address.countryCode,
    location: { lat: latitude, lon: longitude },
  };
}

export const LocationHelper = {
  getCurrentPosition(listener?: LocationListener) {
    // Shared by three failures: no position, a failed address lookup and a place without an
    // address. Without a listener they pass silently.
    const onError = (error: unknown) => listener?.onLocationChangeError(error);
    getCurrentPosition(
      ({ coords }) =>
        void findAddress(coords.latitude, coords.longitude).then((record) => {
          if (record) listener?.onLocationChanged(record);
          else onError(new Error("The phone is in no place with a name."));
        }, onError),
      onError,
      OPTIONS,
    );
  },
};
