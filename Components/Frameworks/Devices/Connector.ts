/*
 * Runs discovery, pairing, settings changes and the user session for one device type against a
 * daemon, and publishes the results in a shared state object. Control begins in start(), which
 * readies the daemon and then follows the user record; a first login opens a session whose devices
 * join the paired ones. The public methods obtain the daemon and pass it callbacks, and those
 * callbacks write the state later. One countdown limits discovery and another limits pairing.
 * Several kinds of error are counted in PairingTrouble before they are published, which feeds the
 * flag for repeated problems.
 */
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { UserRecord } from "../User/UserRecord";
import {
  type ConnectorFailure,
  ConnectorFailures,
  type ConnectorState,
  type DiscoveredDevice,
} from "./ConnectorState";
import { ANSWER_TIME, Countdown } from "./Countdown";
import type { DaemonDeviceInfo, DaemonPairingError, DeviceSettingsPayload } from "./Daemon/Daemon";
import { type ConnectorParts, DaemonLink } from "./DaemonLink";
import { type DeviceRecord, isReachable } from "./DeviceRecord";
import { type ChangeableSetting, changedSettings } from "./DeviceSettings";
import { PairedDevices } from "./Paired/PairedDevices";
import { PairingTrouble } from "./Pairing/PairingTrouble";
import { OWNERSHIP_ERRORS, PAIRING_ERRORS } from "./Pairing/pairingErrors";

const SECOND = 1000;
const MINUTE = 60 * SECOND;
const DISCOVERY_TIME = 40 * SECOND;
const PIN_TIME = 40 * SECOND;
const FIRST_HEALTH_CHECK = 10 * MINUTE;
const HEALTH_CHECK_INTERVAL = 60 * MINUTE;

/**
 * Labels for analytics events. The Record type makes the compiler demand a label for each
 * changeable setting.
 */
const LABELS: Record<ChangeableSetting, string> = {
  heartRate: "HeartRate",
  phoneNotification: "PhoneNotification",
  glanceGesture: "GlanceGesture",
  wristPlacement: "WristPlacement",
};

/** The app's side of one device family: publishes its devices and asks the daemon for everything else. */
export class ConnectorImpl extends DaemonLink {
  private readonly devices = new PairedDevices(this.state, this.deviceType, this.tag);
  private readonly trouble = new PairingTrouble(this.getApp());
  private readonly discoveryTimer = new Countdown();
  /** Runs while pairing waits for the user's PIN or for the daemon. */
  private readonly pairingTimer = new Countdown();
  /**
   * The payload last sent to each device, by device id. changeSetting passes it to changedSettings
   * when the next change is made.
   */
  private readonly sentSettings = new Map<string, DeviceSettingsPayload>();
  /** Counts the pairings that the user has left, so that their late errors can be told apart. */
  private attempt = 0;

  override async start() {
    await this.restoreDaemon();
    this.trouble.restoreProblems(await readItem(this.getApp(), StoreManagerKeys.DevicePairingProblemsCount));
    await this.daemons.obtain();
    // Registered after the awaits above, so a failure in any of them rejects start() and leaves
    // neither this observer nor the health checks running.
    this.getApp()
      .getUserManager()
      .query()
      .observe({ changed: (record) => void this.followUser(record) });
    setTimeout(() => this.checkHealth(), FIRST_HEALTH_CHECK);
  }

  async discover() {
    if (this.state.getState().status === "discovering") return;
    // The status is set before the await below, so a second call made while the daemon is still
    // starting returns at the check above.
    this.state.setState({ discovered: [], error: null, status: "discovering" });
    this.limitDiscovery();
    const daemon = await this.daemons.obtain();
    daemon.discover(this.deviceType.id, (devices) => {
      // Each report restarts the 40 seconds: one that arrives at second 30 moves the end of
      // discovery from second 40 to second 70.
      this.limitDiscovery();
      const discovered = devices.map(({ id, name, pairingMechanism }) => ({
        id,
        name,
        type: this.deviceType,
        pairingMechanism,
      }));
      this.state.setState({ discovered, error: null, status: "discovering" });
    });
  }

  async stopDiscoveryAsync() {
    const daemon = await this.daemons.obtain();
    this.discoveryTimer.cancel();
    daemon.stopDiscover();
    this.state.setState({ error: null, status: "idle" });
  }

  async stopDiscoveryOnTimeout() {
    if (this.state.getState().discovered.length === 0) {
      this.trouble.addProblem();
      this.publishFailure(ConnectorFailures.noDevicesFound, 1);
    }
    await this.stopDiscoveryAsync();
  }

  async connect(deviceId: string) {
    // A device that is already paired needs no connection, so neither the state nor the timer is
    // touched.
    if (this.devices.find(deviceId)) return;
    this.state.setState({ error: null, status: "pairing" });
    this.limitPairing(deviceId, ANSWER_TIME);
    (await this.daemons.obtain()).connect(
      deviceId,
      (info) => this.addDevice(info.id, info),
      this.unlessGivenUp((error) => this.onConnectError(deviceId, error)),
    );
  }

