/*
 * Ties an OpenLayers map to the life of a React component. The map and the source of its lines are
 * made once; layout effects then attach it to the page, set its layers and move it to the region,
 * in this order. Lines and markers find the map through MapContext and are rendered into a sheet
 * that belongs to it. Callers move or photograph the map through the ref.
 */
import VectorLayer from "ol/layer/Vector";
import OlMap from "ol/Map";
import VectorSource from "ol/source/Vector";
import OlView from "ol/View";
import { useImperativeHandle, useLayoutEffect, useMemo, useRef, useState } from "react";
import { createPortal } from "react-dom";
import { StyleSheet, Text, View } from "react-native";
import { settings } from "../../settings";
import type { MapViewProps } from "../types";
import { getGround } from "./ground";
import { MapContext } from "./MapContext";
import { animateTo, getRegion, show } from "./movement";
import { takePicture, whenDrawn, writePicture } from "./picture";
import { createTiles } from "./tiles";
import { useSheet } from "./useSheet";
import { useTouch } from "./useTouch";

const NOWHERE = { latitude: 0, longitude: 0 };

/**
 * The map brings no controls or gestures of its own; touches are handled by useTouch.
 */
function createMap() {
  const view = new OlView({ center: [0, 0], zoom: 0, maxZoom: 20, enableRotation: false });
  return {
    map: new OlMap({ view, controls: [], interactions: [], pixelRatio: devicePixelRatio }),
    lines: new VectorSource(),
  };
}

/** A map. Its children are lines and markers. */
export function MapView(props: MapViewProps) {
  const {
    ref,
    mapType = "standard",
    provider = "standard",
    coveredHeight = 0,
    style,
    testID,
    children,
  } = props;
  const [{ map, lines }] = useState(createMap);
  // Kept from the first render, so a later change of initialRegion does not move the map.
  const [initialRegion] = useState(props.initialRegion);
  const region = props.region ?? initialRegion;
  const isHeld = props.region !== undefined;
  const { address, attribution } = settings.mapTiles[provider][mapType];
  const tiles = useMemo(() => (address ? createTiles(address) : undefined), [address]);
  const centre = region ?? NOWHERE;
  // Keeps its identity while the centre is the same object, so that lines and markers are not
  // rendered again without need.
  const surface = useMemo(() => ({ lines, centre }), [lines, centre]);
  const sheet = useSheet(map, centre);
  const frame = useRef<View>(null);
  const latest = useRef(props);
  // The listeners below are added once for each map. Through this ref they still call the handlers
  // of the newest render.
  latest.current = props;

  useLayoutEffect(() => {
    map.on("movestart", () => latest.current.onRegionChangeStart?.());
    map.on("moveend", () => latest.current.onRegionChangeComplete?.(getRegion(map)));
    // Must be called before the first frame: the event comes only once.
    whenDrawn(map).then(() => latest.current.onMapReady?.());
  }, [map]);

  useLayoutEffect(() => {
    map.setTarget(frame.current as unknown as HTMLElement);
    return () => map.setTarget(undefined);
  }, [map]);

  useLayoutEffect(() => {
    const layers = [...getGround(mapType, tiles?.source), new VectorLayer({ source: lines })];
    map.setLayers(layers);
    // All maps use the same source for the ground. It would keep old maps in memory if their layers were not removed.
    return () => {
      for (const layer of layers) layer.dispose();
    };
  }, [map, lines, mapType, tiles]);

  // Regions are compared by identity: a new object with equal numbers is shown again.
  useLayoutEffect(() => {
    if (!region) return;
    const showRegion = () => show(map, region);
    // Fitting a region needs the size of the frame, which the map has to measure first.
    map.updateSize();
    showRegion();
    // A held region is fitted again whenever the size changes. An initial one is not, as the user
    // may have moved the map since.
    if (!isHeld) return;
    map.on("change:size", showRegion);
    return () => map.un("change:size", showRegion);
  }, [map, region, isHeld]);

  useTouch(map, props);

  useImperativeHandle(ref, () => ({
    animateToRegion: (target, duration = 400) => animateTo(map, target, duration),
    async takeSnapshot() {
      const isDrawn = await whenDrawn(map);
      const picture = await takePicture(map);
      // Only a map that was drawn in time, and for which retryMissing returns nothing true,
      // becomes a file. Otherwise the caller gets the picture as a data URL.
      return isDrawn && !tiles?.retryMissing() ? writePicture(picture) : picture.toDataURL();
    },
  }));

  return (
    <View ref={frame} style={style} testID={testID}>
      <MapContext value={surface}>{createPortal(children, sheet)}</MapContext>
      {tiles &&
        createPortal(
          <Text style={[styles.attribution, { bottom: coveredHeight }]}>{attribution}</Text>,
          map.getOverlayContainer()!,
        )}
    </View>
  );
}

const styles = StyleSheet.create({
  attribution: {
    position: "absolute",
    right: 0,
    padding: 2,
    fontSize: 10,
    backgroundColor: "#ffffffbb",
  },
});
