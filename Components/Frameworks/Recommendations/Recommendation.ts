export type RecommendationType = "be_active" | "improve" | "run_for_better_fitness" | "run_for_better_vo2max";

/** So long in that heart-rate zone, counted from 0, reaches what the type names. */
export type Recommendation = { zoneIndex: number; secondsLeft: number; type?: RecommendationType };
