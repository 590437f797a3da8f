import { isEqual } from "@framework";
import type { KinetraStaticMapProps, StaticMapHandle } from "@ui/Controls/Maps/KinetraStaticMap";
import type { Ref } from "react";

/** The map that a picture is wanted of. Its id tells pictures apart. */
export type MapSnapshotProps = Omit<KinetraStaticMapProps, "ref" | "onMapReady"> & { id: string };

/** The map that pictures are taken of. */
export type StaticMapProps = MapSnapshotProps & { ref?: Ref<StaticMapHandle>; onMapReady(): void };

/** Whether the picture of one serves for the other. */
export const compareMapSnapshotProps = (a?: MapSnapshotProps | null, b?: MapSnapshotProps | null) =>
  isEqual(a, b);
