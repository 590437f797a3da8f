/*
 * Runs daemons on fake timers against a stubbed `fetch`, and checks the events, uploads and kept
 * facts that follow. Each test gives its daemon a name of its own, which begins its event names
 * and so keeps listeners apart. The `phone` is shared, so tests that change it set it back at
 * their end.
 */
import { DeviceEventEmitter } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { phone } from "../controls";
import { keptFacts } from "../keptFacts";
import { shownPins } from "./face";
import { newDaemonModule } from "./newDaemonModule";

beforeEach(() => void vi.useFakeTimers());

/**
 * A request without a body gets the service's addresses, and one with a body counts as an upload.
 * The returned array fills while the test runs, and a later call starts a new one.
 */
function answerUploads(answer: () => Promise<Response>) {
  const uploads: string[] = [];
  vi.stubGlobal("fetch", async (_: string, { body }: RequestInit) => {
    if (!body) return new Response('{"service:upload":"http://fitness/upload"}');
    uploads.push(String(body));
    return answer();
  });
  return uploads;
}

function startDaemon(name: string, loginId = "runner@example.com") {
  const daemon = newDaemonModule(name);
  daemon.startUserSession(loginId, "Bearer", "t", "", "", "", "http://fitness");
  return daemon;
}

test("an activity whose upload the app did not see the end of is handed over again, not recorded anew", async () => {
  const uploads = answerUploads(() => new Promise(() => {}));
  // The second daemon has the same name and login, as after a restart of the app. The first upload
  // never gets an answer, so the second must repeat its body exactly.
  for (let run = 0; run < 2; run++) {
    startDaemon("Daemon");
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(uploads).toHaveLength(2);
  expect(uploads[1]).toBe(uploads[0]);
});

test("on mobile data, watches set to Wi-Fi only wait until there is Wi-Fi or the setting goes", async () => {
  const uploads = answerUploads(async () => new Response());
  const synced = vi.fn();
  DeviceEventEmitter.addListener("ThriftyDeviceSyncEvent[W1]", ({ status }) => synced(status));
  phone.set({ mobileData: true });
  const daemon = startDaemon("Thrifty");
  // Ten seconds of fake time let a sync get as far as it can; only the last status counts.
  const becomes = async (status: string) => {
    await vi.advanceTimersByTimeAsync(10_000);
    expect(synced).toHaveBeenLastCalledWith(status);
  };
  await daemon.setWifiOnlyNetworkPreferencesEnabled(true);
  await becomes("waiting-for-wifi");
  expect(uploads).toHaveLength(0);
  await daemon.setWifiOnlyNetworkPreferencesEnabled(false);
  await becomes("sync-finished");
  expect(uploads).toHaveLength(1);

  await daemon.setWifiOnlyNetworkPreferencesEnabled(true);
  daemon.sync("W1");
  await becomes("waiting-for-wifi");
  // No call to the daemon follows: the phone's change alone must let the waiting sync go on.
  phone.set({ mobileData: false });
  await becomes("sync-finished");
});

test("watches without delays still wait for the network, and for whoever types their PIN", async () => {
  answerUploads(async () => {
    await new Promise((resolve) => setTimeout(resolve, 500));
    return new Response();
  });
  const handedOver = vi.fn();
  DeviceEventEmitter.addListener("HurriedActivitiesRefreshEvent", handedOver);
  const daemon = startDaemon("Hurried");
  daemon.setActionDelay(-1);
  // The addresses come at once and the upload takes 500 ms, so two seconds are enough when the
  // watch adds no delays.
  await vi.advanceTimersByTimeAsync(2_000);
  expect(handedOver).toHaveBeenCalledOnce();

  const paired = vi.fn();
  void daemon.connect("W2", vi.fn(), vi.fn());
  // Stands for the time that someone needs to type. The PIN is read only afterwards, so the watch
  // must still show it; pairing itself then gets 100 ms.
  await vi.advanceTimersByTimeAsync(5_000);
  void daemon.pair("W2", shownPins.get("W2") ?? "", paired, vi.fn());
  await vi.advanceTimersByTimeAsync(100);
  expect(paired).toHaveBeenCalledOnce();
});

test("a watch stays with its account when the mail address changes or the service is slow, and leaves the address's next owner alone", async () => {
  // The stub reads both variables at each request, so changing them changes what the service
  // answers next.
  let account = "first";
  let delay = 0;
  vi.stubGlobal("fetch", async (address: string) => {
    if (address === "http://fitness") return new Response('{"service:user_self":"http://fitness/self"}');
    await new Promise((resolve) => setTimeout(resolve, delay));
    return new Response(JSON.stringify({ opaque_id: account }));
  });
  const reported = vi.fn();
  DeviceEventEmitter.addListener("MovedDeviceInitialised", reported);
  // Signs in, waits, signs out and returns the ids of the watches reported meanwhile. No account
  // may be remembered after signing out.
  const devicesOf = async (email: string, id: string, time = 200) => {
    account = id;
    reported.mockClear();
    const daemon = startDaemon("Moved", email);
    await vi.advanceTimersByTimeAsync(time);
    daemon.clearCurrentSession();
    expect(keptFacts.read("Moved.accounts", null)).toEqual({});
    return reported.mock.calls.map(([{ deviceId }]) => deviceId);
  };
  expect(await devicesOf("runner@example.com", "first")).toEqual(["W1"]);
  expect(await devicesOf("moved@example.com", "first")).toEqual(["W1"]);
  // The address is the one from the first call, but the account behind it is new, so W1 must not
  // appear.
  expect(await devicesOf("runner@example.com", "second")).toEqual([]);
  delay = 6_000;
  // Leaves room for a first attempt of up to 6 s, the 10 s before a retry and its answer after 6
  // s: 22 s together.
  expect(await devicesOf("moved@example.com", "first", 25_000)).toEqual(["W1"]);
});

test.each([
  ["that was handed over is followed by one for", async () => new Response(), 1],
  ["that is left on a watch does not go to", () => Promise.reject(new Error("offline")), 0],
])("an activity %s the account that takes the watch over", async (_, answer, expected) => {
  answerUploads(answer);
  // The expected number makes the names `Taken1` and `Taken0`, so the two cases do not share a
  // daemon's name.
  const daemon = startDaemon(`Taken${expected}`);
  await vi.advanceTimersByTimeAsync(10_000);
  daemon.clearCurrentSession();

  // Counts afresh, so uploads for the first account are left out.
  const uploads = answerUploads(async () => new Response());
  const taken = vi.fn();
  daemon.startUserSession("new@example.com", "Bearer", "t", "", "", "", "http://fitness");
  void daemon.takeDeviceOwnership("W1", taken, vi.fn());
  await vi.advanceTimersByTimeAsync(10_000);
  expect(taken).toHaveBeenCalledOnce();
  expect(uploads).toHaveLength(expected);
});

test("without the permission to know where the phone is, a search hears nothing", async () => {
  const heard = vi.fn();
  DeviceEventEmitter.addListener("QuietDeviceDiscoveredEvent", heard);
  phone.set({ permissions: "denied" });
  void startDaemon("Quiet").discover("0");
  await vi.advanceTimersByTimeAsync(2_000);
  expect(heard).not.toHaveBeenCalled();
  // The search begun without permission is still running, and must hear watches without being
  // started again.
  phone.set({ permissions: "granted" });
  await vi.advanceTimersByTimeAsync(2_000);
  expect(heard).toHaveBeenCalled();
});
