import { phone } from "../controls";

export type { Platform } from "../controls";

export const getPlatform = () => phone.state.platform;

/** True if the user has asked the system for less animation. */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
