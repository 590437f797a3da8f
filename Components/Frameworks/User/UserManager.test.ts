/*
 * Tests sign-in, sign-out and changes to the profile against a local service whose faults each
 * test sets. `startTestUser` gives the objects under test and the states they passed through, so
 * many tests compare the whole chain of login statuses and not just the last one. The accounts
 * live in the service and outlast a test: `beforeEach` resets the faults and the phone's storage,
 * but a test that changes a profile has to tidy up itself.
 */
import { startService } from "@service";
import type { Fault } from "@service/server/faults";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { REQUEST_FAILED_FAILURE, REQUEST_FORBIDDEN_FAILURE, UNEXPECTED_FAILURE } from "../Web/WebFailure";
import { startTestUser } from "./startTestUser";

const PASSWORD = "sample-password";
const INDEX = "/service/webapi/v2/activity";
const SELF = "/service/webapi/v2/user/self";

const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 10, faults: [] },
});
afterAll(() => service.close());
/**
 * Accounts that the service would not let in are left out, since these tests need sign-ins that
 * work.
 */
const [account, neighbour] = service.accounts.filter(({ signIn }) => signIn === "accepted");

beforeEach(async () => {
  service.control({ faults: [], services: true });
  await emptyTestPhone();
});

// The last column is the part of the final record that carries the reason: a failed profile or
// first sync shows in `profileInfo`, a refused token in `loginState`.
test.each<[string, Fault, object]>([
  ["no profile comes", { path: SELF, effect: "fail" }, { profileInfo: { error: REQUEST_FAILED_FAILURE } }],
  [
    "the first sync fails",
    { path: INDEX, effect: "cut" },
    { profileInfo: { error: REQUEST_FAILED_FAILURE } },
  ],
  [
    "the token is refused for the profile",
    { path: SELF, effect: "refuse" },
    { loginState: { error: REQUEST_FORBIDDEN_FAILURE } },
  ],
  [
    "the token is refused for the first sync",
    { path: INDEX, effect: "refuse" },
    { loginState: { error: REQUEST_FORBIDDEN_FAILURE } },
  ],
])("when %s the sign-in ends with the reason, and the next try works at once", async (_, fault, reason) => {
  const { users, connector, untilStatus, statuses } = startTestUser(service.url);
  await untilStatus("loggedOut");
  // `times: 1` uses the fault up on the first try, so that the second meets a working service.
  service.control({ faults: [{ ...fault, times: 1 }] });
  users.login(account.profile.email, PASSWORD);
  // A login during another is to have no effect; the chain below has one `loggingIn` for each of
  // the two real tries.
  users.login("second@example.com", "ignored");
  expect(await untilStatus("loggedOut")).toMatchObject({ ...reason, loginId: null, authToken: null });
  users.login(account.profile.email, PASSWORD);
  const record = await untilStatus("loggedIn");
  expect(record).toMatchObject({
    loginId: account.profile.email,
    profileInfo: { content: account.profile, error: null },
  });
  expect(connector.getState().syncState).toEqual({ status: "done", error: null });
  // There is no `loggingOut` between the tries, because a sign-in that was never completed is not
  // signed out.
  expect(statuses()).toEqual(["idle", "loggedOut", "loggingIn", "loggedOut", "loggingIn", "loggedIn"]);
});

test.each([SELF, INDEX])("who signs out while %s is awaited is signed out", async (path) => {
  const { users, connector, untilStatus, statuses } = startTestUser(service.url);
  await untilStatus("loggedOut");
  // The connector is already `loggedIn` while the profile is awaited, and its sync is `syncing`
  // while the activities are, so these states mark the moment to sign out.
  const isAsked = path === SELF ? "loggedIn" : "syncing";
  connector.query().observe({
    changed({ loginState, syncState }) {
      // Put off to a microtask, so that the sign-out does not start in the middle of the
      // connector's report.
      if ([loginState.status, syncState.status].includes(isAsked)) queueMicrotask(() => users.logout());
    },
  });
  users.login(account.profile.email, PASSWORD);
  await untilStatus("loggingOut");
  await untilStatus("loggedOut");
  // `loggedIn` is missing, as the user counts as signed in only after the profile and the first
  // sync.
  expect(statuses()).toEqual(["idle", "loggedOut", "loggingIn", "loggingOut", "loggedOut"]);
});

