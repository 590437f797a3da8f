/*
 * Draws SVG text that is placed by its upper edge, while `align` says which part of the text lies
 * at `x`.
 */
import { KinetraFonts } from "@ui/Theme/KinetraFonts";
import { Text } from "react-native-svg";

export type TextAlign = "start" | "middle" | "end";

type ChartTextProps = {
  x: number;
  /** Upper edge of the text. */
  top: number;
  align?: TextAlign;
  color: string;
  size?: number;
  font?: string;
  children: string;
};

/**
 * Share of the font size from the upper edge down to the baseline, by which SVG places text. With
 * `top` 20 and size 11, y is 20 + 9.9 = 29.9.
 */
const ASCENT = 0.9;

export const ChartText = ({
  x,
  top,
  align = "start",
  color,
  size = 11,
  font = KinetraFonts.getDefault().book,
  children,
}: ChartTextProps) => (
  <Text x={x} y={top + size * ASCENT} textAnchor={align} fill={color} fontSize={size} fontFamily={font}>
    {children}
  </Text>
);
