import { ChartText } from "@ui/Controls/Charts/Drawing/ChartText";
import { Path } from "react-native-svg";
import { chartColors } from "./colors";
import type { Indicator } from "./indicatorPlaces";

export const Indicators = ({ indicators }: { indicators: Indicator[] }) =>
  indicators.map(({ key, arrow, text }) => [
    <Path
      key={`${key} arrow`}
      testID={`KinetraDiscreteChart: ${key}arrow`}
      d={arrow}
      fill={chartColors.indicator}
    />,
    <ChartText key={key} color={chartColors.indicator} {...text} />,
  ]);
