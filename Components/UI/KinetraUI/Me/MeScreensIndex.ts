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
export { KinetraHeartRateZonesSettingsPresenter } from "./HeartRateZones/KinetraHeartRateZonesSettingsPresenter";
export { KinetraHeartRateZonesSettingsView } from "./HeartRateZones/KinetraHeartRateZonesSettingsView";
export { KinetraLocationAutocompletePresenter } from "./HomeCity/KinetraLocationAutocompletePresenter";
export { KinetraLocationAutocompleteView } from "./HomeCity/KinetraLocationAutocompleteView";
export { KinetraProfileSettingsPresenter } from "./Profile/KinetraProfileSettingsPresenter";
export { KinetraProfileSettingsView } from "./Profile/KinetraProfileSettingsView";
export { KinetraAppSettingsPresenter } from "./Settings/KinetraAppSettingsPresenter";
export { KinetraAppSettingsView } from "./Settings/KinetraAppSettingsView";
export { KinetraAutoPauseSettingsPresenter } from "./Settings/KinetraAutoPauseSettingsPresenter";
export { KinetraAutoPauseSettingsView } from "./Settings/KinetraAutoPauseSettingsView";
