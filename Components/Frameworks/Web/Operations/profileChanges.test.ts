/*
 * Runs the connector against a local test service to check how profile changes are queued, merged,
 * refused and resumed. Engine methods are replaced where a test needs an answer to be late or
 * never come. Closing the app is imitated by leaving one connector with unanswered requests and
 * starting another on the same phone storage. The service lives for the whole file, so changes to
 * its accounts carry over from test to test.
 */
import { startService } from "@service";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import type { ProfilePatch } from "../../Records/UserProfile";
import { emptyTestPhone } from "../../Store/emptyTestPhone";
import { StoreManagerKeys } from "../../Store/StoreManagerKeys";
import { newHold, signIn, startTestConnector } from "../startTestConnector";
import { REQUEST_FORBIDDEN_FAILURE } from "../WebFailure";

const PASSWORD = "sample-password";
const SELF = "/service/webapi/v2/user/self";
const { UnfinishedProfileFields } = StoreManagerKeys;

/**
 * Port 0 lets the system choose a free port.
 */
const service = await startService({ port: 0, settings: { password: PASSWORD, activities: 1, faults: [] } });
afterAll(() => service.close());
const [account] = service.accounts;

// Clears the faults and the phone, but not the accounts. Each test therefore sets the account
// fields it depends on.
beforeEach(async () => {
  service.control({ faults: [] });
  await emptyTestPhone();
});

async function signedIn() {
  const run = startTestConnector(service.url);
  await signIn(run, account.profile.email, PASSWORD);
  return run;
}

test("changes made while one is sent follow in turn, and a refused one takes back only itself", async () => {
  const { connector, store } = await signedIn();
  const sports = { RUN: true, CYCLE: true, SKI: true };
  // Set on the service first and then fetched, because the app completes a patch for one sport
  // with the choices it knows for the others.
  account.profile.user_prefs.auto_pauses_enabled = sports;
  await connector.self();
  // The delay keeps the first change under way while the other two are queued. The second one is
  // then refused.
  service.control({
    faults: [
      { path: SELF, method: "POST", delay: 50, times: 1 },
      { path: SELF, method: "POST", code: "RQX400101", times: 1 },
    ],
  });
  const pause = (sport: string) =>
    connector.updateSelfAsync({ user_prefs: { auto_pauses_enabled: { [sport]: false } } });
  // RUN is sent at once and CYCLE waits for it. SKI cannot replace the waiting CYCLE, as it names
  // another sport, so three requests follow.
  const changes = Promise.all(["RUN", "CYCLE", "SKI"].map(pause));
  const off = { RUN: false, CYCLE: false, SKI: false };
  // The wanted profile shows all three changes before any answer has arrived.
  expect(connector.getWantedProfile()?.user_prefs?.auto_pauses_enabled).toEqual(off);
  expect(await changes).toEqual([undefined, expect.objectContaining(REQUEST_FORBIDDEN_FAILURE), undefined]);

  // SKI was completed from the content after the refusal, in which CYCLE is still true. Sending it
  // therefore does not switch CYCLE off after all.
  const stored = { user_prefs: { auto_pauses_enabled: { ...off, CYCLE: true } } };
  expect(account.profile).toMatchObject(stored);
  expect(connector.getState().profileInfo.content).toEqual(account.profile);
  expect(connector.getWantedProfile()).toEqual(account.profile);
  expect(await store.getItem(StoreManagerKeys.ProfileInfo)).toEqual(account.profile);
  expect(() => connector.updateSelf({})).toThrow("nothing to update");
});

test("of many values for one field, those that nobody waits for any more are not sent", async () => {
  const { connector } = await signedIn();
  const sent = vi.spyOn(connector.engine, "updateSelf");
  const weights = [70, 71, 72, 73].map((weight_kg) => ({ user_metrics: { weight_kg } }));
  const outcomes = await Promise.all(weights.map(connector.updateSelfAsync));
  expect(outcomes).toEqual([undefined, undefined, undefined, undefined]);
  // 70 is sent at once. 71 waits, is replaced by 72 and then by 73, and these three share one
  // outcome. Four calls thus complete with two requests.
  expect(sent.mock.calls.map(([, patch]) => patch)).toEqual([weights[0], weights[3]]);
  expect(account.profile.user_metrics.weight_kg).toBe(73);
});

test("a profile that left the service before a change does not undo it", async () => {
  const { connector } = await signedIn();
  const { engine } = connector;
  const fetchProfile = engine.self;
  // The old profile is read first and returned only after the change is stored. The count of
  // changes has moved by then, so the profile is asked for again, this time from the real method.
  vi.spyOn(engine, "self").mockImplementationOnce(async (token) => {
    const profile = await fetchProfile(token);
    await connector.updateSelfAsync({ nickname: "late" });
    return profile;
  });
  await connector.self();
  expect(connector.getState().profileInfo.content?.nickname).toBe("late");
});

