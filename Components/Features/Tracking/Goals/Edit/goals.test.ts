/*
 * Tests how goals are edited, first on the draft alone and then through the presenter of the
 * editor. The draft tests compare the target in the user's unit with the edits that would be sent,
 * in stored units. The presenter tests replace the web connector, the sync and the UI of a test
 * app, and decide themselves when a save is answered. A save counts as over only after the sync
 * that follows it, so the helper `end` plays both stages in order.
 */
import { newTestTab } from "@features/Activities/newTestTab";
import {
  type GoalRecord,
  IDLE_REQUEST,
  newQueryable,
  type RequestState,
  type SyncState,
  type TrackingType,
  type UserPreferences,
  type UserProfile,
} from "@framework";
import { phone } from "@phone/controls";
import { Alert } from "react-native";
import { expect, test, vi } from "vitest";
import { GoalDraft } from "./GoalDraft";
import { goalKinds } from "./goalKinds";
import { TrackingEditKinetraGoalPresenter } from "./TrackingEditGoalPresenter";

/**
 * Only the three units are filled in, as the targets and conversions read nothing else from the
 * preferences.
 */
const METRIC = { unitOfLength: "km", unitOfEnergy: "kcal", unitOfMass: "kg" } as UserPreferences;
const IMPERIAL = { unitOfLength: "mi", unitOfEnergy: "kJ", unitOfMass: "lbs" } as UserPreferences;

/**
 * `value` is in the stored unit, so a distance of 50 km is passed as "50000".
 */
const goalOf = (
  source: "web" | "watch" | "body",
  metric: string,
  period: string,
  value: string,
  activity = "all",
) =>
  ({
    active: true,
    type: metric,
    full_type: { activity, metric, period, source },
    targets: [{ value }],
  }) as GoalRecord;

const draftOf = (kind: keyof typeof goalKinds, edited?: GoalRecord, preferences = METRIC) =>
  new GoalDraft(goalKinds[kind], edited, () => preferences);
/**
 * Shortens the edits to strings and keeps their order, with "off" for a goal that is ended.
 */
const sentBy = (draft: GoalDraft) =>
  draft.edits().map((edit) => `${edit.type} ${edit.active ? edit.targets[0].value : "off"}`);

// The last two columns are the target as shown and as sent. 2300 kcal at 4186.8 J each are 9629640
// J, and 110 minutes are 6600 seconds. Fitness points have no entry among the targets and go out
// as 0. The 10 km in the "kinetra" row come from the short range, not from the long one that
// starts at 40.
test.each<[keyof typeof goalKinds, TrackingType, UserPreferences, number, string]>([
  ["tracking", "steps_sum", METRIC, 10000, "10000"],
  ["tracking", "distance_sum", METRIC, 40, "40000"],
  ["tracking", "distance_sum", IMPERIAL, 25, "40233.6"],
  ["tracking", "energy_sum", METRIC, 2300, "9629640"],
  ["tracking", "energy_sum", IMPERIAL, 9600, "9600000"],
  ["tracking", "active_time_sum", METRIC, 110, "6600"],
  ["tracking", "pas_sum", METRIC, 0, "0"],
  ["kinetra", "distance_sum", METRIC, 10, "10000"],
  ["body", "fat_percentage", METRIC, 24.5, "24.5"],
  ["body", "weight", IMPERIAL, 150, "68"],
])("a new %s goal of %s", (kind, metric, preferences, shown, stored) => {
  const draft = draftOf(kind, undefined, preferences);
  draft.chooseMetric(metric);
  expect(draft.target).toBe(shown);
  expect(sentBy(draft)).toEqual([`${metric} ${stored}`]);
});

// The period is part of a goal's identity, so switching it needs two edits, the ending first. The
// entered 5 a week becomes 20 a month, and the limits of 1 and 30 become 4 and 120. A new goal
// that is turned off has nothing to end and sends nothing.
test("a goal that becomes another one ends first, one that changes its target does not", () => {
  const weekly = goalOf("web", "activities_sum", "weekly", "4", "0");
  const draft = draftOf("kinetra", weekly);
  draft.enter(5);
  expect(sentBy(draft)).toEqual(["activities_sum 5"]);
  draft.switchPeriod();
  expect(draft.target).toBe(20);
  expect(draft.spec).toMatchObject({ min: 4, max: 120 });
  expect(sentBy(draft)).toEqual(["activities_sum off", "activities_sum 20"]);
  draft.isOn = false;
  expect(sentBy(draft)).toEqual(["activities_sum off"]);
  expect(sentBy(Object.assign(draftOf("kinetra"), { isOn: false }))).toEqual([]);
});

// The stored 50000 m return as 50 km. Activity "9" offers no distance, so the draft falls back to
// the number of activities with its default of 4.
test("a sport brings back what was set for it; a gym has no distance", () => {
  const draft = draftOf("kinetra");
  draft.takeStoredGoals([goalOf("web", "distance_sum", "weekly", "50000", "1")]);
  draft.chooseActivity("1");
  expect([draft.identity.metric, draft.target]).toEqual(["distance_sum", 50]);
  draft.chooseActivity("9");
  expect([draft.identity.metric, draft.target]).toEqual(["activities_sum", 4]);
  expect(draft.metrics).not.toContain("distance_sum");
});

// Seven choices are there without any trait; what the traits add comes after them, which is why
// the second check starts at index 7.
test("who can swim, hike or run trails can set goals for it", () => {
  const draft = draftOf("kinetra");
  expect(draft.activities).toEqual(["all", "0", "1", "11", "7", "8", "9"]);
  const traits = ["CanSwim", "CanHike", "CanTrailRun"].map((trait) => ({ trait }));
  draft.takeProfile({ traits } as UserProfile);
  expect(draft.activities?.slice(7)).toEqual(["2", "10", "14"]);
});