test.each<[string, Partial<Fault>, unknown]>([
  ["stored", {}, undefined],
  ["refused", { code: "RQX400101" }, expect.objectContaining(REQUEST_FORBIDDEN_FAILURE)],
  ["not answered", { delay: 30_000 }, UNEXPECTED_FAILURE],
])("a sign-out waits for changes under way, and says if one is %s", async (_, fault, outcome) => {
  const { users, signIn, untilStatus } = startTestUser(service.url);
  await signIn(account.profile, PASSWORD);
  service.control({ faults: [{ path: SELF, method: "POST", times: 1, ...fault }] });
  // The fault strikes once, at the first change. In the refused case the second one therefore
  // still arrives, and the account ends with "Last".
  for (const nickname of ["First", "Last"]) void users.updateSelf({ nickname });
  // `setTimeout` is faked just while the sign-out begins to wait, so that ten seconds can pass at
  // once.
  vi.useFakeTimers({ toFake: ["setTimeout"] });
  const signOut = users.logoutAfterChanges();
  if (fault.delay) vi.advanceTimersByTime(10_000);
  vi.useRealTimers();
  expect(await signOut).toEqual(outcome);
  await untilStatus("loggedOut");
  // An answer delayed by 30 seconds outlasts the wait of 10, so only then is the last nickname
  // missing from the account.
  expect(account.profile.nickname === "Last").toBe(!fault.delay);
  account.profile.nickname = "";
});

test("a new password, which ends the sign-in, waits for changes under way", async () => {
  const { users, signIn, untilStatus } = startTestUser(service.url);
  await signIn(account.profile, PASSWORD);
  service.control({ faults: [{ path: SELF, method: "POST", delay: 100 }] });
  void users.updateSelf({ nickname: "Last" });
  // Old and new password are the same, so that later tests can still sign in.
  users.changePassword({ old_password: PASSWORD, new_password: PASSWORD });
  await untilStatus("loggedOut");
  // The change was held up for 100 milliseconds and still arrived, so the sign-out did not
  // overtake it.
  expect(account.profile.nickname).toBe("Last");
  account.profile.nickname = "";
});

test("a wrong password is told and signs nobody out", async () => {
  const { users, untilStatus, states } = startTestUser(service.url);
  await untilStatus("loggedOut");
  users.login(account.profile.email, "wrong");
  expect((await untilStatus("loggedOut")).loginState.error).toMatchObject({ code: "webfailure.forbidden" });
  // Nobody was signed in, so the failed try goes back to `loggedOut` without a sign-out.
  expect(states.map(({ loginState }) => loginState.status)).not.toContain("loggingOut");
});

test("a stored sign-in needs no network; a refused token ends it with its reason", async () => {
  // This sign-in stays in the phone's storage, and the second user object below starts from it
  // like a new launch of the app.
  await startTestUser(service.url).signIn(account.profile, PASSWORD);
  service.control({ services: false });
  const { users, connector, until, untilStatus, statuses } = startTestUser(service.url);
  await untilStatus("loggedIn");
  // No `loggingIn` appears: the stored sign-in is taken up as it is while the service is down.
  expect(statuses()).toEqual(["idle", "loggedIn"]);
  service.control({ services: true, refuseTokens: true });
  connector.sync({});
  await until(({ loginState }) => loginState.error?.code === "webfailure.forbidden");
  expect(await untilStatus("loggedOut")).toMatchObject({ loginId: null, profileInfo: { content: null } });
  expect(statuses()).toEqual(["idle", "loggedIn", "loggingOut", "loggedOut"]);
  // With nobody signed in, a further sign-out leaves the status as it is.
  users.logout();
  expect(statuses().at(-1)).toBe("loggedOut");
});

test("an e-mail address is changed under the profile's own link, and by nobody who is signed out", async () => {
  const user = startTestUser(service.url);
  // The spy replaces the request, so nothing is sent and only the arguments matter.
  const change = vi.spyOn(user.connector, "changeEmail").mockReturnValue();
  // Nobody is signed in yet, so this call must not reach the connector; the list below has just
  // the later one.
  user.users.changeEmail({ new_email: "new@example.com", password: PASSWORD });
  await user.signIn(account.profile, PASSWORD);
  // The `link` passed here must give way to the one from the profile.
  user.users.changeEmail({ new_email: "new@example.com", password: PASSWORD, link: "" });
  const link = account.profile.links.changeEmail;
  expect(change.mock.calls).toEqual([[{ new_email: "new@example.com", password: PASSWORD, link }]]);
});

