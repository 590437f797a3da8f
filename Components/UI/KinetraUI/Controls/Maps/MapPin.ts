import type { ImageSourcePropType } from "react-native";
import type { LatLng } from "#phone/map";

/** A picture that stands on a place, 20 points wide and 28 high, with a short text on it. */
export type MapPin = { coordinate: LatLng; image: ImageSourcePropType; label?: string };
