import { Theme } from "@ui/Theme/Theme";
import { Path } from "react-native-svg";
import type { GraphFrame } from "../GraphFrame";
import type { Scene } from "../Scene";
import { type GraphSeries, GUIDE_LINES } from "../series";
import { TextCapsule } from "./TextCapsule";

const ABOVE_LINE = 16;
const MARGIN = 16;

/** From bottom to top. */
function getLines({ baseline, top }: GraphFrame) {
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

type AxisLabelsProps = { scene: Scene; series: GraphSeries; side: "left" | "right" };

export function AxisLabels({ scene, series, side }: AxisLabelsProps) {
  const isLeft = side === "left";
  const x = isLeft ? MARGIN : scene.frame.size.width - MARGIN;
  return getLines(scene.frame).map((y, index) => (
    <TextCapsule
      key={y}
      scene={scene}
      text={series.range.guideLines[index] ?? ""}
      x={x}
      top={y - ABOVE_LINE}
      align={isLeft ? "start" : "end"}
    />
  ));
}
