import type { NativeScrollEvent, NativeSyntheticEvent } from "react-native";

type Scrolled = NativeSyntheticEvent<NativeScrollEvent>;

/** Tells on which row or page a view has come to rest. When it is let go on one, it does not roll on. */
export function tellRest(axis: "x" | "y", length: number, rest: (index: number) => void) {
  const placeOf = ({ nativeEvent }: Scrolled) => nativeEvent.contentOffset[axis] / length;
  return {
    onScrollEndDrag(event: Scrolled) {
      const place = placeOf(event);
      const index = Math.round(place);
      if (Math.abs(place - index) * length < 1) rest(index);
    },
    onMomentumScrollEnd: (event: Scrolled) => rest(Math.round(placeOf(event))),
  };
}
