import { Theme } from "@ui/Theme/Theme";
import { Line } from "react-native-svg";
import { ChartText, type TextAlign } from "./ChartText";
import { FONT_SIZE, getTextWidth } from "./textWidths";

type TextCapsuleProps = {
  theme: "light" | "dark";
  text: string;
  x: number;
  top: number;
  align?: TextAlign;
  color?: string;
  testID?: string;
};

/** How far the background reaches beyond the text at each end. */
export const CAPSULE_END = 9;

const backgrounds = { light: "#ffffffd0", dark: "#464646c0" };
/** The share of the text that lies left of `x`. */
const partsBefore = { start: 0, middle: 0.5, end: 1 };

/** A text with a background, so that it can be read on top of lines and bars. */
export function TextCapsule({ theme, text, x, top, align = "middle", color, testID }: TextCapsuleProps) {
  if (!text) return null;
  const width = getTextWidth(text);
  const start = x - width * partsBefore[align];
  const middle = top + FONT_SIZE / 2 + 1.5;
  return (
    <>
      <Line
        testID={testID}
        x1={start}
        x2={start + width}
        y1={middle}
        y2={middle}
        stroke={backgrounds[theme]}
        strokeWidth={2 * CAPSULE_END}
        strokeLinecap="round"
      />
      <ChartText x={x} top={top} align={align} color={color ?? Theme.colors.graphs.axisText} size={FONT_SIZE}>
        {text}
      </ChartText>
    </>
  );
}
