export type RecommendationType = "be_active" | "improve" | "run_for_better_fitness" | "run_for_better_vo2max";

/** The advice to spend `secondsLeft` in a heart-rate zone (0 is the easiest) to reach the goal named by `type`. */
export type Recommendation = { zoneIndex: number; secondsLeft: number; type?: RecommendationType };
