import { phone } from "../controls";

export type { Platform } from "../controls";

export const getPlatform = () => phone.state.platform;

/** Whoever gets dizzy has things stand where they belong at once. */
export const isMotionReduced = () => matchMedia("(prefers-reduced-motion: reduce)").matches;
