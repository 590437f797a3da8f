/*
 * Turns a native module, which reports through events, into a Daemon that takes callbacks.
 * Operations with the same shape on both sides are passed through, while discovery, the session
 * and the observers are wrapped. Each wrapper subscribes to an event whose name usually starts
 * with the prefix, and unpacks its payload into callback arguments. Only the discovery
 * subscription is kept, so that it can be removed.
 */
import { onNativeEvent } from "@framework/Native/nativeEvents";
import type { EmitterSubscription } from "react-native";
import type { Daemon, DaemonDeviceInfo, DaemonDiscoveredDevice, DeviceSettingsPayload } from "./Daemon";

/**
 * Matches every method name that starts with "observe", so a new observer in Daemon is left out of
 * the native type without a change here.
 */
type Observation = `observe${string}`;

/** The native module has the same operations; what it reports later comes as events. */
export type NativeDaemon = Omit<Daemon, Observation | "discover" | "stopDiscover" | "startUserSession"> & {
  discover(typeId: string): void;
  stopDiscovery(): void;
  startUserSession(...session: string[]): void;
};

type SyncEvent = { status: string; syncProgress: number };
type OfferEvent = { updateVersion: string; otaUpdateSupported: boolean };
type InitialisedEvent = { deviceId: string; deviceInfo: DaemonDeviceInfo };

/** Events are named after `prefix`. */
export function newNativeDaemon(native: NativeDaemon, prefix: string): Daemon {
  let discovery: EmitterSubscription | undefined;

  // The native functions are spread first, so the wrappers below override those with the same
  // name, such as discover.
  return {
    ...native,

    discover(typeId, onDevices) {
      native.discover(typeId);
      // Drops the listener of an earlier discovery, so that a repeated call does not deliver each
      // report twice.
      discovery?.remove();
      discovery = onNativeEvent<{ devices: DaemonDiscoveredDevice[] }>(
        `${prefix}DeviceDiscoveredEvent`,
        ({ devices }) => onDevices(devices),
      );
    },
    stopDiscover() {
      native.stopDiscovery();
      discovery?.remove();
      discovery = undefined;
    },

    startUserSession(login, tokenType, token, userAgent, client, serverMode, configURL, onDeviceInitialised) {
      native.startUserSession(login, tokenType, token, userAgent, client, serverMode, configURL);
      onNativeEvent<InitialisedEvent>(`${prefix}DeviceInitialised`, ({ deviceId, deviceInfo }) =>
        onDeviceInitialised(deviceId, deviceInfo),
      );
    },

    observeKillSwitch(onNotice) {
      onNativeEvent<{ name: string; required: string }>(`${prefix}KillSwitchEvent`, ({ name, required }) =>
        onNotice(name, required),
      );
    },
    /** The link is the phone's, so there is one event for both daemons. */
    observeConnectivity(onChange) {
      onNativeEvent<{ connectionAvailable: boolean }>(
        "KinetraDaemonConnectionAvailableChanged",
        ({ connectionAvailable }) => onChange(connectionAvailable),
      );
    },
    observeLocation(onChange) {
      // The field may be absent from the event; Boolean turns that into false.
      onNativeEvent<{ locationAvailable?: boolean }>(
        `${prefix}LocationEnabledServicesEvent`,
        ({ locationAvailable }) => onChange(Boolean(locationAvailable)),
      );
    },
    observeActivitiesRefresh(onRefresh) {
      onNativeEvent(`${prefix}ActivitiesRefreshEvent`, () => onRefresh());
    },

    observeDevice(id, onStatus, onInfo, onBattery, onFirmwareOffer, onFirmwareUpdate, onSettings, onFailed) {
      // Puts the device id into the event name, so listeners hear of their own device only. With
      // prefix "MockDaemon", kind "Sync" and id "a1" the name is "MockDaemonDeviceSyncEvent[a1]".
      const on = <Event>(kind: string, listener: (event: Event) => void) =>
        onNativeEvent<Event>(`${prefix}Device${kind}Event[${id}]`, listener);

      on<SyncEvent>("Connection", ({ status }) => onStatus(id, { status }));
      on<SyncEvent>("Sync", ({ status, syncProgress }) => onStatus(id, { status, syncProgress }));
      // This event carries its progress as syncProgress too; it is renamed here so that onStatus
      // can tell it from an ordinary sync.
      on<SyncEvent>("ZiduvEZE", ({ status, syncProgress }) =>
        onStatus(id, { status, ziduvEZEProgress: syncProgress }),
      );
      on<InitialisedEvent>("Info", ({ deviceInfo }) => onInfo(id, deviceInfo));
      on<{ batteryLevel: number }>("BatteryLevel", ({ batteryLevel }) => onBattery(id, batteryLevel));
      on<OfferEvent>("FirmwareUpdateAvailable", ({ updateVersion, otaUpdateSupported }) =>
        onFirmwareOffer(id, updateVersion, otaUpdateSupported),
      );
      on<{ status: string; updateProgress: number }>("FirmwareUpdate", ({ status, updateProgress }) =>
        onFirmwareUpdate(id, { status, updateProgress }),
      );
      on<DeviceSettingsPayload>("Settings", (settings) => onSettings(id, settings));
      on("SettingsFailed", () => onFailed(id));
    },
  };
}
