/*
 * Draws the horizontal guide lines and the texts of the scales. Lines and labels both get their
 * heights from `getLines`, and `getScaleWidth` tells how much room the widest label takes at its
 * side.
 */
import { CAPSULE_END, TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { getTextWidth } from "@ui/Controls/Charts/Drawing/textWidths";
import { Theme } from "@ui/Theme/Theme";
import { Path } from "react-native-svg";
import type { GraphFrame } from "../GraphFrame";
import type { Scene } from "../Scene";
import { type GraphSeries, GUIDE_LINES } from "../series";

const ABOVE_LINE = 16;
const MARGIN = 16;

/** From bottom to top. */
function getLines({ baseline, top }: GraphFrame) {
  // The lines include both the baseline and the top, so there is one space fewer than lines.
  const step = (baseline - top) / (GUIDE_LINES - 1);
  return Array.from({ length: GUIDE_LINES }, (_, index) => baseline - index * step);
}

export const AxisLines = ({ scene: { frame, getName } }: { scene: Scene }) => (
  <Path
    testID={getName("axes")}
    d={getLines(frame)
      .map((y) => `M0 ${y}H${frame.size.width}`)
      .join("")}
    stroke={Theme.colors.graphs.axisLines}
  />
);

/**
 * The extra 0 keeps the width finite if there are no guide lines, since the maximum of nothing is
 * -Infinity.
 */
export const getScaleWidth = ({ range }: GraphSeries) =>
  MARGIN + Math.max(...range.guideLines.map(getTextWidth), 0) + 2 * CAPSULE_END;

type AxisLabelsProps = { scene: Scene; series: GraphSeries; side: "left" | "right" };

export function AxisLabels({ scene, series, side }: AxisLabelsProps) {
  const isLeft = side === "left";
  const x = isLeft ? MARGIN : scene.frame.size.width - MARGIN;
  const lines = getLines(scene.frame);
  const step = lines[0] - lines[1] < ABOVE_LINE ? 2 : 1;
  return lines.map(
    (y, index) =>
      index % step === 0 && (
        <TextCapsule
          key={y}
          theme={scene.theme}
          testID={scene.getName("capsule")}
          text={series.range.guideLines[index] ?? ""}
          x={x}
          top={y - ABOVE_LINE}
          align={isLeft ? "start" : "end"}
        />
      ),
  );
}
