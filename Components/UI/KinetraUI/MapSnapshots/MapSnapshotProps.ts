import { type BoundingBox, isEqual } from "@framework";
import type { Component } from "react";
import type { StyleProp, ViewStyle } from "react-native";

/** The map that a picture is wanted of. Its id tells pictures apart. */
export type MapSnapshotProps = {
  id: string;
  style?: StyleProp<ViewStyle>;
  boundingBox: BoundingBox;
  width: number;
  height: number;
  path?: object[];
  pins?: object[];
  mapType?: string;
  mapSource?: string;
  padding?: { left: number; top: number; right: number; bottom: number };
};

/** A map view as far as pictures are taken of it. */
export type StaticMapHandle = { getRef(): { takeSnapshot(options: object): Promise<string> } | null };

export type StaticMapProps = MapSnapshotProps & { onMapReady(): void };

export type StaticMap = new (props: StaticMapProps) => Component<StaticMapProps> & StaticMapHandle;

/** Whether the picture of one serves for the other. */
export const compareMapSnapshotProps = (a?: MapSnapshotProps | null, b?: MapSnapshotProps | null) =>
  isEqual(a, b);
