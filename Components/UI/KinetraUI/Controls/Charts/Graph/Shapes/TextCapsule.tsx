import { ChartText, type TextAlign } from "@ui/Controls/Charts/Drawing/ChartText";
import { Theme } from "@ui/Theme/Theme";
import { Line } from "react-native-svg";
import type { Scene } from "../Scene";
import { FONT_SIZE, getTextWidth } from "./textWidths";

type TextCapsuleProps = { scene: Scene; text: string; x: number; top: number; align?: TextAlign };

const backgrounds = { light: "#ffffffd0", dark: "#464646c0" };
/** The share of the text that lies left of `x`. */
const partsBefore = { start: 0, middle: 0.5, end: 1 };

/** A text with a background, so that it can be read on top of lines. */
export function TextCapsule({ scene, text, x, top, align = "middle" }: TextCapsuleProps) {
  if (!text) return null;
  const width = getTextWidth(text);
  const start = x - width * partsBefore[align];
  const middle = top + FONT_SIZE / 2 + 1.5;
  return (
    <>
      <Line
        testID={scene.getName("capsule")}
        x1={start}
        x2={start + width}
        y1={middle}
        y2={middle}
        stroke={backgrounds[scene.theme]}
        strokeWidth={18}
        strokeLinecap="round"
      />
      <ChartText x={x} top={top} align={align} color={Theme.colors.graphs.axisText} size={FONT_SIZE}>
        {text}
      </ChartText>
    </>
  );
}
