import { LinearGradient, Stop } from "react-native-svg";

export type ColorStops = { color: string; at: number; opacity?: number }[];

type ChartGradientProps = {
  id: string;
  from: { x?: number; y?: number };
  to: { x?: number; y?: number };
  stops: ColorStops;
};

/** Uses the coordinates of the whole drawing, so that neighbouring shapes can share one gradient. */
export const ChartGradient = ({ id, from, to, stops }: ChartGradientProps) => (
  <LinearGradient
    id={id}
    gradientUnits="userSpaceOnUse"
    x1={from.x ?? 0}
    y1={from.y ?? 0}
    x2={to.x ?? 0}
    y2={to.y ?? 0}
  >
    {stops.map(({ color, at, opacity = 1 }) => (
      <Stop key={`${at} ${color}`} offset={at} stopColor={color} stopOpacity={opacity} />
    ))}
  </LinearGradient>
);
