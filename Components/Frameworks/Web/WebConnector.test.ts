/*
 * Runs the web connector against a service started for these tests, and checks both the states it
 * publishes and what the store holds afterwards. The service is shared, so its faults are cleared
 * and the phone is emptied before each test, while every test starts its own connector. A second
 * connector on the same phone plays the part of a restarted app. Timing is steered with held
 * promises, faults of the service and replaced engine methods, and `until` waits for a state that
 * meets a condition.
 */
import { createServer } from "node:http";
import type { AddressInfo } from "node:net";
import { type RunningService, startService } from "@service";
import { pageSettings } from "@service/settings";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { settings } from "#phone/settings";
import { storage } from "#phone/storage";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys, StoreManagerSecureKeys } from "../Store/StoreManagerKeys";
import type { Trails } from "./Requests/answers";
import { newHold, type Run, signIn, startTestConnector } from "./startTestConnector";
import { REQUEST_FAILED_FAILURE, REQUEST_FORBIDDEN_FAILURE, UNEXPECTED_FAILURE } from "./WebFailure";

const PASSWORD = "sample-password";
const INDEX = "/service/webapi/v2/activity";

/**
 * Port 0 lets the system pick a free port, so the address has to be taken from `service.url`.
 */
const newService = () =>
  startService({ port: 0, settings: { password: PASSWORD, activities: 40, faults: [] } });

/**
 * Awaited at module level because `account` is taken from the running service before the first
 * test starts.
 */
const service: RunningService = await newService();
afterAll(() => service.close());
const [account] = service.accounts;

beforeEach(async () => {
  // The service outlives each test, so a fault or a switched-off service left by one test would
  // reach the next.
  service.control({ faults: [], services: true });
  Object.assign(settings, pageSettings(service.url, {}));
  await emptyTestPhone();
});

/**
 * Asks for no sync itself, so a test that needs stored records calls `syncAsync` first.
 */
async function signedIn(): Promise<Run> {
  const run = startTestConnector(service.url);
  await signIn(run, account.profile.email, PASSWORD);
  return run;
}

/**
 * The order of the names fixes the order of the counts, which the first test compares with lists
 * of the account.
 */
const count = async ({ store }: Run) => {
  const names = ["activities", "activityCohorts", "weight_measurements", "activityGoals"] as const;
  return Promise.all(names.map(async (name) => (await store.getCollection(name).all()).length));
};

test("a first sync fills the store, a restart needs no network, and a sign-out leaves nothing", async () => {
  const first = await signedIn();
  await first.connector.syncAsync({});
  expect(first.connector.getState()).toMatchObject({
    syncState: { status: "done", error: null },
    rankings: account.rankings,
  });
  const filled = await count(first);
  // Cohorts have a collection of their own, so their expected count is the sum over all
  // activities, where an activity without the field adds none.
  expect(filled).toEqual([
    account.activities.length,
    account.activities.flatMap(({ cohorts = [] }) => cohorts).length,
    account.weights.length,
    account.goals.length,
  ]);
  // Guards the comparison above, which would also pass if the account had nothing to store.
  expect(Math.min(...filled)).toBeGreaterThan(0);

  // With the services off, the second connector can take its state only from what the first one
  // left on the phone.
  service.control({ services: false });
  const second = startTestConnector(service.url);
  // A new connector stays `idle` until it has decided whether there is a stored sign-in, so any
  // other status is its verdict.
  const state = await second.until(({ loginState }) => loginState.status !== "idle");
  expect(state).toMatchObject({
    loginState: { status: "loggedIn" },
    loginId: account.profile.email,
    profileInfo: { content: account.profile },
  });
  expect(await count(second)).toEqual(filled);

  const shown: [number, string][] = [];
  const activities = second.store.getCollection("activities").queryCollection();
  // Notes the status together with each count. The expected pairs show that an observer never sees
  // an emptied list while the status still says signed in.
  activities.observe({ changed: ({ length }) => void shown.push([length, second.connector.getStatus()]) });
  second.connector.logout();
  await second.until(({ loginState }) => loginState.status === "loggedOut");
  expect(await count(second)).toEqual([0, 0, 0, 0]);
  expect(shown).toEqual([
    [filled[0], "loggedIn"],
    [0, "loggedOut"],
  ]);
  expect(await second.store.getSecureItem(StoreManagerSecureKeys.AuthToken)).toBeNull();
  // A third start shows that the sign-out was stored and did not just change the state of the
  // second connector.
  const next = startTestConnector(service.url);
  await next.until(({ loginState }) => loginState.status === "loggedOut");
});

