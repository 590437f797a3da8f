/*
 * Tests the two halves of analytics: the dispatcher with trackers that write down what they hear,
 * and the Google tracker against a local HTTP server. The second test makes sending fail twice,
 * first without a network and then with a server error, and checks that no event is lost.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { afterAll, expect, test, vi } from "vitest";
import { settings } from "#phone/settings";
import { nextTurn } from "../Basics/turns";
import { NativeFabricModule } from "../Native/NativeFabricModule";
import { newAnalyticsDispatcher } from "./AnalyticsDispatcher";
import { newGoogleAnalytics } from "./GoogleAnalytics";

const app = newTestApp({
  getPlatform: () => "ios",
  isAnalyticsAndCrashlyticsEnabled: async () => true,
});

test("trackers hear of nothing until the user is known to allow it; the crash reporter always does", async () => {
  const setCurrentScreen = vi.spyOn(NativeFabricModule, "setCurrentScreen");
  const heard: string[] = [];
  const tracker = (name: string) => ({
    trackScreenView: (screen: string) => heard.push(`${name} ${screen}`),
    trackEventDetails: (_: string, action: string) => heard.push(`${name} ${action}`),
  });
  const dispatcher = newAnalyticsDispatcher({ app });
  dispatcher.registerAnalytics(tracker("first"));
  dispatcher.registerAnalytics(tracker("second"));

  // The answer about permission comes in a later turn, so "Splash" and the event after it are
  // reported while the flag is still false.
  dispatcher.start();
  dispatcher.trackScreenView("Splash");
  dispatcher.trackEventDetails("Latest", "open", { label: "", value: 0 });
  // One turn is enough for the dispatcher to take in the answer, which is already resolved.
  await Promise.resolve();
  dispatcher.trackScreenView("Home");
  dispatcher.setAnalyticsEnabled(false);
  dispatcher.trackScreenView("Goals");

  expect(heard).toEqual(["first Home", "second Home"]);
  expect(setCurrentScreen.mock.calls.flat()).toEqual(["Splash", "Home", "Goals"]);
});

const bodies: string[] = [];
const server = createServer(async (request, response) => {
  bodies.push(Buffer.concat(await request.toArray()).toString());
  // The body is added before this line, so the first request gets 503, which is worth another try,
  // and later ones get 200.
  response.writeHead(bodies.length === 1 ? 503 : 200).end();
});

afterAll(() => server.close());

test("events go out together, and those that could not go follow with the next", async () => {
  await new Promise<void>((resolve) => server.listen(0, resolve));
  settings.analytics.address = `http://localhost:${(server.address() as AddressInfo).port}`;
  const tracker = newGoogleAnalytics({ app });
  // Going to the background makes the client send at once instead of after its ten seconds.
  const leaveApp = () => {
    phone.set({ appState: "background" });
    phone.set({ appState: "active" });
  };

  phone.set({ network: false });
  tracker.trackScreenView("Home");
  leaveApp();
  phone.set({ network: true });
  tracker.trackEventDetails("Latest", "open", { label: "card", value: 0 });
  // A client that is still sending ignores a new call, so the app is left again and again until
  // the server has had both requests.
  while (bodies.length < 2) {
    leaveApp();
    await nextTurn();
  }

  const [refused, taken] = bodies.map((body) => JSON.parse(body));
  // This includes the times, which are set when a hit is reported and not when it is sent.
  expect(taken).toEqual(refused);
  expect(taken).toMatchObject({
    property: settings.analytics.ios,
    events: [
      { type: "screen", name: "Home" },
      { type: "event", category: "Latest", action: "open", label: "card", value: 0 },
    ],
  });
});
