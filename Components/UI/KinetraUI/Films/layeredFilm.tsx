/*
 * Builds a film from pictures whose place, size and opacity are worked out anew from the time
 * whenever the scene is drawn. layeredFilm wraps the layers in a Scene that hands its time to
 * draw, which puts them on a stage of 320 by 204 units. Places and sizes are given in percent of
 * that stage, so the film keeps its proportions at any size.
 */
import type { Picture } from "@framework";
import { Image, View } from "react-native";
import type { DrawnFilm } from "#phone/video";

type Moment = { x?: number; y?: number; opacity?: number; scale?: number };

/** A picture whose middle is at `x`, `y`, and the way it moves. */
export type Layer = { picture: Picture; x: number; y: number; move?(time: number): Moment };

/** 0, 0 is in the middle. */
const STAGE = { width: 320, height: 204 };

const percent = (part: number, whole: number) => `${(100 * part) / whole}%` as const;

/**
 * The move's x and y are added to the layer's own place, and half the scaled size is subtracted,
 * so scaling leaves the middle where it is. A picture 100 wide at x 0 starts at (160 - 50) / 320,
 * about 34%; at scale 0.9 it starts at about 36%.
 */
function drawLayer({ picture, move, ...place }: Layer, time: number, key: number) {
  const { x = 0, y = 0, opacity = 1, scale = 1 } = move?.(time) ?? {};
  const [width, height] = [picture.width * scale, picture.height * scale];
  return (
    <Image
      key={key}
      source={picture}
      resizeMode="contain"
      style={{
        position: "absolute",
        left: percent(STAGE.width / 2 + place.x + x - width / 2, STAGE.width),
        top: percent(STAGE.height / 2 + place.y + y - height / 2, STAGE.height),
        width: percent(width, STAGE.width),
        height: percent(height, STAGE.height),
        opacity,
      }}
    />
  );
}

const draw = (layers: Layer[], time: number) => (
  <View
    aria-hidden
    style={{ alignSelf: "center", height: "100%", aspectRatio: STAGE.width / STAGE.height, maxWidth: "100%" }}
  >
    {layers.map((layer, index) => drawLayer(layer, time, index))}
  </View>
);

/** A film made of pictures that appear, move and disappear. */
export const layeredFilm = (duration: number, layers: Layer[]): DrawnFilm => ({
  duration,
  Scene: ({ time }) => draw(layers, time),
});
