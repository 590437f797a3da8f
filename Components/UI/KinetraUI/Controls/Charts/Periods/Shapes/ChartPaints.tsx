/*
 * Defines the gradients of a chart and chooses which of them a shape uses. `getPaint` picks colour
 * type and opacity, `getPaintUrl` turns the type into a reference, and `ChartPaints` must have
 * defined a gradient under that same id.
 */
import { ChartGradient } from "@ui/Controls/Charts/Drawing/ChartGradient";
import { Defs } from "react-native-svg";
import type { DiscreteChartColorType } from "../MetricVisual";
import type { ChartFrame } from "./ChartFrame";
import { getColorType } from "./colors";
import type { MetricLayer } from "./layers";

/** "beyond" is for values above a goal, "upwards" for scales that begin at the top. */
type PaintKind = "normal" | "beyond" | "upwards";

type Paint = { type: DiscreteChartColorType; opacity: number };

const KINDS: PaintKind[] = ["normal", "beyond", "upwards"];

/**
 * Has to match the ids built in `ChartPaints`: id "a", type "heat" and kind "beyond" give
 * `url(#aheat-beyond)`.
 */
export const getPaintUrl = (id: string, type: DiscreteChartColorType, kind: PaintKind = "normal") =>
  `url(#${id}${type}-${kind})`;

export function getPaint({ props }: ChartFrame, { isPrimary, visual }: MetricLayer, isDimmed = false): Paint {
  const opacityOf = (type: DiscreteChartColorType) => getColorType(type, props.colorTheme).secondaryOpacity;
  if (!isDimmed) return { type: visual.colorType, opacity: isPrimary ? 1 : opacityOf(visual.colorType) };
  // Dimmed shapes take the "secondary" colour at full opacity, unless the second metric's colour
  // is asked for, which comes with its own `secondaryOpacity`.
  if (!props.useColorForSecondaryMetric) return { type: "secondary", opacity: 1 };
  const { colorType = "progress" } = props.metricVisuals[1] ?? {};
  return { type: colorType, opacity: opacityOf(colorType) };
}

type ChartPaintsProps = Pick<ChartFrame["props"], "colorTheme" | "metricVisuals"> & {
  id: string;
  height: number;
};

/** The gradients for all shapes of a chart. */
export function ChartPaints({ id, colorTheme, metricVisuals, height }: ChartPaintsProps) {
  const used = metricVisuals.map(({ colorType = "progress" }) => colorType);
  // "progress" and "secondary" are added because trend lines and dimmed shapes use them even if no
  // metric does. The set keeps two metrics of one type from defining the same id twice.
  const types = [...new Set<DiscreteChartColorType>([...used, "progress", "secondary"])];
  return (
    <Defs>
      {types.flatMap((type) => {
        const { normal, beyond } = getColorType(type, colorTheme);
        return KINDS.map((kind) => (
          <ChartGradient
            key={type + kind}
            id={`${id}${type}-${kind}`}
            from={{ y: kind === "upwards" ? height : 0 }}
            to={{ y: kind === "upwards" ? 0 : height }}
            stops={kind === "beyond" ? beyond : normal}
          />
        ));
      })}
    </Defs>
  );
}
