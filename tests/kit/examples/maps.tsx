/*
 * Shows static maps, full maps and the route thumbnail for a sample run and a sample ski activity.
 * getRoute supplies the bounding box and path to all of them, while FullMap also derives the
 * splits and holds the selected one. MapPicture goes a step further: it renders a static map out
 * of sight, takes a snapshot once the map reports that it is ready, and displays the resulting
 * image.
 */
import { icon } from "@framework";
import runner from "@phosphor-icons/core/regular/person-simple-run.svg?raw";
import { newTestApp } from "@tests/newTestApp";
import { KinetraLabel } from "@ui/Controls/Labels/KinetraLabel";
import { KinetraFullMap, type KinetraFullMapProps } from "@ui/Controls/Maps/KinetraFullMap";
import { KinetraRunThumbnail } from "@ui/Controls/Maps/KinetraRunThumbnail";
import {
  KinetraStaticMap,
  type KinetraStaticMapProps,
  type StaticMapHandle,
} from "@ui/Controls/Maps/KinetraStaticMap";
import { useRef, useState } from "react";
import { Image, View } from "react-native";
import type { Example } from "../Example";
import { findActivity } from "../sampleActivities";

const size = { width: 320, height: 200 };
const padding = { left: 24, top: 24, right: 24, bottom: 24 };

type Kind = Parameters<typeof findActivity>[0];
const run: Kind = ({ full_type }) => full_type === "RUN";
const ski: Kind = ({ full_type }) => full_type === "SKI";

/**
 * The path is undefined when the activity has no time series; the bounding box comes from the
 * activity itself, not from the path.
 */
function getRoute(kind: Kind) {
  const { activity, details } = findActivity(kind);
  return { boundingBox: activity.bounding_box, path: details.time_series?.position };
}

/**
 * The remaining props are spread last, so they win over the size, the padding and the route.
 * MapPicture's onMapReady and style reach the map this way.
 */
const StaticMap = ({ kind, ...props }: { kind: Kind } & Partial<KinetraStaticMapProps>) => (
  <KinetraStaticMap {...size} padding={padding} {...getRoute(kind)} {...props} />
);

function FullMap({ kind, ...props }: { kind: Kind } & Partial<KinetraFullMapProps>) {
  // Counts from 0, with undefined for no selection; the label adds 1, so split 0 reads "split 1".
  const [selectedSplit, onSelectSplit] = useState<number>();
  // Computed once, since it looks up the activity and cuts the path into ranges. The splits follow
  // the first table metric that the app offers for the activity.
  const [{ route, splits }] = useState(() => {
    const { activity, details } = findActivity(kind);
    const metrics = newTestApp().getMetrics();
    const [table] = metrics.availableTableMetrics(activity, details);
    const route = getRoute(kind);
    return { route, splits: metrics.getSplitRanges(route.path, table) };
  });
  return (
    <View>
      <KinetraLabel>{selectedSplit === undefined ? "no split" : `split ${selectedSplit + 1}`}</KinetraLabel>
      <KinetraFullMap
        width={320}
        height={400}
        style={{ height: 400 }}
        padding={padding}
        interactive
        splitColorIndex={1}
        {...route}
        {...{ splits, selectedSplit, onSelectSplit }}
        {...props}
      />
    </View>
  );
}

/** The map that is photographed is invisible. */
function MapPicture({ kind }: { kind: Kind }) {
  // Null until the map is mounted and again once it is removed; takePicture relies on the latter
  // to tell a late failure from a real one.
  const map = useRef<StaticMapHandle>(null);
  const [uri, setUri] = useState<string>();
  async function takePicture() {
    try {
      // If the handle or its view is missing, the chain gives undefined and the image simply stays
      // without a source.
      setUri(await map.current?.getRef()?.takeSnapshot({}));
    } catch (error) {
      if (map.current) throw error; // a map that has been removed cannot be photographed
    }
  }
  return (
    <View>
      <StaticMap
        kind={kind}
        ref={map}
        onMapReady={takePicture}
        style={{ position: "absolute", opacity: 0 }}
      />
      <Image source={{ uri }} style={size} />
    </View>
  );
}

const Trace = () => (
  <KinetraRunThumbnail width={64} height={64} strokeColor="#08b26b" pathData={getRoute(run).path} />
);

export const examples: Example[] = [
  { name: "KinetraStaticMap", element: <StaticMap kind={run} /> },
  { name: "KinetraStaticMap of a terrain", element: <StaticMap kind={ski} mapType="terrain" /> },
  { name: "KinetraStaticMap from a satellite", element: <StaticMap kind={run} mapType="satellite" /> },
  {
    name: "KinetraFullMap with numbered splits",
    element: (
      <FullMap
        kind={run}
        numberedSplits
        positionMarkerX={600}
        positionMarkerIcon={icon(runner, "#ffffff", 16)}
      />
    ),
  },
  { name: "KinetraFullMap of a ski day", element: <FullMap kind={ski} mapType="terrain" /> },
  { name: "picture of a KinetraStaticMap", element: <MapPicture kind={run} /> },
  {
    name: "KinetraRunThumbnail",
    element: (
      <View style={{ flexDirection: "row" }}>
        <Trace />
      </View>
    ),
  },
];
