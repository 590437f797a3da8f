import { isEqual } from "@framework";
import type { KinetraStaticMapProps, StaticMapHandle } from "@ui/Controls/Maps/KinetraStaticMap";
import type { Ref } from "react";

/** What the picture should show. Requests with the same `id` replace one another. */
export type MapSnapshotProps = Omit<KinetraStaticMapProps, "ref" | "onMapReady"> & { id: string };

/** Props of the map that is photographed. */
export type StaticMapProps = MapSnapshotProps & { ref?: Ref<StaticMapHandle>; onMapReady(): void };

/** True if one picture can be used for both. */
export const compareMapSnapshotProps = (a?: MapSnapshotProps | null, b?: MapSnapshotProps | null) =>
  isEqual(a, b);
