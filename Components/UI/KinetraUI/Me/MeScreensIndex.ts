export { BodyCompositionTutorialPresenter } from "./BodyComposition/BodyCompositionTutorialPresenter";
export { KinetraLocationAutocompletePresenter } from "./HomeCity/KinetraLocationAutocompletePresenter";
export { KinetraLocationAutocompleteView } from "./HomeCity/KinetraLocationAutocompleteView";
