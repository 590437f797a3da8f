import type { BoundingBox, MapSplit, RoutePoint, TimeSeries } from "@framework";
import { type ImageSourcePropType, type StyleProp, View, type ViewStyle } from "react-native";
import type { MapType } from "#phone/map";
import type { MapPin } from "./MapPin";
import type { MapPadding } from "./MapUtils";

export type KinetraFullMapProps = {
  width: number;
  height: number;
  padding?: MapPadding;
  /** Of the whole route; without it the map shows nothing. */
  boundingBox?: BoundingBox;
  path?: TimeSeries<RoutePoint>;
  splits?: MapSplit[];
  numberedSplits?: boolean;
  /** Which of each split's colours is shown. */
  splitColorIndex?: number;
  selectedSplit?: number;
  onSelectSplit?(split?: number): void;
  /** A golf hole: the shots and the pin. */
  markedPath?: MapPin[];
  pins?: MapPin[];
  interactive?: boolean;
  /** Index in the path. */
  positionMarkerX?: number;
  positionMarkerIcon?: ImageSourcePropType;
  mapType?: MapType;
  mapSource?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

export const KinetraFullMap = ({ style, testID }: KinetraFullMapProps) => (
  <View style={style} testID={testID} />
);
