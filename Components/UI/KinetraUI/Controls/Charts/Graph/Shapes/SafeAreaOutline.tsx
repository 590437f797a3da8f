/*
 * Outlines the safe area with a dotted red line that runs down one side margin, across at
 * `marginVertical` and up the other.
 */
import type { Size } from "@ui/Controls/Charts/Drawing/geometry";
import { Path } from "react-native-svg";
import type { GraphSafeArea } from "../GraphProps";

type SafeAreaOutlineProps = { size: Size; safeArea: GraphSafeArea };

export const SafeAreaOutline = ({ size, safeArea }: SafeAreaOutlineProps) => (
  <Path
    d={`M${safeArea.marginHorizontal} 0V${safeArea.marginVertical}H${size.width - safeArea.marginHorizontal}V0`}
    fill="none"
    stroke="red"
    strokeDasharray="1 4"
  />
);
