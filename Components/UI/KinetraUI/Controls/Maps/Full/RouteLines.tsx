import { Theme } from "@ui/Theme/Theme";
import { memo } from "react";
import { type LatLng, Polyline } from "#phone/map";
import { fade, type SplitLook } from "./splitLooks";

type RouteLinesProps = {
  pieces: { split: number; coordinates: LatLng[] }[];
  looks: SplitLook[];
  onSelectSplit?(split: number): void;
};

const { mapPathOutline, splitProgress } = Theme.colors;

/** The route, split by split. Lines of one colour that follow one another are drawn at once, so the outlines come first. */
export const RouteLines = memo(({ pieces, looks, onSelectSplit }: RouteLinesProps) => (
  <>
    {pieces.map(({ split, coordinates }) => (
      <Polyline
        key={split}
        coordinates={coordinates}
        strokeWidth={Theme.mapPathOutlineWidth}
        strokeColor={looks[split].isFaded ? fade(mapPathOutline) : mapPathOutline}
      />
    ))}
    {pieces.map(({ split, coordinates }) => {
      const { color = splitProgress.start, isFaded } = looks[split];
      return (
        <Polyline
          key={split}
          coordinates={coordinates}
          strokeWidth={Theme.mapPathWidth}
          strokeColor={isFaded ? fade(color) : color}
          onPress={onSelectSplit && (() => onSelectSplit(split))}
        />
      );
    })}
  </>
));
