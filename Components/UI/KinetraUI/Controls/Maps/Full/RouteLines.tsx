/*
 * Draws each piece of the route twice, as an outline and as a coloured line on top. The `split` of
 * a piece is its index in `looks` and its key, so there has to be a look for it and no second
 * piece with the same number. Thanks to `memo`, new lines are drawn only when a prop is a
 * different object.
 */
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

/**
 * The route with a colour for each split. All outlines come first, because lines of one colour in a row are
 * drawn together.
 */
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
      // A split without a colour of its own gets the start colour.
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