// The suggestion is 2 kg below the measured 74.6. A profile may arrive again as a new object, or
// only after the user has typed, and in neither case may it replace the entered value.
test("a new weight goal begins below the weight, and keeps what was entered", () => {
  const profile = { user_metrics: { weight_kg: 74.6 }, traits: [{ trait: "CanMeasureBIA" }] } as UserProfile;
  const draft = draftOf("body");
  draft.takeProfile(profile);
  expect(draft.target).toBeCloseTo(72.6);
  draft.enter(70);
  draft.takeProfile({ ...profile });
  expect(sentBy(draft)).toEqual(["weight 70"]);
  const early = draftOf("body");
  early.enter(61);
  early.takeProfile(profile);
  expect(sentBy(early)).toEqual(["weight 61"]);
});

// The goal is still monthly when the metric is chosen again, so the default is 4 times 4, not 4.
// An emptied field holds null until then.
test("what is chosen anew stands in the field, whatever was typed before", () => {
  const draft = draftOf("kinetra");
  draft.enter(1);
  draft.switchPeriod();
  expect(draft.target).toBe(4);
  draft.enter(null);
  expect(draft.target).toBeNull();
  draft.chooseMetric("activities_sum");
  expect([draft.target, draft.isValid]).toEqual([16, true]);
});

const syncStateOf = (status: SyncState["status"]) => ({ syncState: { status, error: null } });

/**
 * Builds an editor for a new goal whose saving stays pending until the test calls `end`.
 */
async function newEditor() {
  const web = newQueryable<{ loginState: object; editGoalState: RequestState; syncState: SyncState }>(
    { loginState: { status: "loggedIn" }, editGoalState: IDLE_REQUEST, ...syncStateOf("done") },
    "web",
  );
  // Each call of `editGoals` puts its own resolver here, so `end` answers the latest save.
  let answer = () => {};
  const editGoals = vi.fn(() => new Promise<void>((resolve) => (answer = resolve)));
  const exitScreenOf = vi.fn();
  const { app } = newTestTab();
  // The replaced sync only starts; `end` finishes it.
  vi.spyOn(app.getActivityManager(), "sync").mockImplementation(() => web.setState(syncStateOf("syncing")));
  const connector = { editGoals, query: () => web.query(), getState: () => web.getState() };
  vi.spyOn(app, "getWebConnector").mockReturnValue(connector as never);
  vi.spyOn(app, "getUi").mockReturnValue({ exitScreenOf } as never);
  const editor = new TrackingEditKinetraGoalPresenter({ app });
  editor.viewWillUpdate({ updatePresentedData() {}, getPresentedComponent: () => null });
  // The error has to be in the state before the promise resolves, so that it can be read as soon
  // as the save returns. "done" may follow only once the sync has begun, or the late "syncing"
  // would overwrite it and the save would never finish.
  const end = async (error: RequestState["error"]) => {
    web.setState({ editGoalState: { status: "idle", error } });
    answer();
    await vi.waitFor(() => expect(web.getState()).toMatchObject(syncStateOf("syncing")));
    web.setState(syncStateOf("done"));
  };
  return { editor, editGoals, exitScreenOf, end };
}

const FAILURE = { code: "webfailure.failed", message: "" } as const;
const FAILED = "We couldn't save your change. Please try again.";

/**
 * Presses the first button of an alert at once, so code that waits for the user goes on. Spying
 * again on the same method returns the existing spy, hence the clearing of calls from an earlier
 * test.
 */
const readAlerts = () =>
  vi
    .spyOn(Alert, "alert")
    .mockClear()
    .mockImplementation((_title, _message, buttons) => buttons?.[0].onPress?.());

test("the editor closes once the goal is set, and says when it was not", async () => {
  const alert = readAlerts();
  const { editor, editGoals, exitScreenOf, end } = await newEditor();
  phone.set({ network: false });
  editor.presentedData().onDone();
  await vi.waitFor(() => expect(alert).toHaveBeenCalledTimes(1));
  expect(editGoals).not.toHaveBeenCalled();
  phone.set({ network: true });

  // The switch shows its new position while the save runs and goes back when it fails; the editor
  // stays open.
  editor.presentedData().onGoalOnToggled();
  await vi.waitFor(() => expect(editor.presentedData()).toMatchObject({ isUpdating: true, goalOn: false }));
  await end(FAILURE);
  expect(alert.mock.lastCall).toContain(FAILED);
  expect(editor.presentedData()).toMatchObject({ isUpdating: false, goalOn: true });
  expect(exitScreenOf).not.toHaveBeenCalled();

  // Pressed twice on purpose: the expected count of 2 is the earlier toggle plus one, so the
  // second press starts no other save.
  editor.presentedData().onDone();
  editor.presentedData().onDone();
  await vi.waitFor(() => expect(editGoals).toHaveBeenCalledTimes(2));
  await end(null);
  expect(editGoals).toHaveBeenCalledTimes(2);
  expect(exitScreenOf).toHaveBeenCalledTimes(1);
});

test("whoever leaves the editor while it saves is told of a failure all the same", async () => {
  const alert = readAlerts();
  const { editor, editGoals, exitScreenOf, end } = await newEditor();
  editor.presentedData().onDone();
  await vi.waitFor(() => expect(editGoals).toHaveBeenCalled());
  // Leaving ends the updates of the view but not the save, whose failure must still raise the
  // alert. No screen may be closed then, as the editor is already gone.
  editor.viewWillNotUpdate();
  await end(FAILURE);
  expect(alert.mock.lastCall).toContain(FAILED);
  expect(exitScreenOf).not.toHaveBeenCalled();
});
