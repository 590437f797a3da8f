import { newTestApp } from "../newTestApp";

/** For examples that ask the app for texts, units and metrics. */
export const app = newTestApp();
