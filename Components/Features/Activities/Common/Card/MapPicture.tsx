/*
 * Requests a snapshot of a map and shows a loader until it arrives, then the image, or the
 * fallback if the image fails to load. A map without a path requests nothing and waits for a later
 * map prop that has one.
 */
import { KinetraLoader } from "@ui/Controls/Loaders/KinetraLoader";
import type { MapSnapshotProps } from "@ui/MapSnapshots/MapSnapshotProps";
import { Theme } from "@ui/Theme/Theme";
import { type ReactNode, useEffect, useState } from "react";
import { Image, StyleSheet, View } from "react-native";
import type { CardHeroProps } from "./CardHero";

type Props = {
  map: NonNullable<CardHeroProps["map"]>;
  frame: Pick<MapSnapshotProps, "width" | "height" | "padding">;
  mapPictures: NonNullable<CardHeroProps["mapPictures"]>;
  /** Shown if there can be no picture. */
  otherwise: ReactNode;
};

export function MapPicture({ map, frame, mapPictures, otherwise }: Props) {
  const [uri, setUri] = useState<string | null>(null);

  useEffect(() => {
    if (!map.path) return;
    let isWanted = true;
    void mapPictures.requestMapSnapshot({ ...map, ...frame }, (path) => {
      if (isWanted) setUri(path);
    });
    // Runs before the next request and on unmount. The flag makes a late callback of the old
    // request harmless, so it cannot put an outdated route in place of the new one.
    return () => {
      isWanted = false;
      mapPictures.cancelMapSnapshot(map.id);
    };
  }, [map, frame, mapPictures]);

  if (uri === "") return otherwise;
  if (uri) return <Image source={{ uri }} onError={() => setUri("")} style={StyleSheet.absoluteFill} />;
  return (
    <View style={styles.wait}>
      <KinetraLoader />
    </View>
  );
}

const styles = StyleSheet.create({
  wait: {
    flex: 1,
    alignItems: "center",
    justifyContent: "center",
    backgroundColor: Theme.colors.mapLoadingBackground,
  },
});