test("a renamed activity shows after the next sync, a deleted one is gone", async () => {
  const { connector, store } = await signedIn();
  await connector.syncAsync({});
  const [renamed, deleted] = account.activities.filter((one) => one.activity_type_id_hx !== 100);
  await connector.renameActivityAsync(renamed.links.self, "Round the lake");
  await connector.deleteActivityAsync(deleted.links.self);
  // The store is checked after one more sync, so the new name and the deletion must also hold
  // against what the service answers.
  await connector.syncAsync({});
  const activities = store.getCollection("activities");
  expect((await activities.find(renamed.id))?.labels?.name).toBe("Round the lake");
  expect(await activities.contains(deleted.id)).toBe(false);
});

test("details are stored under their link; a sync may start while they are fetched", async () => {
  const { connector, store, states } = await signedIn();
  const { links } = account.activities.find((one) => one.activity_type_id_hx === 0)!;
  const { held, release } = newHold();
  // Bound before the spy replaces the method, so that the replacement can still call the real one.
  const fetchDetails = connector.engine.activityDetails.bind(connector.engine);
  vi.spyOn(connector.engine, "activityDetails").mockImplementationOnce((...asked) =>
    held.then(() => fetchDetails(...asked)),
  );
  const fetching = connector.syncActivityDetailsAsync(links.self);
  // A second request for a link that is already being fetched gives undefined without waiting. If
  // it waited for the first, the test would hang here, as `release` comes later.
  expect(await connector.syncActivityDetailsAsync(links.self)).toBeUndefined();
  await connector.syncAsync({});
  expect(await store.getCollection("activities").all()).not.toHaveLength(0);
  // The sync itself is over, but the held details keep the shared status at `syncing`. It turns to
  // `done` once both have ended.
  expect(connector.getState().syncState.status).toBe("syncing");
  release();
  const details = await fetching;
  expect(connector.getState().syncState).toEqual({ status: "done", error: null });
  expect(await store.getCollection("activityDetails").find(links.self)).toEqual(details);
  expect(details?.time_series).toBeDefined();
  // Two overlapping tasks share one sync state, so none of the `done` states on the way may carry
  // an error either.
  expect(states.filter(({ syncState }) => syncState.status === "done" && syncState.error)).toEqual([]);
});

test("forced syncs asked for while one runs make one more", async () => {
  const { connector, states, until } = await signedIn();
  // The states published during the sign-in are cut off at this point.
  const before = states.length;
  const running = connector.syncAsync({});
  // Three of these four calls are forced. They collapse into a single further sync, and the
  // unforced one adds nothing, so the steps show two runs instead of five.
  for (const forceSync of [true, true, false, true]) connector.sync({ forceSync });
  await running;
  await until(({ syncState }) => syncState.status === "done");
  const steps = states.slice(before).map(({ syncState }) => syncState.status);
  expect(steps).toEqual(["syncing", "done", "syncing", "done"]);
});

test.each(["page", "cut", "fail"] as const)(
  "a sync whose answer is spoilt (%s) leaves the store whole, and the next one works",
  async (effect) => {
    const run = await signedIn();
    await run.connector.syncAsync({});
    const stored = await count(run);
    // `times: 1` spoils a single answer, so the third sync gets a good one without the service
    // being reset.
    service.control({ faults: [{ path: INDEX, effect, times: 1 }] });
    await run.connector.syncAsync({});
    // A failure of the request does not reject `syncAsync`. It shows in the state alone, which is
    // why the call above needs no `catch`.
    expect(run.connector.getState().syncState).toEqual({ status: "done", error: REQUEST_FAILED_FAILURE });
    expect(await count(run)).toEqual(stored);
    await run.connector.syncAsync({});
    expect(run.connector.getState().syncState.error).toBeNull();
  },
);

