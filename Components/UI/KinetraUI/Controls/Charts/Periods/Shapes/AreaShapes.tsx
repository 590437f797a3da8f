/*
 * Draws the stacked bands of an area chart, each filled with its own vertical gradient, and names
 * them at the right edge. Each band is first given a name and a gradient id, which the definitions
 * and the paths then share; the texts disappear once the frame counts as touched.
 */
import { ChartGradient } from "@ui/Controls/Charts/Drawing/ChartGradient";
import { TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { Defs, Path } from "react-native-svg";
import { getAreaBands, getAreaLabels } from "./areas";
import type { ChartFrame } from "./ChartFrame";
import { chartColors } from "./colors";
import type { MetricLayer } from "./layers";

type AreaShapesProps = { id: string; frame: ChartFrame; layer: MetricLayer };

export function AreaShapes({ id, frame, layer }: AreaShapesProps) {
  const { areaAbove, areaText } = chartColors[frame.props.colorTheme];
  const bands = getAreaBands(frame, layer).map((band) => {
    const name = band.plot ?? "above";
    // The colour pairs repeat when there are more bands than pairs: with 3 pairs, band 4 takes
    // pair 1. The space above the bands has one flat colour, given twice to fit the same two
    // stops.
    const [top, bottom] =
      band.plot === undefined
        ? [areaAbove, areaAbove]
        : chartColors.areas[band.plot % chartColors.areas.length];
    return { ...band, name, paint: `${id}area-${name}`, stops: [top, bottom] };
  });
  return (
    <>
      <Defs>
        {bands.map(({ name, paint, top, bottom, stops }) => (
          <ChartGradient
            key={name}
            id={paint}
            from={{ y: top }}
            to={{ y: bottom }}
            stops={stops.map((color, at) => ({ color, at }))}
          />
        ))}
      </Defs>
      {bands.map(({ name, paint, path }) => (
        <Path key={name} testID="KinetraDiscreteChart: area" d={path} fill={`url(#${paint})`} />
      ))}
      {!frame.hasBeenTouched &&
        getAreaLabels(frame, layer).map(({ text, top }) => (
          <TextCapsule
            key={text}
            theme={frame.props.colorTheme}
            {...{ text, top }}
            x={frame.view.width - 12}
            align="end"
            color={areaText}
          />
        ))}
    </>
  );
}
