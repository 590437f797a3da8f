/** The fitness points of an activity, as a number and as text. */
export type HeroActivityMetric = { rawValue?: number | null; value?: string };