test("a refused token ends the sign-in", async () => {
  const { connector, states, until } = await signedIn();
  await connector.syncAsync({});
  service.control({ refuseTokens: true });
  connector.sync({});
  await until(({ loginState }) => loginState.status === "loggedOut");
  // The reason is published with `loggingOut`, and the `loggedOut` that follows has no error. An
  // observer that looks only at the final state cannot learn why the sign-in ended.
  expect(states.slice(-2).map(({ loginState }) => loginState)).toEqual([
    { status: "loggingOut", error: REQUEST_FORBIDDEN_FAILURE },
    { status: "loggedOut", error: null },
  ]);
  expect([connector.getToken(), connector.getState().rankings]).toEqual([null, null]);
});

test("a deletion whose token is refused fails, and ends the sign-in, too", async () => {
  const { connector } = await signedIn();
  service.control({ refuseTokens: true });
  const deletion = connector.deleteActivityAsync(account.activities[0].links.self);
  // `toBe` asks for the very same failure object, not an equal copy.
  await expect(deletion).rejects.toBe(REQUEST_FORBIDDEN_FAILURE);
  // No waiting is needed, because the sign-out is already complete when the deletion rejects.
  expect(connector.getStatus()).toBe("loggedOut");
});

test("what comes after a sign-out does not reach the next account", async () => {
  const run = await signedIn();
  const { connector, states } = run;
  const { engine } = connector;
  // Fetched while the first account is signed in, so that the held sync later receives a real
  // answer belonging to that account.
  const index = await engine.activities(connector.requireToken("test"));
  const { held, release } = newHold();
  // Four engine methods hang on the same promise, so one `release` lets all late answers arrive
  // after the other account has signed in.
  vi.spyOn(engine, "activities").mockImplementationOnce(() => held.then(() => index));
  // This late refusal is the harshest case: if it were heeded, it would sign out the second
  // account.
  vi.spyOn(engine, "self").mockImplementationOnce(() =>
    held.then(() => Promise.reject(REQUEST_FORBIDDEN_FAILURE)),
  );
  vi.spyOn(engine, "updateSelf").mockImplementationOnce(() => held);
  vi.spyOn(engine, "putGoals").mockImplementationOnce(() => held);
  const changes = [
    connector.updateSelfAsync({ first_name: "Late" }),
    connector.updateSelfAsync({ first_name: "Waiting" }),
  ];
  const late = [connector.syncAsync({}), connector.self(), connector.editGoals([])];
  // Asks for a follow-up to the held sync, which must not run on behalf of the next account
  // either.
  connector.sync({ forceSync: true });
  connector.logout();
  // The other account has to be one whose sign-in the service accepts, and its profile must differ
  // from the first.
  const other = service.accounts.find(
    ({ signIn, profile }) => signIn === "accepted" && profile !== account.profile,
  )!;
  await signIn(run, other.profile.email, PASSWORD);
  expect(connector.getState()).toMatchObject({
    loginId: other.profile.email,
    syncState: { status: "done" },
    editGoalState: { status: "idle" },
  });

  // Taken just before the release, so any state published by a late answer would change the
  // length.
  const before = states.length;
  release();
  await Promise.all(late);
  // Both changes resolve with the failure as their value instead of rejecting, including the
  // second, which was asked for while the first was still held.
  expect(await Promise.all(changes)).toEqual([REQUEST_FORBIDDEN_FAILURE, REQUEST_FORBIDDEN_FAILURE]);
  expect(states).toHaveLength(before);
  expect(await count(run)).toEqual([0, 0, 0, 0]);
});

test("an error that nobody expected ends what it broke off, and is raised", async () => {
  const { connector } = await signedIn();
  // The `code` resembles that of a web failure, but this is an ordinary error and must not be
  // taken for one. The state shows UNEXPECTED_FAILURE, while the caller gets this very object.
  const broken = Object.assign(new Error("broken"), { code: "webfailure.timeout" });
  vi.spyOn(connector.engine, "activities").mockRejectedValueOnce(broken);
  await expect(connector.syncAsync({})).rejects.toBe(broken);
  expect(connector.getState().syncState).toEqual({ status: "done", error: UNEXPECTED_FAILURE });
  vi.spyOn(connector.engine, "updateSelf").mockRejectedValueOnce(broken);
  await expect(connector.updateSelfAsync({ first_name: "Sam" })).rejects.toBe(broken);
  const { updateState } = connector.getState().profileInfo;
  expect(updateState).toEqual({ status: "idle", error: UNEXPECTED_FAILURE });
});

