import type { ViewStyle } from "react-native";
import { phone } from "../controls";

export type { Platform } from "../controls";

export const getPlatform = () => phone.state.platform;

/** True if the user has asked the system for less animation. */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;

/** Styles for who has asked the system for high contrast, which takes the colours of all that has text. */
export const inHighContrast = {
  /** For a box without text that lies behind texts. */
  likePage: { forcedColorAdjust: "auto" } as ViewStyle,
  /** For what is large: the outline would be drawn anew in each frame while something moves above it. */
  withoutOutline: { "--outline": "none" } as object,
  /** For what others will see, too. */
  asDesigned: { forcedColorAdjust: "none", "--outline": "none" } as ViewStyle,
};
