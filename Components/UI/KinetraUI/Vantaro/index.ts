export { KinetraFitScoreRecommendationPresenter } from "./Recommendations/KinetraFitScoreRecommendationPresenter";
export { KinetraFitScoreRecommendationView } from "./Recommendations/KinetraFitScoreRecommendationView";
export { FitScoreTutorialPresenter } from "./Tutorial/FitScoreTutorialPresenter";
