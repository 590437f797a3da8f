import { DeviceEventEmitter } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { shownPins } from "./face";
import { newDaemonModule } from "./newDaemonModule";

beforeEach(() => void vi.useFakeTimers());

function answerUploads(answer: () => Promise<Response>) {
  const uploads: string[] = [];
  vi.stubGlobal("fetch", async (_: string, { body }: RequestInit) => {
    if (!body) return new Response('{"service:upload":"http://fitness/upload"}');
    uploads.push(String(body));
    return answer();
  });
  return uploads;
}

function startDaemon(name: string) {
  const daemon = newDaemonModule(name);
  daemon.startUserSession("runner@example.com", "Bearer", "t", "", "", "", "http://fitness");
  return daemon;
}

test("an activity whose upload the app did not see the end of is handed over again, not recorded anew", async () => {
  const uploads = answerUploads(() => new Promise(() => {}));
  for (let run = 0; run < 2; run++) {
    startDaemon("Daemon");
    await vi.advanceTimersByTimeAsync(10_000);
  }
  expect(uploads).toHaveLength(2);
  expect(uploads[1]).toBe(uploads[0]);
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
  await vi.advanceTimersByTimeAsync(2_000);
  expect(handedOver).toHaveBeenCalledOnce();

  const paired = vi.fn();
  void daemon.connect("W2", vi.fn(), vi.fn());
  await vi.advanceTimersByTimeAsync(5_000);
  void daemon.pair("W2", shownPins.get("W2") ?? "", paired, vi.fn());
  await vi.advanceTimersByTimeAsync(100);
  expect(paired).toHaveBeenCalledOnce();
});
