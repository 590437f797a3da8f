/*
 * Builds an app object with just the getters listed below, for tests that run without the real
 * managers. Tests drive it through setProfileInfo and uiState, and read the vi.fn() mocks to see
 * what was called. Without a profile the user starts signed out; with one, signed in.
 */
import {
  type AppImpl,
  IDLE_REQUEST,
  localeLoaders,
  newLocalizer,
  newQueryable,
  type UserProfile,
  type UserRecord,
} from "@framework";
import { vi } from "vitest";

const SIGNED_OUT = {
  loginState: { status: "loggedOut", error: null },
  profileInfo: { content: null, error: null, updateState: { status: "idle", error: null } },
} as UserRecord;

/** For tests: the account screens' surroundings, with a user record that the test sets. */
export function newTestAccount({
  buildFlavor = "production",
  profile,
}: {
  buildFlavor?: string;
  profile?: object;
} = {}) {
  const record = newQueryable<UserRecord>(SIGNED_OUT, "user");
  // Spreads the current profileInfo first, so a test names only the fields it changes.
  const setProfileInfo = (change: Partial<UserRecord["profileInfo"]>) =>
    record.setState({ profileInfo: { ...record.getState().profileInfo, ...change } });
  if (profile)
    record.setState({
      loginState: { status: "loggedIn", error: null },
      profileInfo: { ...SIGNED_OUT.profileInfo, content: profile as UserProfile },
    });

  // These mocks return undefined until a test gives them a result.
  const user = Object.assign(record, { login: vi.fn(), updateSelf: vi.fn() });
  const uiState = newQueryable<{ state: string }>({ state: "login" }, "ui");
  const web = Object.assign(
    newQueryable({ createAccountState: IDLE_REQUEST, resetPasswordState: IDLE_REQUEST }, "web"),
    { createAccount: vi.fn(), resetPassword: vi.fn() },
  );
  const startScreen = vi.fn();
  const exitScreen = vi.fn();
  const setItem = vi.fn();
  const sync = vi.fn();
  const app = {
    // Reads localizer when called, which lets app be built before it; newLocalizer needs app in
    // turn.
    getLocalizer: () => localizer,
    strings: () => localizer.getStrings(),
    getUserManager: () => user,
    getUIManager: () => ({ queryable: () => uiState }),
    getActivityManager: () => ({ sync }),
    getAppInfo: () => ({ buildFlavor }),
    getWebConnector: () => web,
    getStoreManager: () => ({ setItem }),
    getUi: () => ({ startScreen, exitScreen, setDragBackEnabled() {} }),
  } as unknown as AppImpl;
  const localizer = newLocalizer({ app, localeLoaders });

  return { app, user, setProfileInfo, uiState, startScreen, sync, web, exitScreen, setItem };
}
