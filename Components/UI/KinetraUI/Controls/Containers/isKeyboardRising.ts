/*
 * Screen positions grow downwards, so a smaller end means rising; a missing start counts as
 * rising.
 */
import type { KeyboardEvent } from "react-native";

export const isKeyboardRising = ({ startCoordinates: start, endCoordinates: end }: KeyboardEvent) =>
  !start || start.screenY > end.screenY;