  async disconnect(deviceId: string) {
    // Only an unfinished pairing can be left this way; a paired device keeps its link.
    if (this.devices.find(deviceId)) return;
    const daemon = await this.daemons.obtain();
    // Must precede the daemon call: an error that the disconnection itself provokes then belongs
    // to an attempt already left and is dropped.
    this.giveUpPairing();
    daemon.disconnect(deviceId);
    this.state.setState({ error: null, status: "idle" });
  }

  async pair(deviceId: string, pin: string | number) {
    this.state.setState({ error: null, status: "pairing" });
    this.limitPairing(deviceId, ANSWER_TIME);
    const daemon = await this.daemons.obtain();
    daemon.pair(
      deviceId,
      pin,
      (info) => {
        this.addDevice(info.id, info);
        daemon.fetchBatteryLevel(info.id);
        this.trouble.clearProblems();
      },
      this.unlessGivenUp((error) => this.onPairingError(deviceId, error)),
    );
  }

  async takeDeviceOwnership({ id }: DiscoveredDevice) {
    this.trackEvent("DeviceOwnership", "Enter", "TakeOwnership");
    this.limitPairing(id, ANSWER_TIME);
    (await this.daemons.obtain()).takeDeviceOwnership(
      id,
      (info) => this.addDevice(info.id, info),
      this.unlessGivenUp((error) => {
        this.pairingTimer.cancel();
        const failure = OWNERSHIP_ERRORS[error.errorType ?? ""]?.failure ?? null;
        this.publishFailure(failure, this.trouble.track(id, error));
      }),
    );
  }

  async cancelTakeDeviceOwnership({ id }: DiscoveredDevice) {
    this.trackEvent("DeviceOwnership", "Cancel", "TakeOwnership");
    (await this.daemons.obtain()).cancelTakeDeviceOwnership(id);
  }

  async unpair({ id }: DeviceRecord) {
    // The device is forgotten only when the daemon reports that it is done, so until then it stays
    // in the paired list.
    (await this.daemons.obtain()).unpair(id, () => this.devices.forget(id));
  }

  async sync(device: DeviceRecord) {
    // Does nothing for a device out of reach; the caller gets a fulfilled promise, not an error.
    if (isReachable(device)) (await this.daemons.obtain()).sync(device.id);
  }

  async syncSettings(device: DeviceRecord) {
    if (isReachable(device)) (await this.daemons.obtain()).syncSettings(device.id);
  }

  changeHeartRateDeviceSettings(device: DeviceRecord) {
    return this.changeSetting(device, "heartRate");
  }

  changePhoneNotifcationDeviceSettings(device: DeviceRecord) {
    return this.changeSetting(device, "phoneNotification");
  }

  changeGlanceGestureDeviceSettings(device: DeviceRecord) {
    return this.changeSetting(device, "glanceGesture");
  }

  changeWristPlacementDeviceSettings(device: DeviceRecord) {
    return this.changeSetting(device, "wristPlacement");
  }

  async updateFirmware(deviceId: string) {
    await (await this.daemons.obtain()).updateFirmware(deviceId);
  }

  private async followUser({ loginId, authToken }: UserRecord) {
    const daemon = await this.daemons.obtain();
    // Read after the await and replaced at once on the next line, so when several records arrive
    // during the wait, each is compared with the one handled just before it.
    const last = this.user;
    this.user = { loginId, authToken };
    // Changes to the record that leave the token and its type alone need no session call. Two
    // missing tokens also count as equal, so a record without a token does nothing when the last
    // one had none. Otherwise a lost token ends the session, a new token after a known login
    // refreshes it, and a first login opens one.
    if (authToken?.token === last.authToken?.token && authToken?.token_type === last.authToken?.token_type)
      return;
    if (!authToken) {
      daemon.clearCurrentSession();
      this.empty();
    } else if (last.loginId) daemon.updateCurrentSession(authToken.token_type, authToken.token);
    else if (loginId) {
      this.empty();
      const { userAgent, clientIdentifier, serverConfig, configURL } = this.getApp()
        .getWebConnector()
        .getWebConfig();
      daemon.startUserSession(
        loginId,
        authToken.token_type,
        authToken.token,
        userAgent,
        clientIdentifier,
        serverConfig.mode,
        configURL,
        (deviceId, info) => {
          // The session reports devices of other families too. One without a type id is accepted,
          // since the daemon may not know its family.
          if (!info.typeId || info.typeId === this.deviceType.id) this.addDevice(deviceId, info);
        },
      );
    }
  }

  private empty() {
    this.giveUpPairing();
    // The status has to be read before the reset below, which makes it idle and would leave the
    // daemon discovering.
    if (this.state.getState().status === "discovering") void this.stopDiscoveryAsync();
    this.state.setState({ discovered: [], paired: [], error: null, status: "idle" });
  }