test("a wrong password is explained, at sign-in and when it is changed", async () => {
  const run = startTestConnector(service.url);
  await run.until(({ loginState }) => loginState.status === "loggedOut");
  run.connector.login(account.profile.email, "wrong");
  const { loginState } = await run.until(({ loginState }) => loginState.error !== null);
  // The explanation sent by the service arrives as the payload of the failure. `toMatchObject`
  // tolerates further fields beside the code.
  const explained = { code: "webfailure.forbidden", payload: { details: [{ code: "RQX400201" }] } };
  expect(loginState).toMatchObject({ status: "loggedOut", error: explained });

  await signIn(run, account.profile.email, PASSWORD);
  const link = account.profile.links.changePassword;
  run.connector.changePassword({ old_password: "wrong", new_password: "another", link });
  const state = await run.until(({ changePasswordState }) => changePasswordState.error !== null);
  // The wrong old password brings the same failure as the wrong sign-in, yet here it must leave
  // the user signed in.
  expect(state).toMatchObject({
    loginState: { status: "loggedIn" },
    changePasswordState: { error: explained },
  });
});

test("an account is created with a signature that the service accepts", async () => {
  const { connector, until } = startTestConnector(service.url);
  await until(({ loginState }) => loginState.status === "loggedOut");
  const user = { email: "newest@example.com", first_name: "New", last_name: "User" };
  connector.createAccount({ password: PASSWORD, user });
  const { createAccountState } = await until((state) => state.createAccountState.status === "idle");
  expect(createAccountState.error).toBeNull();
  // Looks at the accounts of the service itself, so the test does not rest on the connector's
  // state alone.
  expect(service.accounts.map(({ profile }) => profile.email)).toContain("newest@example.com");
});

// Two of the cases write `{` through `storage`, beneath the store, so that it lands there as
// broken JSON. The middle one stores a valid value but no custom address to go with it.
test.each<[string, (run: Run) => Promise<unknown>]>([
  ["cannot be read", () => storage.setItem(StoreManagerKeys.ProfileInfo, "{")],
  [
    "belongs to a server without an address",
    ({ store }) => store.setItem(StoreManagerKeys.ServerMode, "custom"),
  ],
  ["belongs to an unreadable server", () => storage.setItem(StoreManagerKeys.ServerMode, "{")],
])("a stored sign-in that %s leads to the sign-in screen, once", async (_, spoil) => {
  const before = await signedIn();
  // Fills the collections, so that the zero counts further down prove that the failed start
  // emptied them.
  await before.connector.syncAsync({});
  // Names under `.invalid` never resolve. The sign-in at the end can therefore succeed only if
  // this configuration was dropped along with the stored sign-in.
  const otherServer = { "service:auth_user": "http://other.invalid/login" };
  await before.store.setSecureItem(StoreManagerSecureKeys.WebConfig, otherServer);
  await spoil(before);
  const run = startTestConnector(service.url);
  const state = await run.until(({ loginState }) => loginState.status !== "idle");
  // Whatever server was stored, the connector falls back to the production one.
  expect(state).toMatchObject({
    loginState: { status: "loggedOut" },
    serverConfig: { mode: "production", url: service.url },
  });
  expect(await count(run)).toEqual([0, 0, 0, 0]);

  await signIn(run, account.profile.email, PASSWORD);
  // One more start finds a usable sign-in, so nothing of the spoilt data is left to send the user
  // back again.
  const next = await startTestConnector(service.url).until(({ loginState }) => loginState.status !== "idle");
  expect(next.loginState.status).toBe("loggedIn");
});

