/*
 * Checks which answer MapUtility gives for a phone's platform, permission and position. One
 * utility serves all the tests; its fake app reads the variables below at each call, so a test
 * changes the situation by assigning them.
 */
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { beforeEach, expect, test, vi } from "vitest";
import type { Platform } from "../Application/AppImpl";
import type { ActionOverlayProps } from "../Application/UserInterface";
import type { LocationAuthorization } from "../Native/SocialShareModule";

const BOX = { north_east: { lat: 40, lng: 117 }, south_west: { lat: 39, lng: 116 } };
const VECTOR = { degreesEast: 0.006, degreesNorth: 0.001 };
const BEIJING = { latitude: 39.9, longitude: 116.4, accuracy: 10 };
const AMSTERDAM = { latitude: 52.4, longitude: 4.9, accuracy: 10 };

/**
 * Not emptied between tests. The last test can expect exactly one alert because the earlier ones
 * never use the "Undetermined" status.
 */
const alerts: ActionOverlayProps[] = [];
const translate = vi.fn(async (): Promise<typeof VECTOR | undefined> => VECTOR);
let platform: Platform = "ios";
let authorization: LocationAuthorization = "Available";

const utility = newTestApp({
  getPlatform: () => platform,
  getUi: () => ({ showActionOverlay: (props: ActionOverlayProps) => void alerts.push(props) }),
  getPermissionManager: () => ({ checkCoreLocationPermission: async () => authorization }),
  getWebConnector: () => ({ getAutoNaviTransformVectorAsync: translate }),
}).getMapUtility();
/**
 * Both callbacks write to this one list: a boolean means a map without a shift, an object means a
 * vector.
 */
const answers: unknown[] = [];
const ask = () =>
  utility.calculateTransformVector(
    BOX,
    (isAvailable) => answers.push(isAvailable),
    (vector) => answers.push(vector),
  );

beforeEach(() => {
  answers.length = 0;
  translate.mockClear();
  phone.set({ platform: "ios", permissions: "granted" });
});

test.each<[string, typeof BEIJING | null, LocationAuthorization, unknown]>([
  ["in China", BEIJING, "Available", VECTOR],
  ["outside China", AMSTERDAM, "Available", true],
  ["nowhere", null, "Available", false],
  ["not allowed to tell", BEIJING, "Unavailable", false],
])("a phone that is %s gets its map", async (_, position, status, answer) => {
  authorization = status;
  phone.set({ position });
  ask();
  await vi.waitFor(() => expect(answers).toEqual([answer]));
  // The web service is needed for a shifted map alone; the other answers must come without a call
  // to it.
  expect(translate).toHaveBeenCalledTimes(answer === VECTOR ? 1 : 0);
});

test("Android asks for the centre of the route at once", async () => {
  platform = "android";
  // Without a position an iOS phone would answer false, so a vector proves that Android skips the
  // lookup.
  phone.set({ position: null });
  ask();
  // Can be restored at once, because the platform is read synchronously inside ask().
  platform = "ios";
  await vi.waitFor(() => expect(answers).toEqual([VECTOR]));
  // The centre of BOX: (40 + 39) / 2 = 39.5 and (117 + 116) / 2 = 116.5.
  expect(translate).toHaveBeenCalledWith({ latitude: 39.5, longitude: 116.5 });
});

test("maps that wait for the user's answer share one alert", async () => {
  authorization = "Undetermined";
  phone.set({ position: BEIJING });
  ask();
  ask();
  await vi.waitFor(() => expect(alerts).toHaveLength(1));
  // Both requests stay unanswered until the button is pressed, and then each gets its own vector.
  expect(answers).toEqual([]);
  alerts[0].onPrimaryButtonPressed?.();
  await vi.waitFor(() => expect(answers).toEqual([VECTOR, VECTOR]));
});
