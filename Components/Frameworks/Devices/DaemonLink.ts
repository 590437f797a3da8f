/*
 * Holds the observable state of one device connector and hands phone-wide requests to the daemon
 * in use, real or mock. Such a request first awaits `daemons.obtain()` and then calls the daemon
 * it gets. Reports flow the other way: `observe` subscribes to a daemon that has become ready and
 * writes what it says into the state that `query` exposes. The choice of daemon is kept in the
 * `DaemonSwitch`, in the store and as `mockDaemonActive`, and `switchMockDaemon` moves all three.
 * `restoreDaemon` brings a stored choice back and is left for subclasses to call.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { Log } from "../Native/Log";
import { dayjs } from "../Periods/dayjs";
import { newQueryable, type Queryable } from "../Queries/Queryable";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import type { UserRecord } from "../User/UserRecord";
import type { ConnectorState } from "./ConnectorState";
import type { Daemon } from "./Daemon/Daemon";
import { DaemonSwitch } from "./Daemon/DaemonSwitch";
import type { DeviceType } from "./DeviceType";

export type ConnectorParts = ComponentParts & {
  deviceType: DeviceType;
  daemon: Daemon;
  mockDaemon: Daemon;
  mockActiveDefault: boolean;
};

/** What a connector does for the phone as a whole: which daemon it uses, and the settings that the daemon keeps. */
export class DaemonLink extends BaseComponent {
  protected readonly deviceType: DeviceType;
  protected readonly tag: string;
  protected readonly state: Queryable<ConnectorState>;
  protected readonly daemons: DaemonSwitch;
  /** The last record that the daemon was told about. */
  protected user: Pick<UserRecord, "loginId" | "authToken"> = { loginId: null, authToken: null };

  constructor({ deviceType, daemon, mockDaemon, mockActiveDefault, ...component }: ConnectorParts) {
    super(component);
    // Checked at run time, before `deviceType.description` is read below. `mockActiveDefault` is
    // left out of the check because false is a valid value for it.
    for (const [name, given] of Object.entries({ mockDaemon, daemon, deviceType }))
      if (!given) throw new Error(`ConnectorImpl(): ${name} parameter is required`);
    this.deviceType = deviceType;
    this.tag = `ConnectorImpl[${deviceType.description}]`;
    this.state = newQueryable<ConnectorState>(
      {
        discovered: [],
        paired: [],
        error: null,
        status: "idle",
        mockDaemonActive: mockActiveDefault,
        connectionAvailable: true,
        locationAvailable: true,
        lastRefreshReady: null,
      },
      this.tag,
    );
    this.daemons = new DaemonSwitch({
      daemon,
      mockDaemon,
      useMock: mockActiveDefault,
      // `observe` registers callbacks that write to `this.state`, so the state has to be created
      // before a daemon can become ready.
      onReady: (ready) => this.observe(ready),
    });
  }

  query() {
    return this.state.query();
  }

  getPairedDevices() {
    return this.state.getState().paired;
  }

  supportedType() {
    return this.deviceType;
  }

  isMockActive() {
    return this.state.getState().mockDaemonActive;
  }

  /** The next sign-in starts its session on the chosen daemon. */
  async switchMockDaemon(useMock: boolean) {
    // The check stands before any change, so a refused call leaves the switch, the store and the
    // state as they were.
    if (this.user.loginId)
      throw new Error(`${this.tag} - switchMockDaemon(): cannot switch daemon when not logged out`);
    this.daemons.select(useMock);
    await this.getApp().getStoreManager().setItem(this.switchKey(), useMock);
    this.publishDaemon(useMock);
  }

  async initiateKillSwitch() {
    const daemon = await this.daemons.obtain();
    // The callback is registered before the kill switch is initiated, so that an answer which
    // comes at once is not missed.
    daemon.observeKillSwitch((name, required) => {
      if (Log.D) Log.d(this.tag, `observeKillSwitch() callback - name: ${name}, required: ${required}`);
      this.getApp().getKillSwitchManager().upgradeEventReceived(name, required);
    });
    daemon.initiateKillSwitch();
  }

  async importDevice(migrationData: object) {
    return (await this.daemons.obtain()).importDevice(migrationData);
  }

  async openBluetoothSettings() {
    (await this.daemons.obtain()).openBluetoothSettings();
  }

  async shouldEnableLocationServices() {
    return (await this.daemons.obtain()).shouldEnableLocationServices();
  }

  async openLocationSettings() {
    return (await this.daemons.obtain()).openLocationSettings();
  }

  resetLocationAvailable() {
    // Set without asking the daemon. The next report through `observeLocation` overwrites it.
    this.state.setState({ locationAvailable: true });
  }

  async isAndroidNotificationSettingOn() {
    return (await this.daemons.obtain()).isAndroidNotificationSettingOn();
  }

  async saveAndroidNotificationSetting(on: boolean) {
    (await this.daemons.obtain()).saveAndroidNotificationSetting(on);
  }

  async isWifiOnlyNetworkPreferencesEnabled() {
    return (await this.daemons.obtain()).isWifiOnlyNetworkPreferencesEnabled();
  }

  async setWifiOnlyNetworkPreferencesEnabled(on: boolean) {
    // The inner await gets the daemon and the outer one waits for its answer, so a rejected change
    // reaches the caller.
    await (await this.daemons.obtain()).setWifiOnlyNetworkPreferencesEnabled(on);
  }

  async setGolfWatchesConnectionEnabled(on: boolean) {
    (await this.daemons.obtain()).setGolfWatchesConnectionEnabled(on);
  }

  protected async restoreDaemon() {
    const stored = await readItem(this.getApp(), this.switchKey());
    // Only a real boolean counts as a stored choice: a stored false wins over a default of true,
    // while a missing item falls back to the value already in the state.
    const useMock = typeof stored === "boolean" ? stored : this.isMockActive();
    this.daemons.select(useMock);
    this.publishDaemon(useMock);
  }

  private switchKey() {
    // Writing and reading both build the key here, from the component's identifier, so they meet
    // at the same item.
    return StoreManagerKeys.connectorMockDaemonActive(this.getIdentifier());
  }

  private publishDaemon(useMock: boolean) {
    if (Log.D) Log.d(this.tag, `Using Mock Daemon: ${useMock}`);
    // An error from before the change of daemon is dropped too. The `paired` and `discovered`
    // lists stay as they are.
    this.state.setState({ error: null, mockDaemonActive: useMock });
  }

  private observe(daemon: Daemon) {
    // Each callback writes its own field, so the order in which reports arrive does not matter.
    // `lastRefreshReady` takes the phone's time on arrival, not a time sent by the daemon.
    daemon.observeConnectivity((connectionAvailable) => this.state.setState({ connectionAvailable }));
    daemon.observeLocation((locationAvailable) => this.state.setState({ locationAvailable }));
    daemon.observeActivitiesRefresh(() => this.state.setState({ lastRefreshReady: dayjs() }));
  }
}
