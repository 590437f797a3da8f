import { type BoundingBox, isEqual, type MapSplit, type RoutePoint, type TimeSeries } from "@framework";
import { memo, useState } from "react";
import {
  type ImageSourcePropType,
  type LayoutRectangle,
  type StyleProp,
  View,
  type ViewStyle,
} from "react-native";
import type { MapType } from "#phone/map";
import { useAfterInteractions } from "../Charts/Drawing/useAfterInteractions";
import { RouteMap } from "./Full/RouteMap";
import type { MapPin } from "./MapPin";
import type { MapPadding } from "./MapUtils";

export type KinetraFullMapProps = {
  width: number;
  height: number;
  padding?: MapPadding;
  /** By a view that lies over the bottom of the map. */
  coveredHeight?: number;
  /** Bounds of the whole route. Without it, the map stays empty. */
  boundingBox?: BoundingBox;
  path?: TimeSeries<RoutePoint>;
  splits?: MapSplit[];
  numberedSplits?: boolean;
  /** Which of the colours of each split is shown. */
  splitColorIndex?: number;
  selectedSplit?: number | null;
  onSelectSplit?(split?: number): void;
  /** For golf: the shots on a hole, and its pin. */
  markedPath?: MapPin[];
  pins?: MapPin[];
  interactive?: boolean;
  /** Index in `path`. */
  positionMarkerX?: number;
  positionMarkerIcon?: ImageSourcePropType;
  mapType?: MapType;
  mapSource?: string;
  style?: StyleProp<ViewStyle>;
  testID?: string;
};

function FullMap(props: KinetraFullMapProps) {
  const areInteractionsOver = useAfterInteractions();
  const [layout, setLayout] = useState<LayoutRectangle>();
  const { boundingBox, style, testID } = props;
  return (
    <View style={style} testID={testID} onLayout={({ nativeEvent }) => setLayout(nativeEvent.layout)}>
      {areInteractionsOver && layout && boundingBox && (
        <RouteMap {...props} boundingBox={boundingBox} layout={layout} />
      )}
    </View>
  );
}

/**
 * A map with the route. The user can select its splits. Drawing it again moves the map back to the route,
 * hence `isEqual`.
 */
export const KinetraFullMap = memo(FullMap, isEqual);
