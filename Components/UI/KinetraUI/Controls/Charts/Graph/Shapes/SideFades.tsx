/*
 * Lays a strip 60 wide over each side of the graph, opaque at the outer edge and transparent
 * towards the middle.
 */
import { ChartGradient } from "@ui/Controls/Charts/Drawing/ChartGradient";
import { Theme } from "@ui/Theme/Theme";
import { Fragment } from "react";
import { Defs, Rect } from "react-native-svg";
import type { Scene } from "../Scene";

const WIDTH = 60;
/**
 * Both stops have the same colour, so only the opacity changes along the strip.
 */
const stops = [
  { color: Theme.colors.dark.surface, at: 0 },
  { color: Theme.colors.dark.surface, at: 1, opacity: 0 },
];

/** Fades the graph out at both sides, on dark pages. */
export function SideFades({ scene: { frame, id, getName } }: { scene: Scene }) {
  const { width, height } = frame.size;
  // The right gradient runs backwards, from the edge inwards, so one list of stops serves both. At
  // a width of 300 it goes from 300 to 240.
  const fades = [
    { side: "left", x: 0, from: 0, to: WIDTH },
    { side: "right", x: width - WIDTH, from: width, to: width - WIDTH },
  ];
  return fades.map(({ side, x, from, to }) => (
    <Fragment key={side}>
      <Defs>
        <ChartGradient id={`${id}${side}`} from={{ x: from }} to={{ x: to }} stops={stops} />
      </Defs>
      <Rect
        testID={getName("side gradient")}
        x={x}
        width={WIDTH}
        height={height}
        fill={`url(#${id}${side})`}
      />
    </Fragment>
  ));
}
