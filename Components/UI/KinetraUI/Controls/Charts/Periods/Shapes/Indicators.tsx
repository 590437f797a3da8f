/*
 * Draws each indicator as a filled arrow followed by its text capsule in the same colour, with
 * React keys made from the indicator's own, so those must differ within one list.
 */
import { TextCapsule } from "@ui/Controls/Charts/Drawing/TextCapsule";
import { Path } from "react-native-svg";
import { chartColors } from "./colors";
import type { Indicator } from "./indicatorPlaces";

export const Indicators = ({ indicators }: { indicators: Indicator[] }) =>
  indicators.map(({ key, arrow, label }) => [
    <Path
      key={`${key} arrow`}
      testID={`KinetraDiscreteChart: ${key}arrow`}
      d={arrow}
      fill={chartColors.indicator}
    />,
    <TextCapsule key={key} theme="light" color={chartColors.indicator} {...label} />,
  ]);
