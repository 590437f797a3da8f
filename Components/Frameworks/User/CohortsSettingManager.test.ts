/*
 * Runs the manager against a local service and an emulated phone, to check when the consent
 * question appears and what the launch counter holds afterwards. `startHome` signs a user in and
 * moves the UI to home, which opens the question; the tests then press the buttons through the
 * captured overlay props. The service and its account are shared, so `beforeEach` resets the
 * faults, the consent and the phone's storage.
 */
import { phone } from "@phone/controls";
import { startService } from "@service";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import type { UIManagerState } from "../Application/UIManager";
import type { ActionOverlayProps } from "../Application/UserInterface";
import strings from "../Localization/strings/en.json";
import { newQueryable } from "../Queries/Queryable";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { REQUEST_FAILED_FAILURE, REQUEST_FORBIDDEN_FAILURE } from "../Web/WebFailure";
import { newCohortsSettingManager } from "./CohortsSettingManager";
import { startTestUser } from "./startTestUser";

const PASSWORD = "sample-password";
const LAUNCHES = StoreManagerKeys.AppLaunchCountForCohortsSetting;
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 5, faults: [] },
});
afterAll(() => service.close());
const [account] = service.accounts;

beforeEach(async () => {
  service.control({ faults: [] });
  account.profile.user_prefs.cohort_use_permitted = false;
  await emptyTestPhone();
});

async function startHome() {
  const run = startTestUser(service.url);
  const ui = newQueryable<UIManagerState>({ state: "login" }, "ui");
  const questions: ActionOverlayProps[] = [];
  const app = Object.assign(run.app, {
    strings: () => strings,
    getUIManager: () => ui,
    getUi: () => ({ showActionOverlay: (props: ActionOverlayProps) => void questions.push(props) }),
  });
  const manager = newCohortsSettingManager({ app });
  manager.start();
  await run.signIn(account.profile, PASSWORD);
  // The profile is known by now, but the UI is still at login, so nothing may be asked yet.
  expect(questions).toEqual([]);
  ui.setState({ state: "home" });
  const activities: number[] = [];
  const query = run.store.getCollection("activities").queryCollection({}, {});
  // Notes the length of the list at each delivery, so that a test can tell whether the activities
  // were disturbed.
  query.observe({ changed: ({ length }) => void activities.push(length) });
  return {
    ...run,
    manager,
    ui,
    activities,
    ask: () => vi.waitFor(() => expect(questions).not.toHaveLength(0)).then(() => questions.at(-1)!),
    questions,
    launches: () => run.store.getItem(LAUNCHES),
  };
}

/**
 * The manager ignores a repeated state, so the phone has to leave before it can return. The short
 * wait lets the counter be read and stored, which the manager does without being awaited.
 */
async function returnToApp() {
  phone.set({ appState: "background" });
  phone.set({ appState: "active" });
  await new Promise((resolve) => setTimeout(resolve, 5));
}

test("consent brings the comparisons, and no activity is away meanwhile", async () => {
  const { ask, store, activities, launches, settled } = await startHome();
  const comparisons = store.getCollection("activityCohorts");
  const all = await comparisons.all();
  // Emptied after the sign-in, so that comparisons found later were brought by the sync that
  // consent starts.
  await comparisons.empty();
  (await ask()).onPrimaryButtonPressed?.();
  await vi.waitFor(async () => expect(await comparisons.all()).toHaveLength(all.length));
  expect((await settled()).syncState.error).toBeNull();
  expect(activities).toHaveLength(1);
  expect(account.profile.user_prefs.cohort_use_permitted).toBe(true);
  // 11 is one above the limit of 10 and marks the end of counting.
  expect(await launches()).toBe(11);
});

test("the question comes back later if consent cannot be stored", async () => {
  const { manager, launches } = await startHome();
  service.control({ faults: [{ path: "/service/webapi/v2/user/self", effect: "fail" }] });
  expect(await manager.changeCohortsSetting(true)).toEqual(REQUEST_FAILED_FAILURE);
  // The manager stores 11 at once and 0 after the failure, awaiting neither, so the value is
  // polled.
  await vi.waitFor(async () => expect(await launches()).toBe(0));
});

test("after a refusal ten returns to the app are counted, and no more", async () => {
  const { ask, questions, launches, connector } = await startHome();
  const question = await ask();
  // A sync while the question is open must not put it a second time, nor must the one after the
  // refusal.
  await connector.syncAsync({});
  question.onSecondaryButtonPressed?.();
  for (let count = 1; count <= 12; count++) {
    await returnToApp();
    // Returns 1 to 10 each add one; the 11th and 12th leave the counter at 10.
    expect(await launches()).toBe(Math.min(count, 10));
  }
  await connector.syncAsync({});
  expect(questions).toHaveLength(1);
});

test("an answer given after the sign-in has ended counts for nobody", async () => {
  const { manager, ask, ui, users, untilStatus, launches } = await startHome();
  const question = await ask();
  // Not awaited, so that the sign-out overtakes the change.
  const change = manager.changeCohortsSetting(true);
  users.logout();
  expect(await change).toEqual(REQUEST_FORBIDDEN_FAILURE);
  await untilStatus("loggedOut");
  ui.setState({ state: "login" });
  // The overlay is left over from the ended sign-in, and neither button may store a count.
  question.onSecondaryButtonPressed?.();
  question.onPrimaryButtonPressed?.();
  await returnToApp();
  expect(await launches()).toBeNull();
});

test("whoever has consented is not asked, and the counting ends", async () => {
  account.profile.user_prefs.cohort_use_permitted = true;
  const { questions, store, launches } = await startHome();
  // As if the user had refused and come back four times; consent then turns the 4 into 11, not 5.
  await store.setItem(LAUNCHES, 4);
  await returnToApp();
  expect([questions, await launches()]).toEqual([[], 11]);
});
