export { BodyCompositionTutorialPresenter } from "./BodyComposition/BodyCompositionTutorialPresenter";
