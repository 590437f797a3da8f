import type { GraphMetric, Picture, StringTable } from "@framework";
import { KinetraCardGraph } from "@ui/Controls/Charts/ActivityGraphs/KinetraCardGraph";
import { KinetraStaticMap } from "@ui/Controls/Maps/KinetraStaticMap";
import type { KinetraUI } from "@ui/KinetraUI";
import type { MapSnapshotProps } from "@ui/MapSnapshots/MapSnapshotProps";
import { Theme } from "@ui/Theme/Theme";
import { Image, StyleSheet, View } from "react-native";
import { heroSize } from "./heroSize";
import { MapPicture } from "./MapPicture";

export type CardHeroProps = {
  strings: StringTable;
  /** Its route is absent as long as it may come. */
  map?: Omit<MapSnapshotProps, "width" | "height" | "padding">;
  /** Takes pictures of maps, where live ones would be too much for a list. */
  mapPictures?: Pick<KinetraUI, "requestMapSnapshot" | "cancelMapSnapshot">;
  graphMetric?: GraphMetric;
  activityPlaceholder?: Picture;
};

const side = Theme.iconMarkerSize / 2 + 16;
const frame = { ...heroSize, padding: { top: side, bottom: side, left: side, right: side } };
/** The banner and the menu lie in the corners. */
const corner = 16 + Theme.roundButtonsSize + 8;
const safeArea = { marginHorizontal: corner, marginVertical: corner - 10 };

export function CardHero({ strings, map, mapPictures, graphMetric, activityPlaceholder }: CardHeroProps) {
  const picture = activityPlaceholder && (
    <Image source={activityPlaceholder} resizeMode="contain" style={[heroSize, styles.picture]} />
  );
  if (map && mapPictures)
    return (
      <View style={styles.map}>
        <MapPicture map={map} frame={frame} mapPictures={mapPictures} otherwise={picture} />
      </View>
    );
  if (map)
    return (
      <View style={styles.map}>
        <KinetraStaticMap {...map} {...frame} />
      </View>
    );
  if (graphMetric)
    return (
      <KinetraCardGraph strings={strings} primaryMetric={graphMetric} safeArea={safeArea} style={heroSize} />
    );
  return picture ?? null;
}

const styles = StyleSheet.create({
  map: {
    ...heroSize,
    overflow: "hidden",
    borderTopLeftRadius: Theme.cardBorderRadius,
    borderTopRightRadius: Theme.cardBorderRadius,
  },
  picture: { marginTop: 8 },
});
