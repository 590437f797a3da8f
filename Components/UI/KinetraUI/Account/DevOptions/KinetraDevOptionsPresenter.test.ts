/*
 * Runs the presenter against a test app with one simulated connector and a web connector whose two
 * setters are mocks. The single test goes through the whole sequence of choosing, failing to apply
 * and applying a custom server, so each step depends on the state left by the one before.
 */
import { type ConnectorState, newQueryable, TARVIK_DEVICE_TYPE } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { KinetraDevOptionsPresenter } from "./KinetraDevOptionsPresenter";

function openOptions() {
  const connectorState = newQueryable({ mockDaemonActive: false } as ConnectorState, "watch");
  // Its state is a real queryable, so a switch of the daemon comes back to the presenter as a new
  // connector state.
  const connector = {
    getIdentifier: () => "watchconnector",
    supportedType: () => TARVIK_DEVICE_TYPE,
    query: () => connectorState.query(),
    switchMockDaemon: async (mockDaemonActive: boolean) => connectorState.setState({ mockDaemonActive }),
  };
  const useServerMode = vi.fn();
  // Rejects an empty address. For others it publishes the new configuration, which is how the
  // presenter learns that the server has changed.
  const setCustomServerURL = vi.fn(async (url: string) => {
    if (!url) throw new Error("no address");
    web.publish({ serverConfig: { mode: "custom", url } });
  });
  const app = newTestApp({ getConnectors: () => [connector], getConnector: () => connector });
  const web = Object.assign(app.getWebConnector(), { useServerMode, setCustomServerURL });
  web.publish({ serverConfig: { mode: "beta", url: "https://beta.example" } });
  const props = newTestView(new KinetraDevOptionsPresenter({ app }));
  // Reads the props anew at each call, because every presentation replaces them.
  const isMocked = () => props().connectorsConfig[0].mocked;
  return { props, isMocked, useServerMode, setCustomServerURL };
}

test("a server of one's own is used once its address is applied, and only with simulated devices", async () => {
  const { props, isMocked, useServerMode, setCustomServerURL } = openOptions();
  expect(props()).toMatchObject({ selectedServerModeIndex: 2, showCustomServerText: false });
  props().onServerModeChanged(3);
  expect(props()).toMatchObject({ showCustomServerText: true, customServerUrl: "" });
  props().onApplyButtonPressed();
  // Choosing "custom" contacts nothing, and neither does Apply while no address has been typed.
  expect([useServerMode.mock.calls, setCustomServerURL.mock.calls]).toEqual([[], []]);

  const alert = vi.spyOn(Alert, "alert").mockImplementation(() => {});
  // An empty text counts as typed, unlike no text at all, so this time Apply goes through to the
  // setter and fails.
  props().onCustomServerTextChanged("");
  props().onApplyButtonPressed();
  await vi.waitFor(() => expect(isMocked()).toBe(true));
  expect(alert).toHaveBeenCalledExactlyOnceWith("Error", "Error: no address");
  // The server in force is still "beta" after the failure, so the device can be set back to real.
  props().onToggleConnectorConfig("watchconnector");
  expect(isMocked()).toBe(false);

  props().onCustomServerTextChanged("https://own.example");
  props().onApplyButtonPressed();
  await vi.waitFor(() => expect(isMocked()).toBe(true));
  // Now "custom" is in force, and the same press leaves the device simulated.
  props().onToggleConnectorConfig("watchconnector");
  expect(isMocked()).toBe(true);
  expect(props()).toMatchObject({ selectedServerModeIndex: 3, currentServerUrl: "https://own.example" });
});
