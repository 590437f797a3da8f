import type { BoundingBox, RoutePoint, TimeSeries } from "@framework";
import type { Ref } from "react";
import { type StyleProp, View, type ViewStyle } from "react-native";
import type { MapHandle, MapType } from "#phone/map";
import type { MapPin } from "./MapPin";
import type { MapPadding } from "./MapUtils";

export type KinetraStaticMapProps = {
  ref?: Ref<{ getRef(): MapHandle | null }>;
  boundingBox?: BoundingBox;
  width: number;
  height: number;
  padding?: MapPadding;
  path?: TimeSeries<RoutePoint>;
  mapType?: MapType;
  mapSource?: string;
  pins?: MapPin[];
  onMapReady?(): void;
  style?: StyleProp<ViewStyle>;
};

export const KinetraStaticMap = ({ width, height, style }: KinetraStaticMapProps) => (
  <View style={[{ width, height }, style]} />
);