test("a request that waits for a silent server goes to the one chosen instead", async () => {
  let answerLate = () => {};
  // Accepts requests but answers only when `answerLate` is called. The far expiry date makes the
  // late configuration look worth keeping, which gives the final comparison its meaning.
  const silent = createServer((_, response) => {
    const config = { "service:auth_user": "http://left.invalid/login" };
    answerLate = () =>
      void response.writeHead(200, { Expires: "Fri, 31 Dec 2100 00:00:00 GMT" }).end(JSON.stringify(config));
  }).listen(0, "127.0.0.1");
  // The port is known only once the server listens.
  await new Promise((resolve) => silent.once("listening", resolve));
  const { connector, until, store } = startTestConnector(
    `http://127.0.0.1:${(silent.address() as AddressInfo).port}`,
  );
  await until(({ loginState }) => loginState.status === "loggedOut");
  // Cannot get on yet, because the silent server has not delivered the addresses it needs.
  connector.resetPassword(account.profile.email);
  await expect(connector.setCustomServerURL("")).rejects.toThrow("requires a custom URL");
  await connector.setCustomServerURL(service.url);
  // The reset ends without an error although the first server has still not answered, so it must
  // have gone on with the newly chosen one.
  const { resetPasswordState } = await until((state) => state.resetPasswordState.status === "idle");
  expect(resetPasswordState.error).toBeNull();
  expect(await store.getItem(StoreManagerKeys.ServerCustomUrl)).toBe(service.url);

  // Noted before the late answer is let go, to show that the answer changes nothing.
  const config = await store.getSecureItem(StoreManagerSecureKeys.WebConfig);
  answerLate();
  // Nothing signals that an answer was ignored, so the test just gives it time to arrive.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(await store.getSecureItem(StoreManagerSecureKeys.WebConfig)).toEqual(config);
  // Connections that are still open would keep the server from closing.
  silent.closeAllConnections();
  silent.close();
});

test("a sign-out that was broken off is finished by the next start; a new phone keeps what it was told", async () => {
  const newPhone = startTestConnector(service.url);
  // Stored before there is any account, so preparing the phone for the first sign-in must not wipe
  // it.
  await newPhone.store.setItem(StoreManagerKeys.UserProvidedFitnessLevelIndex, 3);
  await signIn(newPhone, account.profile.email, PASSWORD);
  expect(await newPhone.store.getItem(StoreManagerKeys.UserProvidedFitnessLevelIndex)).toBe(3);
  await newPhone.connector.syncAsync({});

  // The promise returned by `empty` never settles, so the sign-out stops midway as if the app had
  // been killed. `killed` resolves once that point is reached.
  const killed = new Promise<void>((resolve) => {
    vi.spyOn(newPhone.store.getCollection("activities"), "empty").mockImplementationOnce(() => {
      resolve();
      return new Promise(() => {});
    });
  });
  newPhone.connector.logout();
  await killed;
  // The new connector shares only the phone's storage with the stuck one, so it has to learn from
  // there that a sign-out is unfinished.
  const next = startTestConnector(service.url);
  const { loginState } = await next.until((state) => state.loginState.status !== "idle");
  expect(loginState.status).toBe("loggedOut");
  expect(await count(next)).toEqual([0, 0, 0, 0]);
  expect(await next.store.getItem(StoreManagerKeys.ProfileInfo)).toBeNull();
  expect(await next.store.getItem(StoreManagerKeys.UnfinishedCleanup)).toBeNull();
});

test("a configuration that lacks an address is not kept, and asked for again by who needs it", async () => {
  const whole: Record<string, unknown> = await (
    await fetch(`${service.url}/service/config/config.json`)
  ).json();
  // `shift` hands these out in order: the first request gets a configuration without the sign-in
  // address, the second gets the whole one.
  const answers = [{ ...whole, "service:auth_user": null }, whole];
  const server = createServer((_, response) => {
    const headers = { Expires: "Fri, 31 Dec 2100 00:00:00 GMT" };
    response.writeHead(200, headers).end(JSON.stringify(answers.shift()));
  }).listen(0, "127.0.0.1");
  await new Promise((resolve) => server.once("listening", resolve));
  const run = startTestConnector(`http://127.0.0.1:${(server.address() as AddressInfo).port}`);
  const { connector, store, until } = run;
  await until(({ loginState }) => loginState.status === "loggedOut");
  connector.login(account.profile.email, PASSWORD);
  const { loginState } = await until((state) => state.loginState.error !== null);
  expect(loginState.error).toEqual(UNEXPECTED_FAILURE);
  // A stored expiry date would mean that the incomplete configuration had been kept. Without one,
  // the sign-in below asks the server again.
  expect(await store.getItem(StoreManagerKeys.WebConfigExpiryDate)).toBeNull();

  await signIn(run, account.profile.email, PASSWORD);
  expect(await store.getItem(StoreManagerKeys.WebConfigExpiryDate)).toMatch("2100");
  server.closeAllConnections();
  server.close();
});

