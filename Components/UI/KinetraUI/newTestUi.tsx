/*
 * Builds a test app around the real KinetraUI. User, upgrade, migration and devices are queryables
 * that the test gets back, so it can change them and watch the screens follow. Managers that would
 * reach the phone or a service are replaced by mocks. The UI is started once in here, and show
 * renders the root component that it registered.
 */
import {
  type ConnectorState,
  type KillSwitchState,
  type MigrationState,
  newQueryable,
  type Platform,
  type UserRecord,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { AppRegistry, View } from "react-native";
import { vi } from "vitest";
import { render } from "vitest-browser-react";
import type { FeatureComponent } from "./FeatureComponent";
import { KinetraUI } from "./KinetraUI";
import type { RouteTable } from "./Navigation/RouteEntry";

const SIGNED_OUT = { loginState: { status: "loggedOut", error: null } } as UserRecord;

const NO_DEVICES: ConnectorState = {
  discovered: [],
  paired: [],
  error: null,
  status: "idle",
  mockDaemonActive: false,
  connectionAvailable: true,
  locationAvailable: true,
  lastRefreshReady: null,
};

type Options = { platform?: Platform; routes?: RouteTable; hooks?: Partial<FeatureComponent> };

/** For tests: the real screens, with states that the test sets. */
export async function newTestUi({ platform = "android", routes = {}, hooks = {} }: Options = {}) {
  const user = newQueryable<UserRecord>(SIGNED_OUT, "user");
  const upgrade = newQueryable<KillSwitchState>({ state: "idle" }, "upgrade");
  const migration = newQueryable<MigrationState>({ status: "idle", error: null }, "migration");
  const devices = newQueryable<ConnectorState>(NO_DEVICES, "devices");
  const visits: string[] = [];
  const permissions = {
    checkLocationServicePermission: vi.fn(async () => false),
    requestLocationServicePermission: vi.fn(async () => false),
    checkAndRequestWriteExternalStoragePermission: vi.fn(async () => false),
  };
  const sync = vi.fn();
  // The same object as migration, with two mocked methods added, so a state set through either is
  // seen by both.
  const migrationManager = Object.assign(migration, { startMigratedApp: vi.fn(), startMigration: vi.fn() });
  // The hooks come last, so a test can replace routes and openDetailsPage too.
  const feature = { routes: () => routes, openDetailsPage: () => false, ...hooks };
  const connector = Object.assign(devices, { getIdentifier: () => "watchconnector" });

  const app = newTestApp({
    getPlatform: () => platform,
    // Read only when called, because ui is assigned further down. A call while
    // KinetraUI.newInstance is still running would throw.
    getUi: () => ui,
    getUserManager: () => user,
    getKillSwitchManager: () => upgrade,
    getMigrationManager: () => migrationManager,
    getPermissionManager: () => permissions,
    getActivityManager: () => ({ sync }),
    getAnalytics: () => ({ trackScreenView: (id: string) => visits.push(id) }),
    getFeatures: () => [feature],
    getConnectors: () => [connector],
  });
  const uiState = app.getUIManager().queryable();
  const ui = KinetraUI.newInstance({ app });
  // The spy catches what ui.start registers instead of passing it on to React Native. The second
  // argument of registerComponent is a function that returns the component, hence the extra call.
  // It is read before the spy is removed.
  const registered = vi.spyOn(AppRegistry, "registerComponent").mockReturnValue("KinetraApp");
  ui.start();
  const Root = registered.mock.calls[0][1]();
  registered.mockRestore();
  const show = () =>
    render(
      <View style={{ height: 800 }}>
        <Root />
      </View>,
    );
  return {
    app,
    ui,
    uiState,
    user,
    upgrade,
    migration,
    devices,
    visits,
    permissions,
    migrationManager,
    sync,
    show,
  };
}
