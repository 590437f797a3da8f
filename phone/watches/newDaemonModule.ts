/*
 * Builds one daemon from a shared context and its connections, discovery and pairing, and returns
 * the object through which the app calls them. Much of what happens goes back as events told
 * through the context. `startUserSession` sets the session and a short timer, after which the
 * user's watches are reported and their connections followed; `clearCurrentSession` stops this.
 * Work that waits keeps the session object it began with, and gives up if `context.session` has
 * become another one.
 */
import { phone } from "../controls";
import { keptFacts } from "../keptFacts";
import { splashScreen } from "../screen/splash";
import { Connections } from "./connection/Connections";
import type { Session } from "./connection/webService";
import { DaemonContext, wait } from "./DaemonContext";
import { Discovery } from "./Discovery";
import { importWatch } from "./importWatch";
import { Pairing } from "./Pairing";
import { openPhoneSetting } from "./phoneSettings";
import { type DeviceSettings, deviceInfoOf } from "./WatchRecord";

/** Gives all parts of the app time to subscribe to reports. In milliseconds. */
const SETTLING_TIME = 10;

/** A native module that manages the watches. The names of its events begin with its own name. */
export function newDaemonModule(name: string) {
  const context = new DaemonContext(name);
  const connections = new Connections(context);
  const discovery = new Discovery(context);
  const pairing = new Pairing(context, connections);
  let hasNoticesWanted = false;
  // Holds either the wait before reporting or the later wait before following connections, so
  // clearing it stops whichever is pending.
  let settling: ReturnType<typeof setTimeout> | undefined;

  const tellConnectivity = () =>
    context.tell("ConnectionAvailableChanged", { connectionAvailable: phone.state.bluetooth });
  const tellLocation = () =>
    context.tell("LocationEnabledServicesEvent", { locationAvailable: phone.state.locationServices });
  // Needs both the app's request and an upgrade, in either order: an upgrade set before
  // `initiateKillSwitch` is told when that is called.
  const tellNotice = () => {
    if (hasNoticesWanted && phone.state.upgrade) context.tell("KillSwitchEvent", phone.state.upgrade);
  };

  phone.on("bluetooth", tellConnectivity);
  phone.on("locationServices", tellLocation);
  phone.on("upgrade", tellNotice);

  async function reportWatches() {
    const { session } = context;
    if (!context.knowsUser()) await context.recogniseUser();
    // `startUserSession` makes a new object each time, so even a repeated login ends this older
    // run, and the newer call's timer reports instead.
    if (!session || session !== context.session) return;
    // The watches known so far are reported without waiting for this.
    if (!context.knowsUser()) void reportWhenKnown(session);
    for (const watch of context.ownWatches())
      context.tell("DeviceInitialised", { deviceId: watch.id, deviceInfo: deviceInfoOf(watch) });
    await splashScreen.gone(); // a real daemon is a program of its own, and would not delay the opening app
    if (session === context.session) settling = setTimeout(() => connections.follow(), SETTLING_TIME);
  }

  /** Until the service tells who the user is, watches may be missing. */
  async function reportWhenKnown(session: Session) {
    // Waits 10 s before the first retry, then 20 s, then 40 s, without an upper limit; the time
    // that the attempts take comes on top.
    for (let time = 10_000; !context.knowsUser(); time *= 2) {
      await wait(time);
      if (session !== context.session) return;
      await context.recogniseUser(time);
    }
    // Runs the whole report again, so watches that were already told are told a second time.
    if (session === context.session) await reportWatches();
  }

  function connectionTo(id: string) {
    const connection = connections.get(id);
    if (!connection) throw new Error(`${id} is not connected.`);
    return connection;
  }

  return {
    async initialise() {
      tellConnectivity();
      tellLocation();
    },
    setActionDelay(delay: number) {
      context.actionDelay = delay;
    },
    importDevice: async (data: object) => importWatch(context, data),

    discover: (typeId: string) => discovery.start(typeId),
    stopDiscovery: () => discovery.stop(),
    connect: pairing.connect.bind(pairing),
    disconnect: () => pairing.stop(),
    pair: pairing.pair.bind(pairing),
    takeDeviceOwnership: pairing.takeOwnership.bind(pairing),
    cancelTakeDeviceOwnership: () => pairing.stop(),
    // The record stays and only loses its owner. This is saved before `onDone`, which is also
    // called for an unknown id.
    async unpair(id: string, onDone: () => void) {
      context.tellOf(id, "Connection", { status: "disconnecting" });
      await context.pause(600);
      connections.end(id);
      const watch = context.find(id);
      if (watch) watch.owner = null;
      context.save();
      onDone();
    },

    /** Each of the app's connectors calls this. The watches are reported after the last call. */
    startUserSession(
      loginId: string,
      tokenType: string,
      token: string,
      userAgent: string,
      _clientIdentifier: string,
      _serverMode: string,
      configURL: string,
    ) {
      // The same login keeps its connections, since several connectors call this in a row.
      if (context.session?.loginId !== loginId) connections.endAll();
      context.session = { loginId, authorization: `${tokenType} ${token}`, userAgent, configURL };
      // Three calls within 10 ms give one report, 10 ms after the third.
      clearTimeout(settling);
      settling = setTimeout(() => void reportWatches(), SETTLING_TIME);
    },
    updateCurrentSession(tokenType: string, token: string) {
      // Changed in place, because a new object would look like another session to the reports that
      // are waiting.
      if (context.session) context.session.authorization = `${tokenType} ${token}`;
    },
    clearCurrentSession() {
      clearTimeout(settling);
      context.forgetUser();
      connections.endAll();
      pairing.stop();
    },

    sync: (id: string) => void connections.get(id)?.sync(),
    syncSettings: (id: string) => void connections.get(id)?.syncSettings(),
    async setDeviceSettings(id: string, settings: DeviceSettings) {
      // An unconnected watch makes the returned promise reject. The change is not awaited, so true
      // only means that it was started.
      void connectionTo(id).changeSettings(settings);
      return true;
    },
    fetchBatteryLevel: (id: string) => connections.get(id)?.tellBattery(),
    async updateFirmware(id: string) {
      const watch = context.find(id);
      if (watch) void connections.updateFirmware(watch);
    },

    openBluetoothSettings: () => openPhoneSetting("bluetooth"),
    async openLocationSettings() {
      openPhoneSetting("locationServices");
      return true;
    },
    shouldEnableLocationServices: async () =>
      phone.state.platform === "android" && !phone.state.locationServices,
    isAndroidNotificationSettingOn: async () => keptFacts.read(`${name}.notifications`, true),
    saveAndroidNotificationSetting: (on: boolean) => keptFacts.write(`${name}.notifications`, on),
    isWifiOnlyNetworkPreferencesEnabled: async () => context.isWifiOnly,
    async setWifiOnlyNetworkPreferencesEnabled(on: boolean) {
      context.isWifiOnly = on;
      keptFacts.write(`${name}.wifiOnly`, on);
      // Without mobile data the setting holds nothing back, so there is nothing to catch up on.
      if (!on && phone.state.mobileData) connections.syncAll();
    },
    setGolfWatchesConnectionEnabled(on: boolean) {
      context.areGolfWatchesEnabled = on;
      connections.follow();
    },
    initiateKillSwitch() {
      hasNoticesWanted = true;
      tellNotice();
    },
  };
}
