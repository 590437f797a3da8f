import { NativeApp } from "@framework/Native/NativeApp";
import { NativeModules } from "react-native";
import type { Daemon } from "./Daemon";
import { type NativeDaemon, newNativeDaemon } from "./newNativeDaemon";

type NativeMockDaemon = NativeDaemon & {
  setActionDelay(delay: number): void;
  takeDeviceOwnership(deviceId: string): void;
};

const native: NativeMockDaemon = NativeModules.KinetraMockDaemon;

/** The daemon with simulated devices. It leaves the phone's own settings alone. */
export const MockDaemon: Daemon = {
  ...newNativeDaemon(native, "MockDaemon"),

  async initialise() {
    if (NativeApp.USE_TEST_IDS) native.setActionDelay(-1);
  },
  async importDevice() {},
  disconnect() {},
  /** The answer comes as a report that the device is initialised. */
  takeDeviceOwnership: (deviceId) => native.takeDeviceOwnership(deviceId),
  cancelTakeDeviceOwnership() {},
  openLocationSettings: async () => true,
  shouldEnableLocationServices: async () => false,
  isAndroidNotificationSettingOn: async () => true,
  saveAndroidNotificationSetting() {},
};
