/*
 * Draws a route with its splits, markers and pins on a map and moves the map to the region that
 * the props ask for. The props pass through `useStillWhileMoving`, and everything drawn is derived
 * from the `drawn` it returns. In the other direction, the map reports each finished movement,
 * which updates the scale for markers and presses and calls `settle`. Scale and readiness live in
 * refs, because they change through map events and need no render.
 */
import type { BoundingBox, MapSplit } from "@framework";
import { spoken } from "@ui/Controls/spoken";
import { Theme } from "@ui/Theme/Theme";
import { useCallback, useLayoutEffect, useMemo, useRef } from "react";
import { type LayoutRectangle, StyleSheet } from "react-native";
import { type MapHandle, MapView, type OnMapPress, type Region } from "#phone/map";
import { getProvider } from "../getProvider";
import type { KinetraFullMapProps } from "../KinetraFullMap";
import type { MapPin } from "../MapPin";
import { MapUtils } from "../MapUtils";
import { PinMarker } from "../Markers/PinMarker";
import { PositionMarker } from "../Markers/PositionMarker";
import { getTarget } from "./getTarget";
import { MarkedPath } from "./MarkedPath";
import { RouteLines } from "./RouteLines";
import { RouteMarkers } from "./RouteMarkers";
import { getSplitLooks } from "./splitLooks";
import { findSplit, getPieces, toRoute } from "./splitRoute";
import { useStillWhileMoving } from "./useStillWhileMoving";

/** A press that misses the route by less than this still selects a split. In points. */
const REACH = 20;
const MOVE_MS = 400;
/**
 * One shared array, since a new empty one at each render would make the memos below compute again.
 */
const NO_SPLITS: MapSplit[] = [];
const NO_PINS: MapPin[] = [];

type RouteMapProps = KinetraFullMapProps & { boundingBox: BoundingBox; layout: LayoutRectangle };

/** Returns a function that never changes but calls the latest handler, so that the map is not drawn again. */
function usePress(onPress: OnMapPress) {
  // Set during each render, so a press sees the current path and splits although the returned
  // function stays the same.
  const latest = useRef(onPress);
  latest.current = onPress;
  return useCallback<OnMapPress>((event) => latest.current(event), []);
}

export function RouteMap(latest: RouteMapProps) {
  const { drawn, isMoving, start, settle } = useStillWhileMoving(latest);
  const { path, splits = NO_SPLITS, splitColorIndex, selectedSplit, onSelectSplit, layout } = drawn;
  const { markedPath = NO_PINS, pins = NO_PINS, positionMarkerX, positionMarkerIcon } = drawn;
  const { mapType, mapSource, interactive = false, numberedSplits = false } = drawn;
  const isChinese = mapSource === "chinese";
  const map = useRef<MapHandle>(null);
  const isReady = useRef(false);
  // NaN until the map has reported a region, which makes the reach of an earlier press NaN too.
  const degreesPerPoint = useRef(Number.NaN);
  // Filled by `RouteMarkers`, and null while there is no route to draw.
  const markers = useRef<(degreesPerPoint: number) => void>(null);

  // The memos compare by identity, so a path or splits changed in place would go unnoticed.
  const route = useMemo(() => toRoute(path ?? []), [path]);
  const pieces = useMemo(() => getPieces(route, splits), [route, splits]);
  const looks = useMemo(
    () => getSplitLooks(splits, splitColorIndex, selectedSplit),
    [splits, splitColorIndex, selectedSplit],
  );
  // An index into the route. It is compared with undefined because 0 is valid; an index outside
  // the route gives no marker.
  const position = positionMarkerX === undefined ? undefined : route[positionMarkerX];
  const box = getTarget({ ...drawn, route, splits, markedPath });
  const target = MapUtils.boundingBoxToPaddedRegion(box, drawn.width, drawn.height, drawn.padding);

  // Moves the map to the target, but not before it is ready nor during a movement. It runs after
  // every render, and once from `onMapReady` for the renders that came too early.
  const follow = () => {
    if (isReady.current && !isMoving.current) map.current?.animateToRegion(target, MOVE_MS);
  };
  useLayoutEffect(follow);

  function onMapReady() {
    isReady.current = true;
    follow();
  }

  function onRegionChangeComplete({ latitudeDelta, longitudeDelta }: Region) {
    // The smaller scale of the two directions. A layout of 400 by 200 showing 0.04 by 0.01 degrees
    // gives 0.0001 and 0.00005, so 0.00005 is kept and a `REACH` of 20 points becomes 0.001
    // degrees.
    degreesPerPoint.current = Math.min(longitudeDelta / layout.width, latitudeDelta / layout.height);
    // Tells the markers directly, without rendering the map again.
    markers.current?.(degreesPerPoint.current);
    settle();
  }

  const onPress = usePress(({ nativeEvent: { coordinate } }) => {
    // A path of fewer than two points or without splits has nothing to select.
    if (path && path.length > 1 && splits.length)
      onSelectSplit?.(findSplit(path, splits, coordinate, REACH * degreesPerPoint.current));
  });

  // Marked paths and pins exclude each other: two or more marked points hide the pins, and the
  // "chinese" source shows neither. Until the map reports a region, the markers use a scale
  // estimated from the target.
  return (
    <MapView
      ref={map}
      aria-label={spoken.map}
      initialRegion={target}
      mapType={mapType}
      provider={getProvider(mapSource)}
      scrollEnabled={interactive}
      zoomEnabled={interactive}
      coveredHeight={drawn.coveredHeight}
      loadingBackgroundColor={Theme.colors.mapLoadingBackground}
      onMapReady={onMapReady}
      onRegionChangeStart={start}
      onRegionChangeComplete={onRegionChangeComplete}
      onPress={onPress}
      style={StyleSheet.absoluteFill}
    >
      {route.length > 1 && (
        <>
          <RouteLines
            pieces={pieces}
            looks={looks}
            onSelectSplit={splits.length ? onSelectSplit : undefined}
          />
          <RouteMarkers
            ref={markers}
            initialDegreesPerPoint={target.latitudeDelta / layout.height}
            route={route}
            splits={splits}
            looks={looks}
            isNumbered={numberedSplits}
            isChinese={isChinese}
            onPress={onPress}
          />
        </>
      )}
      {position && positionMarkerIcon && (
        <PositionMarker coordinate={position} icon={positionMarkerIcon} isChinese={isChinese} />
      )}
      {!isChinese && markedPath.length > 1 && <MarkedPath path={markedPath} />}
      {!isChinese &&
        markedPath.length <= 1 &&
        // biome-ignore lint/suspicious/noArrayIndexKey: pins have no names
        pins.map((pin, index) => <PinMarker key={index} {...pin} />)}
    </MapView>
  );
}