test("a profile that arrives during a change leaves the change under way", async () => {
  const { connector } = await signedIn();
  // The update stays unanswered until release is called, so the fetch below falls in the middle of
  // it.
  const { held, release } = newHold();
  vi.spyOn(connector.engine, "updateSelf").mockImplementationOnce(() => held);
  const change = connector.updateSelfAsync({ nickname: "busy" });
  await connector.self();
  expect(connector.getState().profileInfo.updateState.status).toBe("updating");
  release();
  await change;
  expect(connector.getState().profileInfo.updateState.status).toBe("idle");
});

/** The app is closed before the service answers. */
async function closeDuring(...patches: ProfilePatch[]) {
  const { connector, store } = await signedIn();
  vi.spyOn(connector.engine, "updateSelf").mockImplementation(() => new Promise(() => {}));
  for (const patch of patches) void connector.updateSelfAsync(patch);
  // The last patch of each caller sets the clock, so its presence shows that all patches were
  // written. The array makes the dotted name a single key and not a path.
  await vi.waitFor(async () =>
    expect(await store.getItem(UnfinishedProfileFields)).toHaveProperty(["user_prefs.clock"]),
  );
}

test("changes that the app was closed in the middle of are sent after the next start, newer ones win", async () => {
  await closeDuring({ nickname: "Early" }, { user_prefs: { clock: "12hr" } });
  const next = startTestConnector(service.url);
  await next.until(({ loginState }) => loginState.status === "loggedIn");
  // This newer nickname removes "Early" from the leftovers, while the clock is still due.
  await next.connector.updateSelfAsync({ nickname: "Newer" });
  await next.connector.self();
  expect(account.profile).toMatchObject({ nickname: "Newer", user_prefs: { clock: "12hr" } });
  // The item is removed without anyone waiting for it, so the test has to poll.
  await vi.waitFor(async () => expect(await next.store.getItem(UnfinishedProfileFields)).toBeNull());
});

test("a start sends what was left, except where another phone has changed the field since", async () => {
  const home = { ...account.profile.home_location!, municipality: "Utrecht", country_code: "NL" };
  // These are the values the phone knows before its changes, against which later ones on the
  // service are compared.
  account.profile.home_location = home;
  account.profile.user_prefs.clock = "24hr";
  await closeDuring(
    { nickname: "Arrived" },
    { user_metrics: { weight_kg: 73 }, home_location: { municipality: "Lima", country_code: "PE" } },
    { nickname: "Last", user_prefs: { clock: "12hr" } },
  );
  // The first change did reach the service, only its answer was lost. A value that came from this
  // phone must not count as a change by another, so "Last" is still sent.
  account.profile.nickname = "Arrived";
  // Neither the weight nor the town is a value this phone had or sent, so both stand for changes
  // from another phone.
  account.profile.user_metrics.weight_kg = 75.5;
  account.profile.home_location = { ...home, municipality: "Breda" };
  startTestConnector(service.url);
  // The due fields go out in one patch, so once the clock has arrived the others are settled too.
  await vi.waitFor(() => expect(account.profile.user_prefs.clock).toBe("12hr"));
  // The country is still the original NL, yet PE is not sent: the location counts as one value,
  // and mixing two would give Breda in Peru.
  expect(account.profile).toMatchObject({
    nickname: "Last",
    user_metrics: { weight_kg: 75.5 },
    home_location: { municipality: "Breda", country_code: "NL" },
  });
});

test("a change that the last user left under way is not kept for the next one", async () => {
  const run = await signedIn();
  const { connector, store } = run;
  // No update is ever answered, so the first user's change is still under way at logout.
  vi.spyOn(connector.engine, "updateSelf").mockImplementation(() => new Promise(() => {}));
  void connector.updateSelfAsync({ nickname: "Early" });
  connector.logout();
  await run.until(({ loginState }) => loginState.status === "loggedOut");

  await signIn(run, service.accounts[1].profile.email, PASSWORD);
  const patch = { user_prefs: { clock: "12hr" } } as const;
  void connector.updateSelfAsync(patch);
  // A nickname key here would mean that the first user's change was kept under the second user's
  // sign-in.
  await vi.waitFor(async () =>
    expect(Object.keys((await store.getItem(UnfinishedProfileFields)) ?? {})).toEqual(["user_prefs.clock"]),
  );
});
