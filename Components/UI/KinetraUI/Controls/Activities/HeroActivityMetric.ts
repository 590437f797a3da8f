/** An activity's fitness score and its text. */
export type HeroActivityMetric = { rawValue?: number | null; value?: string };
