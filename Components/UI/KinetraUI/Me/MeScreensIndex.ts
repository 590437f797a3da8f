export { KinetraAboutPresenter } from "./About/KinetraAboutPresenter";
export { OpenSourcePresenter } from "./About/OpenSourcePresenter";
export {
  PageListView as DataUsageView,
  PageListView as KinetraAboutView,
  PageListView as OpenSourceView,
} from "./About/PageListView";
export {
  ChangeFormView as KinetraChangeEmailView,
  ChangeFormView as KinetraChangePasswordView,
} from "./Account/ChangeFormView";
export { KinetraAccountPresenter } from "./Account/KinetraAccountPresenter";
export { KinetraAccountView } from "./Account/KinetraAccountView";
export { KinetraChangeEmailPresenter } from "./Account/KinetraChangeEmailPresenter";
export { KinetraChangePasswordPresenter } from "./Account/KinetraChangePasswordPresenter";
export { BodyCompositionTutorialPresenter } from "./BodyComposition/BodyCompositionTutorialPresenter";
export { KinetraConnectedAppsPresenter } from "./ConnectedApps/KinetraConnectedAppsPresenter";
export { KinetraConnectedAppsView } from "./ConnectedApps/KinetraConnectedAppsView";
export { FeatureConfigPresenter } from "./FeatureConfig/FeatureConfigPresenter";
export { FeatureConfigView } from "./FeatureConfig/FeatureConfigView";
export { FeedbackPresenter } from "./Feedback/FeedbackPresenter";
export { FeedbackView } from "./Feedback/FeedbackView";
export { ReportProblemPresenter } from "./Feedback/ReportProblemPresenter";
export { ReportProblemView } from "./Feedback/ReportProblemView";
export { KinetraHeartRateZonesSettingsPresenter } from "./HeartRateZones/KinetraHeartRateZonesSettingsPresenter";
export { KinetraHeartRateZonesSettingsView } from "./HeartRateZones/KinetraHeartRateZonesSettingsView";
export { KinetraLocationAutocompletePresenter } from "./HomeCity/KinetraLocationAutocompletePresenter";
export { KinetraLocationAutocompleteView } from "./HomeCity/KinetraLocationAutocompleteView";
export { DataUsagePresenter } from "./Information/DataUsagePresenter";
export { KinetraInformationPresenter } from "./Information/KinetraInformationPresenter";
export { KinetraInformationView } from "./Information/KinetraInformationView";
export { KinetraPlanningPresenter } from "./Planning/KinetraPlanningPresenter";
export { KinetraPlanningView } from "./Planning/KinetraPlanningView";
export { KinetraTrailsPresenter } from "./Planning/KinetraTrailsPresenter";
export { KinetraTrailsView } from "./Planning/KinetraTrailsView";
export { KinetraProfileSettingsPresenter } from "./Profile/KinetraProfileSettingsPresenter";
export { KinetraProfileSettingsView } from "./Profile/KinetraProfileSettingsView";
export { KinetraAppSettingsPresenter } from "./Settings/KinetraAppSettingsPresenter";
export { KinetraAppSettingsView } from "./Settings/KinetraAppSettingsView";
export { KinetraAutoPauseSettingsPresenter } from "./Settings/KinetraAutoPauseSettingsPresenter";
export { KinetraAutoPauseSettingsView } from "./Settings/KinetraAutoPauseSettingsView";
export { KinetraWorkoutsDetailListPresenter } from "./Workouts/KinetraWorkoutsDetailListPresenter";
export { KinetraWorkoutsDetailListView } from "./Workouts/KinetraWorkoutsDetailListView";
export { KinetraWorkoutsDetailPresenter } from "./Workouts/KinetraWorkoutsDetailPresenter";
export { KinetraWorkoutsDetailView } from "./Workouts/KinetraWorkoutsDetailView";
export { KinetraWorkoutsPresenter } from "./Workouts/KinetraWorkoutsPresenter";
export { KinetraWorkoutsView } from "./Workouts/KinetraWorkoutsView";
