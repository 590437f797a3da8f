/*
 * Builds a test app around a working user record, with mocks and spies for calls that a test wants
 * to check. Changes to the record reach whatever follows it, and the spies are returned along with
 * the app.
 */
import {
  type AppInfo,
  type ChangeOutcome,
  newQueryable,
  type ProfilePatch,
  type UserProfile,
  type UserRecord,
} from "@framework";
import { NOBODY } from "@framework/User/UserRecord";
import { newTestApp } from "@tests/newTestApp";
import { vi } from "vitest";

const SIGNED_OUT: UserRecord = { ...NOBODY, loginState: { status: "loggedOut", error: null } };

/** For tests: an app in which the test sets the user record. */
export function newTestAccount({
  buildFlavor = "production",
  profile,
}: {
  buildFlavor?: AppInfo["buildFlavor"];
  profile?: object;
} = {}) {
  const record = newQueryable<UserRecord>(SIGNED_OUT, "user");
  const setProfileInfo = (change: Partial<UserRecord["profileInfo"]>) =>
    record.setState({ profileInfo: { ...record.getState().profileInfo, ...change } });
  // Without a profile the record stays signed out.
  if (profile) {
    record.setState({ loginState: { status: "loggedIn", error: null } });
    setProfileInfo({ content: profile as UserProfile });
  }

  // The promise never settles, so an update stays pending unless the test supplies another
  // outcome.
  const updateSelf = vi.fn((_: ProfilePatch) => new Promise<ChangeOutcome>(() => {}));
  // Adds the mocks to the record itself, so user and record are one object.
  const user = Object.assign(record, { login: vi.fn(), updateSelf });
  const startScreen = vi.fn();
  const exitScreenOf = vi.fn();
  const app = newTestApp({
    getUserManager: () => user,
    getAppInfo: () => ({ buildFlavor }),
    getUi: () => ({ startScreen, exitScreenOf, setDragBackEnabled() {} }),
  });
  const web = Object.assign(app.getWebConnector(), { createAccount: vi.fn(), resetPassword: vi.fn() });
  // The sync is replaced and does nothing, while setItem below is only watched and still runs.
  const sync = vi.spyOn(app.getActivityManager(), "sync").mockReturnValue();
  const setItem = vi.spyOn(app.getStoreManager(), "setItem");
  const uiState = app.getUIManager().queryable();
  uiState.setState({ state: "login" });

  return { app, user, setProfileInfo, uiState, startScreen, sync, web, exitScreenOf, setItem };
}
