/*
 * Checks the profile form through its presenter: what is sent and when, what the rows show, how
 * failures are told and when the screen closes. openForm sets the presenter on a fake user manager
 * that takes over a change at once but leaves its promise waiting until the test answers. The
 * tests act through the view's props or the presenter's hooks, then look at the patches sent, the
 * values and the errors.
 */
import {
  type ChangeOutcome,
  mergeInDepth,
  newQueryable,
  type ProfilePatch,
  REQUEST_FAILED_FAILURE,
  type UserProfile,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { KinetraProfileSettingsPresenter } from "./KinetraProfileSettingsPresenter";

/**
 * The height is exactly six feet, 6 × 0.3048 m, which the test of whole feet relies on.
 */
const ROBIN: UserProfile = {
  email: "robin@example.com",
  first_name: "Robin",
  last_name: "Verhage",
  gender: "M",
  birthdate: "1984-05-02",
  user_metrics: { weight_kg: 190, height_metres: 1.8288 },
  user_prefs: { default: { distance: "km", energy: "kcal" }, weight: "kg", date: "MM/DD/YY" },
};

/** Changes are answered one by one, when the test says so. */
function openForm(profile = ROBIN) {
  // getWantedProfile reads this directly, while the query carries it only after setState, so the
  // two differ between a change and its answer.
  let content = profile;
  const recordOf = () => ({
    profileInfo: { content, error: null, updateState: { status: "idle", error: null } },
  });
  const user = newQueryable(recordOf(), "user");
  const waiting: ((failure?: ChangeOutcome) => void)[] = [];
  // The patch is merged before the promise is made. A failure puts back the whole profile as it
  // was before this call. The query is updated before the promise resolves, so the new state is
  // there when the awaiting code goes on.
  const updateSelf = vi.fn((patch: ProfilePatch) => {
    const before = content;
    content = mergeInDepth(content, patch);
    return new Promise<ChangeOutcome>((resolve) =>
      waiting.push((failure) => {
        if (failure) content = before;
        user.setState(recordOf());
        resolve(failure);
      }),
    );
  });
  const exitScreen = vi.fn();
  const app = newTestApp({
    getUserManager: () =>
      ({ query: () => user.query(), self() {}, updateSelf, getWantedProfile: () => content }) as never,
    getActivityManager: () => ({ sync() {} }) as never,
    // Both ways of closing share one mock, so the tests count either.
    getUi: () => ({ exitScreen, exitScreenOf: exitScreen }),
  });
  const presenter = new KinetraProfileSettingsPresenter({ app });
  const props = newTestView(presenter);
  const shown = (reference: string) => {
    props().generateFormContents();
    return props().formData.get(reference);
  };
  // Gives undefined for a row without an error and also for a reference that has no row.
  const errorOf = (reference: string) =>
    props()
      .generateFormContents()
      .flatMap((row) =>
        "reference" in row && row.reference === reference && "error" in row ? row.error : [],
      )[0];
  return {
    presenter,
    props,
    shown,
    errorOf,
    exitScreen,
    // Patches in the order of the calls, whether answered or not.
    sent: () => updateSelf.mock.calls.map(([patch]) => patch),
    // Answers the oldest waiting change; no argument means success, and with nothing waiting it
    // does nothing.
    answer: (failure?: ChangeOutcome) => waiting.shift()?.(failure),
    // Changes the profile without going through updateSelf, so sent() does not grow.
    syncBrings: (change: ProfilePatch) => {
      content = mergeInDepth(content, change);
      user.setState(recordOf());
    },
  };
}

// The weight of 190 kg is about 419 lb, yet 400 × 0.453592 is expected: choosing pounds also
// brings the weight down to 400 lb, in the same patch. The height shows the conversion from text,
// 183 cm to 1.83.
test.each([
  ["weightUnitsPicker", "lb", { user_prefs: { weight: "lbs" }, user_metrics: { weight_kg: 400 * 0.453592 } }],
  ["distanceUnitsPicker", "mi/ft", { user_prefs: { default: { distance: "mi" } } }],
  ["genderPicker", "Female", { gender: "F" }],
  ["dayOfWeekPicker", "Saturday", { user_prefs: { week_start_day: "saturday" } }],
  ["heightPicker", "183 cm", { user_metrics: { height_metres: 1.83 } }],
])("%s %s is sent at once, and nothing else", (reference, text, patch) => {
  const { props, sent } = openForm();
  props().onValueChange(reference, text);
  expect(sent()).toEqual([patch]);
});

test("a height of whole feet is one of the choices, and dates are written as chosen", () => {
  const { props, shown } = openForm(mergeInDepth(ROBIN, { user_prefs: { default: { distance: "mi" } } }));
  const row = props()
    .generateFormContents()
    .find((one) => "reference" in one && one.reference === "heightPicker");
  // The shown text has to be among the options letter for letter, so whole feet need the same
  // spelling, without inches, in both.
  expect(row).toMatchObject({ options: expect.arrayContaining([shown("heightPicker")]) });
  expect([shown("heightPicker"), shown("birthdatePicker")]).toEqual(["6'", "05/02/1984"]);
});

test("a name that is typed outlives a sync, is sent when the screen is left, and only then closes it", async () => {
  const { presenter, props, shown, sent, answer, syncBrings, exitScreen } = openForm();
  props().onValueChange("firstNameTextInput", "Rob");
  const { generateFormContents } = props();
  // The sync touches another row while the first name is only typed: the synced last name must
  // appear, the typed first name must stay.
  syncBrings({ last_name: "Visser" });
  expect(props().generateFormContents).not.toBe(generateFormContents); // else the view does not redraw
  expect([shown("firstNameTextInput"), shown("lastNameTextInput")]).toEqual(["Rob", "Visser"]);
  expect(sent()).toEqual([]);
  // Going back sends the typed name and keeps the screen open until the answer.
  presenter.onHardwareBack();
  expect(sent()).toEqual([{ first_name: "Rob" }]);
  expect(exitScreen).not.toHaveBeenCalled();
  answer();
  await vi.waitFor(() => expect(exitScreen).toHaveBeenCalledOnce());
  // After the successful answer nothing is left to send, so leaving must not repeat the patch.
  presenter.onExit();
  expect(sent()).toHaveLength(1);
});

test("a change that fails is told at its row, and forgets the wish to leave", async () => {
  const { props, shown, errorOf, answer, exitScreen } = openForm();
  props().onValueChange("lastNameTextInput", "Visser");
  props().onBack();
  answer(REQUEST_FAILED_FAILURE);
  await vi.waitFor(() => expect(errorOf("lastNameTextInput")).toMatch(/internet/i));
  // The failed change has been undone in the profile, and the row shows the old name again.
  expect(shown("lastNameTextInput")).toBe("Verhage");
  // This change succeeds. If the earlier press on back were still remembered, its answer would
  // close the screen.
  props().onValueChange("genderPicker", "Female");
  answer();
  // A timer runs after the promise callbacks already queued, so a close set off by the answer
  // would have happened before the check.
  await new Promise((resolve) => setTimeout(resolve));
  expect(exitScreen).not.toHaveBeenCalled();
});

test("who goes on with another row while the way back waits for an answer stays on the form", async () => {
  const { props, answer, exitScreen } = openForm();
  props().onValueChange("lastNameTextInput", "Visser");
  props().onBack();
  // Comes after the press on back and thereby takes it back, although the answer to the name is a
  // success.
  props().onValueChange("genderPicker", "Female");
  answer();
  await new Promise((resolve) => setTimeout(resolve));
  expect(exitScreen).not.toHaveBeenCalled();
});

test("each row tells its own failure until its next change; a choice that changes nothing is none", async () => {
  const { props, errorOf, sent, answer } = openForm();
  const rows = ["genderPicker", "timeDisplayPicker", "energyUnitsPicker"];
  const errors = () => rows.map((reference) => Boolean(errorOf(reference)));
  // The profile already has M, so this sends nothing.
  props().onValueChange("genderPicker", "Male");
  expect(sent()).toEqual([]);
  props().onValueChange("genderPicker", "Female");
  props().onValueChange("timeDisplayPicker", "12 hour clock");
  props().onValueChange("energyUnitsPicker", "kJ");
  // Answers go to the oldest change first: gender fails, time display succeeds, energy fails.
  for (const failure of [REQUEST_FAILED_FAILURE, undefined, REQUEST_FAILED_FAILURE]) answer(failure);
  await vi.waitFor(() => expect(errors()).toEqual([true, false, true]));
  // A new choice clears the error of its own row at once, before any answer, and leaves that of
  // gender.
  props().onValueChange("energyUnitsPicker", "kJ");
  expect(errors()).toEqual([true, false, false]);
});

test("a failure that comes while the way back is pressed is read first; then it holds nobody back", async () => {
  const { props, sent, answer, exitScreen } = openForm(
    mergeInDepth(ROBIN, { user_metrics: { weight_kg: 9 } }),
  );
  props().onValueChange("firstNameTextInput", "Rob");
  props().onUpdate?.();
  answer(REQUEST_FAILED_FAILURE);
  await vi.waitFor(() => expect(props().isUpdating).toBe(false));
  // The failure has only just come, so this press does not close the screen.
  props().onBack();
  expect(exitScreen).not.toHaveBeenCalled();
  // Moves the clock two seconds ahead instead of waiting; the same press now closes the screen.
  vi.spyOn(Date, "now").mockReturnValue(Date.now() + 2000);
  props().onBack();
  vi.restoreAllMocks();
  expect(exitScreen).toHaveBeenCalledOnce();
  // Neither the failed name nor the replacement for the weight of 9 kg sets off a second change on
  // the way out.
  expect(sent()).toHaveLength(1);
});

test("who leaves during a change is told if it fails", async () => {
  const { presenter, props, answer } = openForm();
  props().onValueChange("genderPicker", "Female");
  // The view goes before the answer comes, so no row can show the failure and an alert has to.
  presenter.viewWillNotUpdate();
  answer(REQUEST_FAILED_FAILURE);
  // The cast reaches a list of alerts that the Alert used in tests keeps and React Native's type
  // does not have.
  await vi.waitFor(() => expect((Alert as unknown as { shown: object[] }).shown).toHaveLength(1));
});

// Showing 65 kg in place of 9 sends nothing by itself. The height change then carries both values,
// 170 cm as 1.7 and the weight as 65.
test("an impossible weight is replaced and sent with the next change", () => {
  const { props, shown, sent } = openForm(mergeInDepth(ROBIN, { user_metrics: { weight_kg: 9 } }));
  expect(shown("weightInput")).toBe("65 kg");
  props().onValueChange("heightPicker", "170 cm");
  expect(sent()).toEqual([{ user_metrics: { weight_kg: 65, height_metres: 1.7 } }]);
});
