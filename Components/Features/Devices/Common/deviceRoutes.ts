/*
 * Declares the device screens and ties each route to its presenter and view. The screens' code is
 * imported only when a route asks for it, so the table itself can be loaded early at little cost.
 */
import type { DeviceRecord, DeviceType } from "@framework";
import { type RouteTable, screen } from "@ui/Navigation/RouteEntry";

/**
 * Adds the parameters of these routes to the shared interface, which lets the compiler check them
 * by route name.
 */
declare module "@ui/Navigation/Screens" {
  interface Screens {
    DevicePairContainerView: {
      /**
       * The pairing screen reports its outcome through these two callbacks.
       */
      addDeviceCallback: { success(device: DeviceRecord): void; cancelled(): void };
    };
    DeviceHintsView: { deviceType: DeviceType; tipsType: string; device: DeviceRecord };
    WristPlacementView: { device: DeviceRecord; onValueChanged(text: string): void };
  }
}

/**
 * Modules are cached after the first import, so asking for a presenter and then its view loads the
 * code once.
 */
const screens = () => import("./DeviceScreensIndex");

export const deviceRoutes = {
  DeviceSettingsView: screen({
    presenter: async () => (await screens()).DeviceSettingsPresenter,
    view: async () => (await screens()).DeviceSettingsView,
    analyticsId: "DeviceSettings",
  }),
  DevicePairContainerView: screen({
    presenter: async () => (await screens()).DevicePairContainerPresenter,
    view: async () => (await screens()).DevicePairContainerView,
    analyticsId: "DevicePairContainer",
  }),
  DeviceHintsView: screen({
    presenter: async () => (await screens()).DeviceHintsPresenter,
    view: async () => (await screens()).DeviceHintsView,
    analyticsId: "DeviceHints",
  }),
  WristPlacementView: screen({
    presenter: async () => (await screens()).WristPlacementPresenter,
    view: async () => (await screens()).WristPlacementView,
    analyticsId: "WristPlacement",
  }),
} satisfies RouteTable;
