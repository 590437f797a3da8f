import { StoreManagerKeys, type WorkoutCatalogue } from "@framework";
import { phone } from "@phone/controls";
import { startService } from "@service";
import { signIn, startTestApp } from "@tests/startTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import type { KinetraUI } from "@ui/KinetraUI";
import type { ActionOverlayProps } from "@ui/Root/Overlays/ActionOverlayProps";
import { Alert } from "react-native";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { KinetraTrailsPresenter } from "./Planning/KinetraTrailsPresenter";
import { KinetraWorkoutsDetailListPresenter } from "./Workouts/KinetraWorkoutsDetailListPresenter";
import { KinetraWorkoutsDetailPresenter } from "./Workouts/KinetraWorkoutsDetailPresenter";
import { KinetraWorkoutsPresenter } from "./Workouts/KinetraWorkoutsPresenter";

const PASSWORD = "sample-password";
const RUN = "16769";
const WORKOUTS = "/service/webapi/v2/training/workouts";

/**
 * Port 0 lets the operating system pick a free port, so the app has to take the address from
 * `service.url`.
 */
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 10, faults: [] },
});
afterAll(() => service.close());
/**
 * The service's own records, which tests read to see what really arrived there.
 */
const [{ trails, workouts }] = service.accounts;

const { app } = startTestApp(service.url);
const notices: ActionOverlayProps[] = [];
const exitScreenOf = vi.fn();
const ui: Partial<KinetraUI> = {
  exitScreenOf,
  // Like the real overlay, it returns the function that hides it. Here that removes the notice
  // from the list, so `notices` holds those still showing.
  showActionOverlay(notice) {
    notices.push(notice);
    return () => void notices.splice(notices.indexOf(notice), 1);
  },
};
// Must happen before a presenter is opened, since `getUi` is expected to find this object.
Object.assign(app, { getUi: () => ui });
await signIn(app, "runner@example.com", PASSWORD);

// A test may leave the network off or a fault set, and both would carry over to the next test.
beforeEach(() => {
  phone.set({ network: true });
  service.control({ faults: [] });
});

/**
 * Opens the presenter as new each time, so opening the same id twice shows what was kept outside
 * it.
 */
const openWorkout = (id: string) => {
  const workoutsDetail = { id, title: `Workout ${id}`, description: "" };
  return newTestView(new KinetraWorkoutsDetailPresenter({ app, workoutsDetail, screenTitle: "Speed" }));
};

test("a trail taken off the watch moves to the others, and an empty section goes", async () => {
  const props = newTestView(new KinetraTrailsPresenter({ app }));
  // Read before anything has arrived: loading, with no sections at all.
  expect(props()).toMatchObject({ isLoading: true, rowsForSections: [] });
  const shown = () => props().rowsForSections.map(({ key, data }) => [key, data.length]);
  await vi.waitFor(() =>
    expect(shown()).toEqual([
      ["ON YOUR WATCH", 3],
      ["NOT ON YOUR WATCH", 5],
    ]),
  );
  // Takes the selected trails off one after another, waiting for each sync to finish.
  for (const { id } of Object.values(trails.selected_trails))
    await app.getTrailsManager().syncTrails(id, false);
  // The 3 trails join the 5 others to make 8, and the section left empty is gone rather than shown
  // with no rows.
  expect(shown()).toEqual([["NOT ON YOUR WATCH", 8]]);
});

test("a sport has the goals of its workouts, in the catalogue's order, and stays chosen", async () => {
  const props = newTestView(new KinetraWorkoutsPresenter({ app }));
  const shown = () => props().workoutGoals.map(({ title }) => title);
  await vi.waitFor(() => expect(shown()).toEqual(["Speed", "Endurance", "Fitness", "Fat burn", "Power"]));
  // Switches away from the sport selected at the start. The list is checked without waiting,
  // because the catalogue is already loaded and selecting presents at once.
  props().onSelectActivity(1);
  expect(shown()).toEqual(["Endurance", "Power", "Speed"]);

  // The default string marks the sport just selected, so a reference made without a second
  // argument belongs to it.
  const reference = (goal: string, bitfield_of_activity_types = "2050") => ({
    unique_id: "u1",
    goal: `INTERVAL_PATTERN_GOAL_${goal}`,
    bitfield_of_activity_types,
  });
  // Of the five references, FAT_BURN belongs to another sport, CUSTOM is no known goal and the
  // second POWER is a repeat, which leaves Power and Speed.
  const catalogue: WorkoutCatalogue = {
    interval_cross_references: [
      reference("POWER"),
      reference("FAT_BURN", "18819"),
      reference("CUSTOM"),
      reference("SPEED"),
      reference("POWER"),
    ],
    id_mapping: { u1: "1" },
    string_map: [],
  };
  // Writing to the store reaches the open presenter through its query. Only the goals of the
  // selected sport appear, which shows that a new catalogue does not reset the choice.
  await app.getStoreManager().setItem(StoreManagerKeys.Workouts, catalogue);
  expect(shown()).toEqual(["Power", "Speed"]);
});

