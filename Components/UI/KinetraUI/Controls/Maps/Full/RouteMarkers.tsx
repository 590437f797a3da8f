import type { MapSplit } from "@framework";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { memo } from "react";
import { type LatLng, Marker, type OnMapPress } from "#phone/map";
import { EndMarker, StartMarker } from "../Markers/EndMarkers";
import { SplitMarker } from "../Markers/SplitMarker";
import { FADED_OPACITY, type SplitLook } from "./splitLooks";

type RouteMarkersProps = {
  route: LatLng[];
  splits: Pick<MapSplit, "end">[];
  looks: SplitLook[];
  isNumbered: boolean;
  isChinese: boolean;
  onPress: OnMapPress;
};

const { splitProgress } = Theme.colors;

const getOpacity = ({ isFaded }: SplitLook) => (isFaded ? FADED_OPACITY : 1);

/** Marks the start, the end of each split and the finish. */
export const RouteMarkers = memo(
  ({ route, splits, looks, isNumbered, isChinese, onPress }: RouteMarkersProps) => {
    const first = looks[0];
    const last = looks[looks.length - 1];
    return (
      <>
        <StartMarker
          coordinate={route[0]}
          color={first.color ?? splitProgress.start}
          opacity={getOpacity(first)}
          isChinese={isChinese}
          onPress={onPress}
        />
        {splits.slice(0, -1).map(({ end }, index) => {
          const { color, isBest } = looks[index];
          // Maps of China cannot show views, only pictures.
          if (isChinese && !(isNumbered && isBest)) return null;
          return (
            <Marker
              // biome-ignore lint/suspicious/noArrayIndexKey: splits are known by their place
              key={index}
              coordinate={route[end]}
              opacity={getOpacity(looks[index])}
              image={isChinese ? pictures.ic_pb_amap : undefined}
              onPress={onPress}
            >
              <SplitMarker number={index + 1} isNumbered={isNumbered} isBest={isBest} color={color} />
            </Marker>
          );
        })}
        <EndMarker
          coordinate={route[route.length - 1]}
          color={last.color ?? splitProgress.end}
          opacity={getOpacity(last)}
          isChinese={isChinese}
          onPress={onPress}
        />
      </>
    );
  },
);