  private async addDevice(id: string, info: DaemonDeviceInfo) {
    // Comes before the duplicate check, because a report about a device already held also ends the
    // wait for an answer.
    this.pairingTimer.cancel();
    if (this.devices.find(id)) return;
    // No await separates the check from this call, so a second report for the same id cannot slip
    // in between them.
    this.devices.put(id, info);
    this.devices.observe(id, await this.daemons.obtain());
  }

  private limitDiscovery() {
    this.discoveryTimer.start(DISCOVERY_TIME, () => this.stopDiscoveryOnTimeout());
  }

  private giveUpPairing() {
    this.attempt += 1;
    this.pairingTimer.cancel();
  }

  /** Ignores errors of a pairing that the user has left meanwhile. */
  private unlessGivenUp(onError: (error: DaemonPairingError) => void) {
    // Remembers the number at the time the callback is made. If pairing starts at attempt 0 and
    // the user leaves, the counter becomes 1, and an error arriving later compares 0 with 1 and is
    // ignored.
    const { attempt } = this;
    return (error: DaemonPairingError) => {
      if (attempt === this.attempt) onError(error);
    };
  }

  /**
   * Gives the daemon or the user a limited time. Since the countdown holds one timer, a later call
   * replaces the limit: after a PIN request, the 2 minutes for an answer give way to 40 seconds
   * for typing.
   */
  private limitPairing(deviceId: string, time: number) {
    this.pairingTimer.start(time, () => {
      this.trouble.track(deviceId, { errorType: "pairingTimeout" });
      const failure = ConnectorFailures.connectionTimeout;
      const error = { failure, subsequentErrorOccurrence: 1, pairingProblemsRepeated: false };
      this.state.setState({ error, status: "idle" });
    });
  }

  /**
   * A PIN request arrives as an error but is a normal step: it starts the 40 seconds for the PIN
   * instead of ending the wait. Of the other errors, only "disconnectOnPairing" counts as a
   * problem and has a failure of its own; the rest are published with a null failure.
   */
  private onConnectError(deviceId: string, { isPinRequired, errorType }: DaemonPairingError) {
    if (isPinRequired) {
      this.limitPairing(deviceId, PIN_TIME);
      return this.publishFailure(ConnectorFailures.pinRequired, 1);
    }
    this.pairingTimer.cancel();
    if (errorType !== "disconnectOnPairing") return this.publishFailure(null, 1);
    this.trouble.addProblem();
    this.publishFailure(ConnectorFailures.disconnectedOnPairing, 1);
  }

  private onPairingError(deviceId: string, error: DaemonPairingError) {
    const occurrence = this.trouble.track(deviceId, error);
    const meaning = PAIRING_ERRORS[error.errorType ?? ""];
    if (meaning?.isProblem) this.trouble.addProblem();
    // After a wrong PIN the user may try again, so the timer restarts; other errors end the wait.
    if (error.errorType === "pinIsInvalid") this.limitPairing(deviceId, PIN_TIME);
    else this.pairingTimer.cancel();
    // This error asks the user whether to take the device over, so the status stays "pairing"
    // until that is answered.
    const isQuestion = error.errorType === "deviceIsLinkedWithAnotherAccount";
    this.publishFailure(meaning?.failure ?? null, occurrence, isQuestion ? "pairing" : "idle");
  }

  private publishFailure(
    failure: ConnectorFailure | null,
    subsequentErrorOccurrence: number,
    status: ConnectorState["status"] = "idle",
  ) {
    // Read at the time of publishing, so callers must add a problem first if it is to count in
    // this flag.
    const pairingProblemsRepeated = this.trouble.isRepeated();
    this.state.setState({ error: { failure, subsequentErrorOccurrence, pairingProblemsRepeated }, status });
  }

  private async changeSetting(device: DeviceRecord, setting: ChangeableSetting) {
    this.trackEvent("DeviceSettings", "Change", LABELS[setting]);
    // The attempt has been tracked by now even if the device is out of reach; then nothing is sent
    // and the promise gives undefined.
    if (!isReachable(device)) return;
    const { id, settings } = device;
    const payload = changedSettings(settings, setting, this.sentSettings.get(id));
    // Stored before the await, so a second change made while the daemon is being obtained already
    // builds on this payload.
    this.sentSettings.set(id, payload);
    this.devices.update(id, (held) => ({ ...held, settings: { ...settings, [setting]: "in-progress" } }));
    return (await this.daemons.obtain()).setDeviceSettings(id, payload);
  }

  private trackEvent(category: string, action: string, label: string) {
    this.getApp().getAnalytics().trackEventDetails(category, action, { label, value: 0 });
  }

  private checkHealth() {
    // The next check is scheduled first, so an exception in this one does not end the series.
    // Checks fall about 10, 70 and 130 minutes after start.
    setTimeout(() => this.checkHealth(), HEALTH_CHECK_INTERVAL);
    this.devices.checkHealth();
  }
}

export type Connector = ConnectorImpl;

export const newConnector = (parts: ConnectorParts) => new ConnectorImpl(parts);
