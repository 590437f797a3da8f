/*
 * Makes a primary metric required in the props that include it.
 */
import type { GraphMetric } from "@framework";

export type WithPrimaryMetric = { primaryMetric: GraphMetric };
