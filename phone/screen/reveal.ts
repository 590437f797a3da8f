import type { View } from "react-native";
import { isMotionReduced } from "../platform";

/** Scrolls as little as is needed to show the whole view. */
export const reveal = (view: View | null) =>
  (view as unknown as HTMLElement | null)?.scrollIntoView({
    block: "nearest",
    behavior: isMotionReduced() ? "instant" : "smooth",
  });
