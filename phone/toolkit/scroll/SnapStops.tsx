import type { ViewStyle } from "react-native";
import { View } from "react-native-web";

const MOST = 2000;

type SnapStopsProps = {
  /** The offsets at which to stop, or the number of steps. */
  offsets: number[] | number;
  step: number;
  align: "start" | "center" | "end";
  horizontal: boolean;
  /** Even a fast swipe stops at the next offset. */
  onlyNext: boolean;
};

/** Browsers can snap only to elements, so there is an invisible one at each offset. */
export function SnapStops({ offsets, step, align, horizontal, onlyNext }: SnapStopsProps) {
  const places =
    typeof offsets === "number"
      ? Array.from({ length: Math.min(MOST, Math.ceil(offsets)) }, (_, index) => index * step)
      : offsets;
  return places.map((place) => {
    const style = {
      position: "absolute",
      pointerEvents: "none",
      scrollSnapAlign: align,
      scrollSnapStop: onlyNext ? "always" : "normal",
      left: horizontal ? place : 0,
      top: horizontal ? 0 : place,
      width: horizontal ? step || 1 : 1,
      height: horizontal ? 1 : step || 1,
    } as ViewStyle;
    return <View key={`stop ${place}`} style={style} />;
  });
}
