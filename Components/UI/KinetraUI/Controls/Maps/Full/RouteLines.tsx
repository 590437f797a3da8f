import { Theme } from "@ui/Theme/Theme";
import { Fragment, memo } from "react";
import { type LatLng, Polyline } from "#phone/map";
import { fade, type SplitLook } from "./splitLooks";

type RouteLinesProps = {
  pieces: { split: number; coordinates: LatLng[] }[];
  looks: SplitLook[];
  onSelectSplit?(split: number): void;
};

const { mapPathOutline, splitProgress } = Theme.colors;

/** The route, split by split. */
export const RouteLines = memo(({ pieces, looks, onSelectSplit }: RouteLinesProps) =>
  pieces.map(({ split, coordinates }) => {
    const { color = splitProgress.start, isFaded } = looks[split];
    return (
      <Fragment key={split}>
        <Polyline
          coordinates={coordinates}
          strokeWidth={Theme.mapPathOutlineWidth}
          strokeColor={isFaded ? fade(mapPathOutline) : mapPathOutline}
        />
        <Polyline
          coordinates={coordinates}
          strokeWidth={Theme.mapPathWidth}
          strokeColor={isFaded ? fade(color) : color}
          onPress={onSelectSplit && (() => onSelectSplit(split))}
        />
      </Fragment>
    );
  }),
);