test("the addresses of the services outlive a restart, but no change of server", async () => {
  await signedIn();
  // This fault has no `times`, so it stays in force. The restarted connector can sync only with
  // addresses that were stored earlier.
  service.control({ faults: [{ path: "/service/config", effect: "fail" }] });
  const { connector, until } = startTestConnector(service.url);
  await until(({ loginState }) => loginState.status === "loggedIn");
  await connector.syncAsync({});
  expect(connector.getState().syncState.error).toBeNull();

  connector.logout();
  await until(({ loginState }) => loginState.status === "loggedOut");
  // The address is the same as before, but choosing a server still discards the known service
  // addresses. The reset has to ask for them again and meets the fault.
  await connector.setCustomServerURL(service.url);
  connector.resetPassword(account.profile.email);
  const { resetPasswordState } = await until((state) => state.resetPasswordState.status === "idle");
  expect(resetPasswordState.error).toEqual(REQUEST_FAILED_FAILURE);
});

test("the progress page is told only what is known", async () => {
  const { connector } = await signedIn();
  const parametersOf = async (...given: Parameters<typeof connector.getWebsiteProgressURL>) =>
    new URL((await connector.getWebsiteProgressURL(...given)) ?? "").search;
  // What is not given is left out: activity 4, "pace" and "year" become `a=4&g=pace&p=year`, and
  // without arguments only the language remains.
  expect(await parametersOf({ activityId: 4 }, "pace", "year")).toBe("?a=4&g=pace&p=year&l=en_us");
  expect(await parametersOf()).toBe("?l=en_us");
});

test("the address of the progress page is asked for where it is not known yet", async () => {
  const { connector, until } = startTestConnector(service.url);
  await until(({ loginState }) => loginState.status === "loggedOut");
  // Just one request fails. The first call then answers null instead of rejecting, and the second
  // asks again, because the failure is not remembered.
  service.control({ faults: [{ path: "/service/config", effect: "fail", times: 1 }] });
  expect(await connector.getWebsiteProgressURL()).toBeNull();
  expect(await connector.getWebsiteProgressURL()).toMatch(/^http/);
});

test("a social request shows its outcome once under the caller's key", async () => {
  const { connector, states } = await signedIn();
  const before = states.length;
  const keyRecord = { id: "1", scope: "social", type: "search" } as const;
  // Not awaited, so that the second call with the same key meets a request under way. It leaves no
  // entries of its own in the list below.
  const searching = connector.getUsers(keyRecord, "a");
  await connector.getUsers(keyRecord, "a");
  await searching;
  const entries = states
    .slice(before)
    .map(({ ongoingRequests }) => ongoingRequests[JSON.stringify(keyRecord)]);
  // The entry is removed right after its outcome was shown, so an observer has to take the
  // response from the single `idle` state.
  expect(entries).toEqual([
    { status: "inProgress", error: null },
    { status: "idle", error: null, response: expect.any(Array) },
    undefined,
  ]);
});

test("an observer who asks again at once sees the second outcome too", async () => {
  const { connector } = await signedIn();
  const keyRecord = { id: "1", scope: "social", type: "search" } as const;
  const seen: (string | undefined)[] = [];
  service.control({ faults: [{ path: "/service/webapi/v2/search/users", effect: "fail", times: 1 }] });
  const done = new Promise<void>((resolve) =>
    connector.query().observe({
      changed({ ongoingRequests }) {
        const status = ongoingRequests[JSON.stringify(keyRecord)]?.status;
        // The observer is also called when the status of this key has not changed. Skipping
        // repeats leaves just the transitions.
        if (status === seen.at(-1)) return;
        seen.push(status);
        // Asks again from within the notification, before the failed entry is removed. That
        // removal must not hit the new request, so no undefined may appear between `error` and the
        // second `inProgress`.
        if (status === "error") void connector.getUsers(keyRecord, "a");
        if (status === "idle") resolve();
      },
    }),
  );
  await connector.getUsers(keyRecord, "a");
  // Resolves at `idle`, which only the second request reaches, because the first one ends in the
  // error.
  await done;
  expect(seen).toEqual(["inProgress", "error", "inProgress", "idle", undefined]);
});

