/*
 * Runs the onboarding presenters against fakes and checks where they navigate and what they store.
 * start makes the fake user manager, web connector and navigator for the tests of single pages.
 * Fake timers let those tests step through the waits, and advanceTimersByTimeAsync lets pending
 * promises settle as well. Tests that fake the clock restore it at their end, so the next one
 * starts with the real one.
 */
import { type ChangeOutcome, newQueryable, REQUEST_FAILED_FAILURE, type UserProfile } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { OnboardingDisplayNamePresenter } from "./DisplayName/OnboardingDisplayNamePresenter";
import { OnboardingSocialPresenter } from "./ShareLevel/OnboardingSocialPresenter";
import { SocialOnboardingContainerPresenter } from "./SocialOnboardingContainerPresenter";

/**
 * Has neither a nickname nor a share level, so the name page has to fall back on the first and
 * last name.
 */
const ROBIN: UserProfile = { email: "robin@example.com", first_name: "Robin", last_name: "Verhage" };

function start(profile: UserProfile, outcome?: ChangeOutcome) {
  const recordOf = (content: UserProfile) => ({
    profileInfo: { content, error: null, updateState: { status: "idle", error: null } },
  });
  const user = newQueryable(recordOf(profile), "user");
  // Answers with the outcome but leaves the profile as it is; a test that wants another profile
  // calls deliver.
  const updateSelf = vi.fn(async (_: object) => outcome);
  const app = newTestApp({
    getUserManager: () =>
      ({
        query: () => user.query(),
        self() {},
        updateSelf,
        getWantedProfile: () => user.getState().profileInfo.content,
      }) as never,
    getWebConnector: () =>
      ({ validateNickname: async (name: string) => ({ isValid: name !== "" }) }) as never,
  });
  const onboardingNavigator = { prev: vi.fn(), next: vi.fn() };
  return {
    parts: { app, onboardingNavigator },
    navigator: onboardingNavigator,
    updateSelf,
    deliver: (content: UserProfile) => user.setState(recordOf(content)),
  };
}

test.each([
  ["public", undefined, "next"],
  ["private", undefined, "prev"],
  ["private", REQUEST_FAILED_FAILURE, "nowhere"],
] as const)("a profile made %s, with the outcome %o, leads to %s, once", async (level, outcome, way) => {
  vi.useFakeTimers();
  const { parts, navigator, deliver } = start(ROBIN, outcome);
  const props = newTestView(new OnboardingSocialPresenter(parts));
  props()[level === "public" ? "onTogglePublic" : "onTogglePrivate"]();
  // Short of the page's 750 ms, so neither way may have been taken yet.
  await vi.advanceTimersByTimeAsync(700);
  // A profile that arrives during the wait must neither cut it short nor cause a second move.
  deliver(ROBIN);
  expect(navigator.next.mock.calls.length + navigator.prev.mock.calls.length).toBe(0);
  await vi.advanceTimersByTimeAsync(2000);
  const moves = { next: navigator.next.mock.calls.length, prev: navigator.prev.mock.calls.length };
  expect(moves).toEqual({ next: Number(way === "next"), prev: Number(way === "prev") });
  vi.useRealTimers();
});

test("a name being typed outlives a profile that arrives, and is stored as typed", async () => {
  vi.useFakeTimers();
  const { parts, deliver, updateSelf, navigator } = start(ROBIN);
  const props = newTestView(new OnboardingDisplayNamePresenter(parts));
  expect(props().displayName).toBe("Robin Verhage");
  props().onDisplayNameChanged("robin 😀");
  deliver({ ...ROBIN, nickname: "old" });
  expect(props()).toMatchObject({ displayName: "robin 😀", valid: false });
  // Too early: the typed name still counts as invalid, so this must neither move nor store.
  props().onNext();
  expect(navigator.next).not.toHaveBeenCalled();
  await vi.advanceTimersByTimeAsync(400);
  props().onNext();
  expect(updateSelf.mock.calls).toEqual([[{ nickname: "robin 😀" }]]);
  // No time passes, but the promise of updateSelf settles.
  await vi.advanceTimersByTimeAsync(0);
  expect(navigator.next).toHaveBeenCalledOnce();
  vi.useRealTimers();
});

test("a name's page stays until the name is stored as it stands there, and says what fails", async () => {
  vi.useFakeTimers();
  const { parts, updateSelf, navigator } = start(ROBIN);
  const props = newTestView(new OnboardingDisplayNamePresenter(parts));
  await vi.advanceTimersByTimeAsync(400);
  // Holds for one call; later ones get undefined again, which counts as success.
  updateSelf.mockResolvedValueOnce(REQUEST_FAILED_FAILURE);
  props().onNext();
  expect(props().validating).toBe(true);
  await vi.advanceTimersByTimeAsync(0);
  expect((Alert as unknown as { shown: object[] }).shown).toHaveLength(1);

  props().onNext();
  // Changes the name while the old one is being stored, so that success must not close the page.
  props().onDisplayNameChanged("Rob");
  await vi.advanceTimersByTimeAsync(400);
  expect(navigator.next).not.toHaveBeenCalled();
  props().onNext();
  props().onNext();
  await vi.advanceTimersByTimeAsync(0);
  expect(navigator.next).toHaveBeenCalledOnce();
  // Leaves out the failed first call. Two remain, so the second onNext in a row stored nothing.
  expect(updateSelf.mock.calls.slice(1)).toEqual([[{ nickname: "Robin Verhage" }], [{ nickname: "Rob" }]]);
  vi.useRealTimers();
});

test("a profile without names offers none", async () => {
  vi.useFakeTimers();
  const props = newTestView(new OnboardingDisplayNamePresenter(start({ email: "a@b.example" }).parts));
  await vi.advanceTimersByTimeAsync(1000);
  // An empty name is not valid, but an untouched page shows no error for it.
  expect(props()).toMatchObject({ displayName: "", valid: false, error: false });
  vi.useRealTimers();
});

test("a double tap moves by one page", () => {
  const exitScreenOf = vi.fn();
  const onboarding = new SocialOnboardingContainerPresenter({
    app: newTestApp({ getUi: () => ({ exitScreenOf }) }),
  });
  // From page 0 this asks for index -1 and exits; the next call falls within the 400 ms.
  onboarding.onHardwareBack();
  onboarding.onHardwareBack();
  expect(exitScreenOf).toHaveBeenCalledOnce();
});