test("a goal lists its workouts for one sport", () => {
  const [{ training }] = service.accounts;
  const type = "INTERVAL_PATTERN_GOAL_SPEED";
  // The catalogue is passed in as a parameter, just as the goals screen does, so the list can be
  // read at once without binding or waiting.
  const parts = { app, workouts: training, type, activityType: RUN, title: "Speed" };
  const { workoutsDetails } = new KinetraWorkoutsDetailListPresenter(parts).presentedData();
  expect(workoutsDetails).toMatchObject([
    { id: "501", title: "Short and sharp", description: "Eight fast minutes with easy jogging between them" },
    { id: "502" },
  ]);
});

test("a workout shows each step once, with what ends it", async () => {
  const props = openWorkout("506");
  await vi.waitFor(() => expect(props().steps).toHaveLength(4));
  // Step 3 ends at a heart rate zone, which has a name but no unit. Step 4 has no quantity at all,
  // as nothing measurable ends it.
  expect(props().steps.map((step) => [step.order, step.title, step.metricValue, step.metricUnit])).toEqual([
    [1, "Warm up", "2", "km"],
    [2, "Work hard", "0.4", "km"],
    [3, "Recover", "Fat burn", undefined],
    [4, "Cool down", undefined, undefined],
  ]);
});

test("the last level of a drag holds, and is there before the service has answered the next time", async () => {
  const props = openWorkout("501");
  expect(props()).toMatchObject({ level: undefined, steps: [] });
  await vi.waitFor(() => expect(props().level).toBe(2));
  // Imitates a drag across several levels without pausing for the service, so the calls overlap.
  for (const level of [3, 4, 3, 1]) props().onUserDifficultyLevelIndexChanged(level);
  // The last level shows immediately, before the service has answered.
  expect(props()).toMatchObject({ level: 1, isUpdating: true });
  await vi.waitFor(() => expect(props()).toMatchObject({ level: 1, workoutTitle: "Waiting to sync" }));
  // Level 1 is stored by the service as a difficulty of -5, so this checks the value sent and not
  // just the one shown.
  expect(workouts["501"].interval_pattern.user_difficulty).toBe(-5);

  const isStored = async () => {
    const stored = await app.getStoreManager().getItem(StoreManagerKeys.WorkoutDetails);
    return stored?.interval_pattern?.user_difficulty === -5;
  };
  // The store is polled because it may be written later than the props change.
  await vi.waitFor(async () => expect(await isStored()).toBe(true));
  // A newly opened presenter shows level 1 in its first props, without any wait, so it must come
  // from what was stored.
  expect(openWorkout("501")().level).toBe(1);
});

test("a level that the service does not take goes back, and the user is told", async () => {
  const props = openWorkout("502");
  await vi.waitFor(() => expect(props().level).toBe(2));
  // Set after the workout has loaded and limited to PUT, so only the update fails.
  service.control({ faults: [{ path: WORKOUTS, method: "PUT", effect: "fail" }] });
  props().onUserDifficultyLevelIndexChanged(4);
  // The level returns from 4 to the 2 that was there before, and the title returns with it.
  await vi.waitFor(() =>
    expect(props()).toMatchObject({ level: 2, isUpdating: false, workoutTitle: "Workout 502" }),
  );
  // The cast reaches the `shown` list that the test version of `Alert` keeps.
  await vi.waitFor(() => expect((Alert as unknown as { shown: object[] }).shown).toHaveLength(1));
});

test("a workout that could not be fetched comes when the network returns", async () => {
  // The fault applies once, so a second request can succeed.
  service.control({ faults: [{ path: WORKOUTS, effect: "fail", times: 1 }] });
  const props = openWorkout("503");
  await vi.waitFor(() =>
    expect(props()).toMatchObject({ isLoading: false, failure: expect.stringMatching("Unknown error") }),
  );
  // The network is already on, so it has to go off before it can come back.
  for (const network of [false, true]) phone.set({ network });
  await vi.waitFor(() => expect(props().steps).not.toHaveLength(0));
});

test("without a network, a notice closes the screen, or goes when the workouts have come", async () => {
  phone.set({ network: false });
  newTestView(new KinetraWorkoutsPresenter({ app }));
  await vi.waitFor(() => expect(notices).toHaveLength(1));
  expect(exitScreenOf).not.toHaveBeenCalled();
  notices[0].onPrimaryButtonPressed!();
  expect(exitScreenOf).toHaveBeenCalledOnce();
  phone.set({ network: true });
  // The returning network runs the request again, and its completion hides the notice.
  await vi.waitFor(() => expect(notices).toEqual([]));
});
