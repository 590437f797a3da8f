/*
 * Draws the markers of a route: one at the start, one at the finish, and one at the end of each
 * earlier split that has room at the current zoom. The zoom is kept in the component's own state
 * and arrives through `ref`, so a caller can report a new one without passing new props. Each
 * change runs `findRoomForMarkers` again, and `looks` then decides how faded each marker is and
 * which colour it may use.
 */
import type { MapSplit } from "@framework";
import { pictures } from "@ui/Pictures/pictures";
import { Theme } from "@ui/Theme/Theme";
import { memo, type Ref, useImperativeHandle, useState } from "react";
import { type LatLng, Marker, type OnMapPress } from "#phone/map";
import { EndMarker, StartMarker } from "../Markers/EndMarkers";
import { SplitMarker } from "../Markers/SplitMarker";
import { findRoomForMarkers } from "./findRoomForMarkers";
import { FADED_OPACITY, type SplitLook } from "./splitLooks";

type RouteMarkersProps = {
  /** Tells how far the user has zoomed in: the closer, the more markers. */
  ref: Ref<(degreesPerPoint: number) => void>;
  initialDegreesPerPoint: number;
  route: LatLng[];
  splits: Pick<MapSplit, "end">[];
  /**
   * In the order of `splits`. Needs at least one entry even if there are no splits, since the
   * start and the finish read the first and the last.
   */
  looks: SplitLook[];
  isNumbered: boolean;
  isChinese: boolean;
  onPress: OnMapPress;
};

const { splitProgress } = Theme.colors;
/** Between two markers, so that the route can be seen. In points. */
const DISTANCE = { numbered: 32, plain: 24 };

const getOpacity = ({ isFaded }: SplitLook) => (isFaded ? FADED_OPACITY : 1);

/** Marks the start, the end of each split and the finish. */
export const RouteMarkers = memo(
  ({
    ref,
    initialDegreesPerPoint,
    route,
    splits,
    looks,
    isNumbered,
    isChinese,
    onPress,
  }: RouteMarkersProps) => {
    const [degreesPerPoint, setDegreesPerPoint] = useState(initialDegreesPerPoint);
    // The handle is the state setter itself, so calling it with a number draws these markers
    // again.
    useImperativeHandle(ref, () => setDegreesPerPoint);
    const first = looks[0];
    const last = looks[looks.length - 1];
    // Looks are faded only while another split is selected, so a single faded one is enough to
    // tell.
    const isOneSelected = looks.some(({ isFaded }) => isFaded);
    // The last split is left out because the finish marker stands for it. The others keep their
    // indexes, so `ends`, `looks` and `shown` can be matched by index.
    const ends = splits.slice(0, -1).map(({ end }) => route[end]);
    const shown = findRoomForMarkers({
      places: ends,
      first: [...ends.keys()].filter(
        (index) => looks[index].isBest || (isOneSelected && !looks[index].isFaded),
      ),
      taken: route[route.length - 1],
      distance: isNumbered ? DISTANCE.numbered : DISTANCE.plain,
      degreesPerPoint,
    });
    return (
      <>
        <StartMarker
          coordinate={route[0]}
          color={first.color ?? splitProgress.start}
          opacity={getOpacity(first)}
          isChinese={isChinese}
          onPress={onPress}
        />
        {ends.map((coordinate, index) => {
          const { color, isBest } = looks[index];
          // Maps of China cannot show views, only pictures.
          if (!shown.has(index) || (isChinese && !(isNumbered && isBest))) return null;
          return (
            <Marker
              // biome-ignore lint/suspicious/noArrayIndexKey: splits are known by their place
              key={index}
              coordinate={coordinate}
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
