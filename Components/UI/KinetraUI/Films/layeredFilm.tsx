import type { Picture } from "@framework";
import Svg, { G, Image } from "react-native-svg";
import type { DrawnFilm } from "#phone/video";

type Moment = { x?: number; y?: number; opacity?: number; scale?: number };

/** A picture, by the place of its middle on a stage of 320 by 204, and how it moves from there. */
export type Layer = { picture: Picture; x: number; y: number; move?(time: number): Moment };

function drawLayer({ picture: { uri, width, height }, move, ...place }: Layer, time: number, key: number) {
  const { x = 0, y = 0, opacity = 1, scale = 1 } = move?.(time) ?? {};
  return (
    <G key={key} opacity={opacity} transform={`translate(${place.x + x} ${place.y + y}) scale(${scale})`}>
      <Image href={uri} x={-width / 2} y={-height / 2} width={width} height={height} />
    </G>
  );
}

const draw = (layers: Layer[], time: number) => (
  <Svg aria-hidden width="100%" height="100%" viewBox="-160 -102 320 204">
    {layers.map((layer, index) => drawLayer(layer, time, index))}
  </Svg>
);

/** A film of pictures that come, move and go. */
export const layeredFilm = (duration: number, layers: Layer[]): DrawnFilm => ({
  duration,
  Scene: ({ time }) => draw(layers, time),
});
