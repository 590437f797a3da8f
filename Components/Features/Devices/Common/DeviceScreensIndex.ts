export { DevicePairContainerPresenter } from "./Pairing/DevicePairContainerPresenter";
export { DevicePairContainerView } from "./Pairing/DevicePairContainerView";
export { DeviceHintsPresenter } from "./Settings/DeviceHintsPresenter";
export { DeviceHintsView } from "./Settings/DeviceHintsView";
export { DeviceSettingsPresenter } from "./Settings/DeviceSettingsPresenter";
export { DeviceSettingsView } from "./Settings/DeviceSettingsView";
export { WristPlacementPresenter } from "./Settings/WristPlacementPresenter";
export { WristPlacementView } from "./Settings/WristPlacementView";
