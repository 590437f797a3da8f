/*
 * Shows a route, its two ends and any pins on a map that ignores touches. The bounding box and
 * padding give the region; region and size then decide which points of the path are drawn, and
 * those points are cut into coloured segments over a wider-reaching outline. Each step is memoized
 * on the one before, so a render with the same input does not compute the route again.
 */
import type { BoundingBox, RoutePoint, TimeSeries } from "@framework";
import { Theme } from "@ui/Theme/Theme";
import { type Ref, useImperativeHandle, useMemo, useRef } from "react";
import { type StyleProp, StyleSheet, View, type ViewStyle } from "react-native";
import { type MapHandle, type MapType, MapView, Polyline } from "#phone/map";
import { getProvider } from "./getProvider";
import type { MapPin } from "./MapPin";
import { type MapPadding, MapUtils } from "./MapUtils";
import { EndMarker, StartMarker } from "./Markers/EndMarkers";
import { PinMarker } from "./Markers/PinMarker";
import { getRoute, getSegments } from "./staticRoute";
import { useSame } from "./useSame";

/**
 * `getRef` gives null while the map is not mounted.
 */
export type StaticMapHandle = { getRef(): Pick<MapHandle, "takeSnapshot"> | null };

export type KinetraStaticMapProps = {
  ref?: Ref<StaticMapHandle>;
  boundingBox?: BoundingBox;
  width: number;
  height: number;
  padding?: MapPadding;
  path?: TimeSeries<RoutePoint>;
  mapType?: MapType;
  /** "chinese" selects the provider for China. */
  mapSource?: string;
  pins?: MapPin[];
  onMapReady?(): void;
  style?: StyleProp<ViewStyle>;
};

const { mapPathOutline, splitProgress } = Theme.colors;

/** A map with a route that the user cannot move. */
export function KinetraStaticMap({
  ref,
  boundingBox,
  width,
  height,
  padding,
  path,
  ...props
}: KinetraStaticMapProps) {
  const { mapType, mapSource, pins = [], onMapReady, style } = props;
  const map = useRef<MapHandle>(null);
  // The map is looked up when `getRef` is called, not when the handle is made. That is why the
  // handle can stay the same for the component's whole life.
  useImperativeHandle(ref, () => ({ getRef: () => map.current }), []);
  // `boundingBoxToPaddedRegion` builds a new object at each call. Passed on directly, it would
  // make the memo below run at every render.
  const region = useSame(
    boundingBox && MapUtils.boundingBoxToPaddedRegion(boundingBox, width, height, padding),
  );
  // Without a path or a region the route is empty, and neither lines nor end markers are drawn.
  const route = useMemo(
    () => (path && region ? getRoute(path, region, width, height) : []),
    [path, region, width, height],
  );
  // The colour of a segment is also its key below, so no two segments may share one.
  const segments = useMemo(() => getSegments(route), [route]);
  const isChinese = mapSource === "chinese";

  // The frame and the size come after `style`, so a caller's style cannot override them.
  return (
    <View aria-hidden style={[style, styles.frame, { width, height }]}>
      <MapView
        ref={map}
        region={region}
        mapType={mapType}
        provider={getProvider(mapSource)}
        scrollEnabled={false}
        zoomEnabled={false}
        loadingBackgroundColor={Theme.colors.mapLoadingBackground}
        onMapReady={onMapReady}
        style={StyleSheet.absoluteFill}
      >
        {route.length > 1 && (
          <>
            <Polyline
              coordinates={route}
              strokeWidth={Theme.mapPathOutlineWidth}
              strokeColor={mapPathOutline}
            />
            {segments.map(({ coordinates, color }) => (
              <Polyline
                key={color}
                coordinates={coordinates}
                strokeWidth={Theme.mapPathWidth}
                strokeColor={color}
              />
            ))}
            <StartMarker coordinate={route[0]} color={splitProgress.start} isChinese={isChinese} />
            <EndMarker coordinate={route[route.length - 1]} color={splitProgress.end} isChinese={isChinese} />
          </>
        )}
        {pins.map((pin, index) => (
          // biome-ignore lint/suspicious/noArrayIndexKey: pins have no names
          <PinMarker key={index} {...pin} />
        ))}
      </MapView>
    </View>
  );
}

/**
 * Lets touches through to whatever lies behind, in addition to scrolling and zooming being off.
 */
const styles = StyleSheet.create({ frame: { pointerEvents: "none" } });