// Each case has its own account, because a 72.5 left by the first case would otherwise satisfy the
// second before its weight had arrived.
test.each([
  ["at once", account, false],
  ["after the patch before it", neighbour, true],
])("a weight that is sent %s comes back as a weighing", async (_, { profile }, isBusy) => {
  const { connector, store, users, signIn, settled } = startTestUser(service.url);
  await signIn(profile, PASSWORD);
  service.control({ faults: [{ method: "POST", path: SELF, delay: 50 }] });
  if (isBusy) users.updateSelf({ first_name: "Robin" });
  const sync = vi.spyOn(connector, "sync");
  const logged = users.logWeight(72.5);
  // With nothing under way, `sync` is called within `logWeight` itself; a patch still in flight,
  // held for 50 milliseconds, puts it off.
  expect(sync).toHaveBeenCalledTimes(isBusy ? 0 : 1);
  await logged;
  const weighings = store.getCollection("weight_measurements");
  await vi.waitFor(async () => expect((await weighings.all()).at(-1)?.weight_kg).toBe(72.5));
  await settled();
});

// The answer is an index into the list of classes: 3 gives 70. The list ends at index 5, so 6
// falls back to the first class, 10. Null stands for no stored answer, and then nothing is sent.
test.each([
  [3, 70],
  [6, 10],
  [null, undefined],
])("the fitness answer %s of the new account becomes activity class %s", async (answer, activityClass) => {
  // The answer is sent only while the profile has no class, so one set by an earlier case has to
  // go.
  delete account.profile.user_metrics.activity_class;
  const { store, connector, signIn, settled } = startTestUser(service.url);
  if (answer !== null) await store.setItem(StoreManagerKeys.UserProvidedFitnessLevelIndex, answer);
  const update = vi.spyOn(connector, "updateSelf");
  await signIn(account.profile, PASSWORD);
  await vi.waitFor(() => expect(account.profile.user_metrics.activity_class).toBe(activityClass));
  await settled();
  // Other patches may pass through the same method, so only those with `user_metrics` count.
  const patches = update.mock.calls.filter(([patch]) => "user_metrics" in patch);
  expect(patches).toHaveLength(answer === null ? 0 : 1);
});

test("a fitness answer that cannot be sent is not sent again and again", async () => {
  delete account.profile.user_metrics.activity_class;
  const { store, connector, users, signIn, settled } = startTestUser(service.url);
  await store.setItem(StoreManagerKeys.UserProvidedFitnessLevelIndex, 3);
  const update = vi.spyOn(connector, "updateSelf");
  // Only POST fails, so the profile can still be fetched and the sign-in succeeds.
  service.control({ faults: [{ path: SELF, method: "POST", effect: "fail" }] });
  await signIn(account.profile, PASSWORD);
  // The failure has to be recorded before the next sync, or the single call counted below would
  // prove nothing.
  await vi.waitFor(() => expect(connector.getState().profileInfo.updateState.error).not.toBeNull());
  await connector.syncAsync({});
  expect(update).toHaveBeenCalledTimes(1);
  service.control({ faults: [] });
  // Fetches the profile anew. It arrives as another object, still without a class, and that sets
  // off the write again.
  users.self();
  await vi.waitFor(() => expect(account.profile.user_metrics.activity_class).toBe(70));
  await settled();
});

// Each row gives the build flavour, the settings in the account and on the phone before and after
// the sign-in, and the events. In production "on" wins from either side; in beta both end up on
// regardless.
test.each([
  [
    "production",
    { web: true, phone: false },
    { web: true, phone: true },
    ["AnonymousUsageData On WebSetting"],
  ],
  [
    "production",
    { web: false, phone: true },
    { web: true, phone: true },
    ["AnonymousUsageData On localSetting"],
  ],
  ["production", { web: false, phone: false }, { web: false, phone: false }, []],
  ["beta", { web: false, phone: false }, { web: true, phone: true }, ["AnonymousUsageData On localSetting"]],
])("%s: anonymous usage data %o become %o", async (buildFlavor, before, after, events) => {
  account.profile.user_prefs.anonymous_upload_enabled = before.web;
  const { reports, tracked, users, store, signIn, settled } = startTestUser(service.url);
  // Has to be in place before the sign-in, because the arrival of the profile starts the merging.
  Object.assign(reports, { buildFlavor, enabled: before.phone });
  await signIn(account.profile, PASSWORD);
  const key = StoreManagerKeys.RespectAnonymousUsageDataWebSetting;
  await vi.waitFor(async () => expect(await store.getItem(key)).toBe(true));
  // The mark is stored early in the merging, so the settings and events need a wait of their own.
  await vi.waitFor(() => {
    const web = account.profile.user_prefs.anonymous_upload_enabled;
    expect({ web, phone: reports.enabled, tracked }).toEqual({ ...after, tracked: events });
  });
  await settled();

  // With the mark stored the account decides, so the phone now follows it in both directions, even
  // from on to off.
  users.updateSelf({ user_prefs: { anonymous_upload_enabled: !after.web } });
  await vi.waitFor(() => expect(reports.enabled).toBe(!after.web));
  await settled();
});
