/*
 * Tells the app where the phone is, through callbacks like those of the browser's geolocation. The
 * permission is settled first; then the phone's state decides between the browser's own position,
 * an error and fixed coordinates.
 */
import { phone } from "../controls";
import { isGranted, requestPermission } from "../permissions";

export { type Address, reverseGeocode } from "./geocoder";

export type Position = {
  coords: { latitude: number; longitude: number; accuracy: number };
  timestamp: number;
};

type PositionError = { code: number; message: string };
type Options = { enableHighAccuracy: boolean; timeout: number; maximumAge: number };

const LOCATION = "ACCESS_COARSE_LOCATION";
const REFUSED: PositionError = { code: 1, message: "The app may not know where this phone is." };
const NOT_FOUND: PositionError = { code: 2, message: "This phone cannot tell where it is." };

/** On iOS the system asks for the permission. On Android the app must have done so. */
const isAllowed = async () =>
  phone.state.platform === "android"
    ? isGranted(LOCATION)
    : (await requestPermission(LOCATION)) === "granted";

export async function getCurrentPosition(
  onPosition: (position: Position) => void,
  onError: (error: PositionError) => void,
  options: Options,
) {
  // Awaited before the state is read, so a position changed while the question is open still
  // counts.
  if (!(await isAllowed())) return onError(REFUSED);
  const { position } = phone.state;
  // `options` matter only here; the other cases answer without them.
  if (position === "browser") return navigator.geolocation.getCurrentPosition(onPosition, onError, options);
  if (!position) return onError(NOT_FOUND);
  onPosition({ coords: position, timestamp: Date.now() });
}
