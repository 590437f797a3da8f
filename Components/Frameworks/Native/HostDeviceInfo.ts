/*
 * Wraps the native constants about Google Play in functions, which read them at each call, and
 * passes on the check of its services.
 */
import { NativeModules } from "react-native";

type NativeHostDeviceInfo = {
  PLAY_SERVICES_AVAILABLE: boolean;
  PLAY_STORE_INSTALLED: boolean;
  checkGooglePlayServices(): void;
};

const native: NativeHostDeviceInfo = NativeModules.HostDeviceInfo;

export const HostDeviceInfo = {
  isGooglePlayServicesAvailable: () => native.PLAY_SERVICES_AVAILABLE,
  isGooglePlayStoreInstalled: () => native.PLAY_STORE_INSTALLED,
  checkGooglePlayServices: () => native.checkGooglePlayServices(),
};
