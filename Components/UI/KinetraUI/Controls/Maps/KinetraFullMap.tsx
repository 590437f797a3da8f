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
  /** Of the whole route; without it the map shows nothing. */
  boundingBox?: BoundingBox;
  path?: TimeSeries<RoutePoint>;
  splits?: MapSplit[];
  numberedSplits?: boolean;
  /** Which of each split's colours is shown. */
  splitColorIndex?: number;
  selectedSplit?: number | null;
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

/** The route in the colours of its splits, which can be selected. Drawing it anew brings a moved map back. */
export const KinetraFullMap = memo(FullMap, isEqual);
