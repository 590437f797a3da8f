/** Milliseconds or a text; absent, empty or 0 where there is none. */
export type DaemonTime = number | string | null;

/**
 * What a device is able to do. A device info carries these as a partial set, so readers must
 * expect missing keys as well as false ones.
 */
export type DeviceCapabilities = {
  settingsSync: boolean;
  phoneNotifications: boolean;
  heartRate: boolean;
  glanceGesture: boolean;
  wristPlacement: boolean;
  alwaysOnConnection: boolean;
};

export type DaemonDiscoveredDevice = { id: string; name: string; pairingMechanism: string };

/**
 * Describes one device, and is used both as the answer to pairing and as a later report. The
 * optional fields may be absent from either.
 */
export type DaemonDeviceInfo = {
  id: string;
  /** Empty when the daemon does not know the family. */
  typeId?: string;
  name: string;
  systemId: string;
  modelNumber: string;
  serialNumber: string;
  manufacturerName: string;
  hardwareRevision: string;
  softwareRevision: string;
  lastConnection?: DaemonTime;
  lastSync?: DaemonTime;
  capabilities?: Partial<DeviceCapabilities>;
};

/** `errorType` is "pinIsInvalid", "pairingTimeout" and the like; newer daemons may know more. */
export type DaemonPairingError = { isPinRequired?: boolean; errorType?: string };

/**
 * The progress field that is present tells what the report is about; a report on the connection
 * has a status and neither of them.
 */
export type DeviceStatusReport = { status: string; syncProgress?: number; ziduvEZEProgress?: number };
export type FirmwareUpdateReport = { status: string; updateProgress: number };

/**
 * A complete set, not a difference: a change to one setting still has to supply the values of all
 * the others.
 */
export type DeviceSettingsPayload = {
  heartRate: boolean;
  phoneNotification: boolean;
  glanceGesture: boolean;
  alwaysOnConnection: boolean;
  /** 1 left, 2 right. */
  wristPlacement: number;
};

type InfoCallback = (info: DaemonDeviceInfo) => void;
type ErrorCallback = (error: DaemonPairingError) => void;

/** The phone's own program that holds the link to the devices and syncs them with the web service. */
export interface Daemon {
  /**
   * DaemonSwitch awaits this before it hands the daemon out, so other code need not call it.
   */
  initialise(): Promise<void>;
  /** Fails with the code "deviceImportError" when the device cannot be taken over. */
  importDevice(migrationData: object): Promise<void>;
  /**
   * The callback may run many times until stopDiscover. The connector replaces its list with the
   * devices of each report rather than adding to it.
   */
  discover(typeId: string, onDevices: (devices: DaemonDiscoveredDevice[]) => void): void;
  stopDiscover(): void;
  /**
   * An error with isPinRequired set means that the device waits for pair() with a PIN, not that
   * connecting has failed.
   */
  connect(deviceId: string, onConnected: InfoCallback, onError: ErrorCallback): void;
  disconnect(deviceId: string): void;
  pair(deviceId: string, pin: string | number, onPaired: InfoCallback, onError: ErrorCallback): void;
  unpair(deviceId: string, onDone: () => void): void;
  /**
   * The mock daemon calls neither callback; its answer arrives through onDeviceInitialised of
   * startUserSession.
   */
  takeDeviceOwnership(deviceId: string, onDone: InfoCallback, onError: ErrorCallback): void;
  cancelTakeDeviceOwnership(deviceId: string): void;
  /**
   * Opens the session for a login. The callback is not a single answer: it runs for each device
   * that the daemon reports as initialised, also later on.
   */
  startUserSession(
    loginId: string,
    tokenType: string,
    token: string,
    userAgent: string,
    clientIdentifier: string,
    serverMode: string,
    configURL: string,
    onDeviceInitialised: (deviceId: string, info: DaemonDeviceInfo) => void,
  ): void;
  /**
   * Replaces the token of the running session; the connector keeps its paired devices when it
   * calls this.
   */
  updateCurrentSession(tokenType: string, token: string): void;
  clearCurrentSession(): void;
  sync(deviceId: string): void;
  syncSettings(deviceId: string): void;
  /**
   * Besides the promise, outcomes are reported through onSettings and onSettingsFailed of
   * observeDevice.
   */
  setDeviceSettings(deviceId: string, settings: DeviceSettingsPayload): Promise<unknown>;
  fetchBatteryLevel(deviceId: string): void;
  updateFirmware(deviceId: string): Promise<unknown>;
  openBluetoothSettings(): void;
  openLocationSettings(): Promise<boolean>;
  shouldEnableLocationServices(): Promise<boolean>;
  isAndroidNotificationSettingOn(): Promise<boolean>;
  saveAndroidNotificationSetting(on: boolean): void;
  setWifiOnlyNetworkPreferencesEnabled(on: boolean): Promise<void>;
  isWifiOnlyNetworkPreferencesEnabled(): Promise<boolean>;
  setGolfWatchesConnectionEnabled(on: boolean): void;
  initiateKillSwitch(): void;
  observeKillSwitch(onNotice: (name: string, required: string) => void): void;
  observeConnectivity(onChange: (isAvailable: boolean) => void): void;
  observeLocation(onChange: (isAvailable: boolean) => void): void;
  observeActivitiesRefresh(onRefresh: () => void): void;
  /**
   * Returns no handle for removing the listeners, so a repeated call would add a second set. The
   * connector calls it only when it adds a device that it does not hold yet.
   */
  observeDevice(
    deviceId: string,
    onStatus: (deviceId: string, report: DeviceStatusReport) => void,
    onInfo: (deviceId: string, info: DaemonDeviceInfo) => void,
    onBattery: (deviceId: string, level: number) => void,
    onFirmwareOffer: (deviceId: string, version: string, isOverTheAir: boolean) => void,
    onFirmwareUpdate: (deviceId: string, report: FirmwareUpdateReport) => void,
    onSettings: (deviceId: string, settings: DeviceSettingsPayload) => void,
    onSettingsFailed: (deviceId: string) => void,
  ): void;
}
