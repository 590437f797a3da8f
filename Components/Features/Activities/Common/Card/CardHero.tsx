/*
 * Fills the top of a card with the first thing it is given: a map, else a graph, else the
 * placeholder picture, else nothing. Map, graph and picture take up the same size from
 * useHeroSize. With mapPictures the map is drawn by MapPicture, otherwise by a live
 * KinetraStaticMap, and both get their size and padding from getFrame.
 */
import type { GraphMetric, Picture, StringTable } from "@framework";
import { KinetraCardGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraCardGraph";
import { KinetraStaticMap } from "@ui/Controls/Maps/KinetraStaticMap";
import type { KinetraUI } from "@ui/KinetraUI";
import type { MapSnapshotProps } from "@ui/MapSnapshots/MapSnapshotProps";
import { Theme } from "@ui/Theme/Theme";
import { useMemo } from "react";
import { Image, StyleSheet, View } from "react-native";
import { clearCorners } from "../RouteMap/clearCorners";
import { useHeroSize } from "./heroSize";
import { MapPicture } from "./MapPicture";

export type CardHeroProps = {
  strings: StringTable;
  /** `path` is absent while the route may still arrive. */
  map?: Omit<MapSnapshotProps, "width" | "height" | "padding">;
  /** Draws maps as pictures: many live maps in one list would be too slow. */
  mapPictures?: Pick<KinetraUI, "requestMapSnapshot" | "cancelMapSnapshot">;
  graphMetric?: GraphMetric;
  activityPlaceholder?: Picture;
};

/**
 * A marker centred on the edge of the padded area still keeps 16 points from the frame.
 */
const side = Theme.iconMarkerSize / 2 + 16;
const padding = { top: side, bottom: side, left: side, right: side };
/** Keeps clear of the banner and the menu in the corners. */
const corner = 16 + Theme.roundButtonsSize + 8;
const safeArea = { marginHorizontal: corner, marginVertical: corner - 10 };

/**
 * A map without a bounding box gets the even padding; clearCorners needs the box to work out a
 * better one.
 */
function getFrame(map: CardHeroProps["map"], width: number, height: number) {
  const frame = { width, height, padding };
  if (!map?.boundingBox) return frame;
  return { ...frame, padding: clearCorners(frame, { ...map, box: map.boundingBox }) };
}

export function CardHero({ strings, map, mapPictures, graphMetric, activityPlaceholder }: CardHeroProps) {
  const { width, height } = useHeroSize();
  // MapPicture has the frame among the dependencies of its effect, so a new object on each render
  // would cancel and repeat the request. For the same reason the caller should pass the same map
  // object until the map changes.
  const mapFrame = useMemo(() => getFrame(map, width, height), [map, width, height]);
  // The top margin of 8 and the height reduced by 8 add up to the full hero height. It is made
  // before the branches because MapPicture takes it as a fallback too.
  const picture = activityPlaceholder && (
    <Image
      source={activityPlaceholder}
      resizeMode="contain"
      style={[styles.picture, { width, height: height - 8 }]}
    />
  );
  if (map && mapPictures)
    return (
      <View style={[styles.map, { width, height }]}>
        <MapPicture map={map} frame={mapFrame} mapPictures={mapPictures} otherwise={picture} />
      </View>
    );
  if (map)
    return (
      <View style={[styles.map, { width, height }]}>
        <KinetraStaticMap {...map} {...mapFrame} />
      </View>
    );
  if (graphMetric)
    return (
      <KinetraCardGraph
        strings={strings}
        primaryMetric={graphMetric}
        safeArea={safeArea}
        style={{ width, height }}
      />
    );
  return picture ?? null;
}

const styles = StyleSheet.create({
  map: {
    overflow: "hidden",
    borderTopLeftRadius: Theme.cardBorderRadius,
    borderTopRightRadius: Theme.cardBorderRadius,
  },
  picture: { marginTop: 8 },
});