test("the planning items hold what the service answers, and a new difficulty is answered", async () => {
  const { connector, store } = await signedIn();
  await connector.workouts();
  const catalogue = await store.getItem(StoreManagerKeys.Workouts);
  expect(catalogue).toEqual(account.training);
  // An id that the service does not know resolves to undefined instead of rejecting.
  await expect(connector.workoutUpdateDifficulty("unknown", 5)).resolves.toBeUndefined();
  const id = Object.values(account.training.id_mapping)[0];
  const updated = await connector.workoutUpdateDifficulty(id, 5);
  expect(updated?.interval_pattern?.user_difficulty).toBe(5);
  connector.workoutDetails(id);
  const details = { id, ...account.workouts[id] };
  // `workoutDetails` is not awaited above, so the store is polled until the details have arrived.
  await vi.waitFor(async () => expect(await store.getItem(StoreManagerKeys.WorkoutDetails)).toEqual(details));

  const trails = await store.queryItem(StoreManagerKeys.Trails);
  // The observer is attached before the request goes out, so the write cannot be missed. `item &&`
  // passes over notifications without a stored list.
  const stored = new Promise<Trails>((resolve) =>
    trails.observe({ changed: ({ [StoreManagerKeys.Trails]: item }) => item && resolve(item) }),
  );
  connector.trails();
  expect((await stored).unselected_trails).toEqual(Object.values(account.trails.unselected_trails));
});

test("a list of trails that was asked for before a change does not undo it", async () => {
  const { connector, store } = await signedIn();
  let answer = (_: Trails) => {};
  // The executor of a promise runs at once, so `answer` already points to `resolve` when the next
  // statement starts.
  const late = new Promise<Trails>((resolve) => {
    answer = resolve;
  });
  vi.spyOn(connector.engine, "trails").mockReturnValueOnce(late);
  const asked = connector.trails();
  // This change completes while the list asked for earlier is still on its way.
  await connector.syncTrails(Object.values(account.trails.selected_trails)[0].id, false);
  const changed = await store.getItem(StoreManagerKeys.Trails);
  // An empty list differs plainly from the stored one, so it would show at once if it overwrote
  // the change.
  answer({ max_selected_trails: 0, selected_trails: [], unselected_trails: [] });
  await asked;
  expect(await store.getItem(StoreManagerKeys.Trails)).toEqual(changed);
});

test("feedback opens a ticket for the user's address, whatever quotes it holds", async () => {
  const run = startTestConnector(service.url);
  await run.until(({ loginState }) => loginState.status === "loggedOut");
  run.connector.useServerMode("test");
  await run.until(({ serverConfig }) => serverConfig.mode === "test");
  await signIn(run, account.profile.email, PASSWORD);
  // The sign-in uses the real account, but the report names an address with a single quote and one
  // backslash, characters that can end or escape a quoted text.
  const user = { ...run.connector.getState(), loginId: "o'neil\\@example.com" };
  for (const reference of ["A1", "A2"])
    await run.connector.makeIncident(user, reference, "problem", "It stops", "watch-1", "2.0");
  // Empty settings are passed just to get the recorded incidents back.
  const { incidents } = service.control({});
  expect(incidents).toMatchObject([
    { subject: "I have a problem (A1) - Halvex Kinetra Android" },
    { subject: "I have a problem (A2) - Halvex Kinetra Android" },
  ]);
  // Both reports must lead to one contact, so the second has to find the contact of the first
  // despite the quote and the backslash.
  expect(incidents[0].contact).toBe(incidents[1].contact);
  expect(incidents[0].texts[0]).toMatch(/^It stops\n\nkinetraAppVersion: 1\.0\.0\nos: Android\n/);
});
