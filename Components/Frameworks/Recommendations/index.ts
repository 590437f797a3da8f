export type { CoachingTip, CoachingTipType } from "./coachingTips";
export type { Recommendation, RecommendationType } from "./Recommendation";
export { RecommendationsUtility } from "./RecommendationsUtility";
export type { RecommendationFilter } from "./recommendationFilters";
export { THRESHOLD_IMPROVE } from "./weekOfScores";
