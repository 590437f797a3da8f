/*
 * Builds a set of connected parts in which device features can run without real hardware: a
 * simulated phone and connector, an app of stubbed getters, three family features and a resolver.
 * App, features and resolver refer to one another, so the getters look up what is declared further
 * down only when they are called. A test drives the returned parts and then reads back the mocks
 * and the recorded events.
 */
import { type DeviceType, TARVIK_DEVICE_TYPE } from "@framework";
import { newTestPhone } from "@framework/Devices/newTestPhone";
import { newTestApp } from "@tests/newTestApp";
import { newKinetraResolver } from "@ui/KinetraResolver";
import { vi } from "vitest";
import { newMeriloFeature } from "../Merilo/MeriloFeature";
import { newFairloFeature, newTarvikFeature } from "../Tarvik/TarvikFeature";

/** For tests: an app with all device families, and simulated watches within reach. */
export async function newTestDevices(deviceType: DeviceType = TARVIK_DEVICE_TYPE) {
  const world = await newTestPhone();
  const { connector } = await world.addConnector(deviceType);
  const events: string[] = [];
  const permissions = {
    checkLocationServicePermission: vi.fn(async () => true),
    requestLocationServicePermission: vi.fn(async () => true),
    checkAndRequestWriteExternalStoragePermission: vi.fn(async () => true),
    checkPhoneNotificationPermission: vi.fn(async () => true),
    requestPhoneNotificationPermission: vi.fn(async () => true),
    checkContactsPermission: vi.fn(async () => true),
    requestContactsPermission: vi.fn(async () => true),
  };
  // The app hands out this same object, so a test can change it in place: manufacturer "HTC" with
  // model "HTC 10" makes isPhoneSupported return false.
  const deviceInfo = {
    manufacturer: "Generic",
    brand: "Generic",
    model: "Phone",
    systemName: "Android",
    systemVersion: "13",
    isTablet: false,
  };
  const ui = {
    getResolver: () => resolver,
    startScreen: vi.fn(),
    exitScreen: vi.fn(),
    exitScreenOf: vi.fn(),
    pushBookmark: vi.fn(),
    popToBookmark: vi.fn(),
    showActionOverlay: vi.fn(),
  };
  const app = newTestApp({
    getAppInfo: () => ({ appName: "Kinetra", deviceInfo }),
    getStoreManager: () => world.store,
    getConnectors: () => [connector],
    // A type other than the requested one gets undefined, as if there were no connector for it.
    getConnectorForType: ({ id }) => (id === deviceType.id ? connector : undefined),
    getConnectorSupportedTypes: () => [deviceType],
    // The features constant is not yet initialised while newTestApp runs, so calling this getter
    // from there would throw a ReferenceError.
    getFeatures: () => features,
    getDeviceFeatureByTypeDescription: (deviceTypeDescription: string) =>
      features.find((feature) => feature.match({ deviceTypeDescription })),
    getFeedbackManager: () => ({ clearFailureCount() {} }),
    getUi: () => ui,
    // Keeps just the action: an event with "Feedback" and "Enter" is recorded as "Enter".
    getAnalytics: () => ({ trackEventDetails: (_: string, action: string) => events.push(action) }),
    getPermissionManager: () => permissions,
  });
  const features = [newTarvikFeature({ app }), newMeriloFeature({ app }), newFairloFeature({ app })];
  const resolver = newKinetraResolver({ app });
  return { ...world, app, ui, resolver, connector, events, permissions, deviceInfo };
}
