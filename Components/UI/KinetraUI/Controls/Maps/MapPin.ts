import type { ImageSourcePropType } from "react-native";
import type { LatLng } from "#phone/map";

/** A picture of 20 by 28 points that marks a position, with a short text on it. */
export type MapPin = { coordinate: LatLng; image: ImageSourcePropType; label?: string };
