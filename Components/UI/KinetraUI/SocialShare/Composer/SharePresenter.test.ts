/*
 * Tests the share composer's presenter through the props it gives to its view, with permissions
 * and screen exits replaced by stubs. `openComposer` makes a new app and presenter each time.
 * Tests then press by calling a prop and read the result with a new `props()`, because an object
 * read earlier would not show later changes. Results that come after a promise are awaited with
 * `vi.waitFor`.
 */
import { type ActivityRecord, SocialShareModule } from "@framework";
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { beforeEach, expect, test, vi } from "vitest";
import { POSITION, STEPS } from "./choices";
import { SharePresenter } from "./SharePresenter";

const RUN = 0;
const GYM = 9;

/**
 * `more` is spread last and not merged deeply: given `aggregates` replace all the default ones, so
 * measures left out are really absent.
 */
const newActivity = (activity_type_id_hx: number, more: Partial<ActivityRecord> = {}) =>
  ({
    id: 7,
    activity_type_id_hx,
    start_datetime: "2026-05-20T10:00:00Z",
    links: { self: "/activity/7", share: "https://web.example/7" },
    aggregates: {
      distance_total: 10_004,
      active_time_total: 3000,
      heartrate_avg: 140,
      metabolic_energy_total: 2e6,
    },
    ...more,
  }) as ActivityRecord;

function openComposer(
  activityRecord: ActivityRecord,
  { place, isAllowed = true }: { place?: number; isAllowed?: boolean } = {},
) {
  const [exitScreen, exitScreenOf] = [vi.fn(), vi.fn()];
  // Returned to the test as well, and looked up by reference, so a test can swap a check after the
  // composer has opened.
  const permissions = {
    checkCameraPermission: async () => false,
    checkGalleryPermission: async () => isAllowed,
    requestGalleryPermission: async () => true, // as after "don't ask again"
  };
  const app = newTestApp({
    getUi: () => ({ exitScreen, exitScreenOf }),
    getPermissionManager: () => permissions,
  });
  app.getActivityManager().start();
  vi.spyOn(app.getWebConnector(), "getWebConfig").mockReturnValue({ userAgent: "Test" } as never);
  const presenter = new SharePresenter({ app, activityRecord, rankingCTA: place });
  return { presenter, props: newTestView(presenter), exitScreen, exitScreenOf, permissions };
}

// SocialShareModule is shared by the tests, so a spy left on it would carry its answers and call
// counts into the next one.
beforeEach(() => void vi.restoreAllMocks());

test("a picture is shared once, however often one presses, and closes its own screen only", async () => {
  const { presenter, props, exitScreen, exitScreenOf } = openComposer(newActivity(RUN));
  // Replaced by the promise's `resolve` once `share` is called, which lets the test decide when
  // sharing ends.
  let finish = (_: boolean) => {};
  const share = vi
    .spyOn(SocialShareModule, "share")
    .mockImplementation(() => new Promise((resolve) => (finish = resolve)));
  // Both presses come before anything is awaited, so the second meets a share that is still under
  // way.
  props().onShare();
  props().onShare();
  await vi.waitFor(() => expect(share).toHaveBeenCalledOnce());
  expect(props().editableTextInput).toBe(false);
  // Skips the first three arguments and checks the two texts after them: a distance of 10,004
  // metres is written as "10.00 km".
  expect(share.mock.calls[0].slice(3)).toEqual([
    expect.stringContaining("10.00 km"),
    expect.stringMatching(/^Activity - 10.00 km with /),
  ]);
  // Even with false as the answer, the composer has to close its screen and free the text again.
  finish(false);
  await vi.waitFor(() => expect(props().editableTextInput).toBe(true));
  expect(exitScreenOf.mock.calls).toEqual([[presenter]]);
  expect(exitScreen).not.toHaveBeenCalled();
});

test("a picture that could not be shared stays, and that is told", async () => {
  const { props, exitScreenOf } = openComposer(newActivity(RUN));
  vi.spyOn(SocialShareModule, "share").mockRejectedValue(new Error("no room"));
  props().onShare();
  // Nothing in these tests empties the list of alerts, so a length of 1 also relies on the tests
  // before having shown none.
  await vi.waitFor(() => expect((Alert as unknown as { shown: object[] }).shown).toHaveLength(1));
  await vi.waitFor(() => expect(props().editableTextInput).toBe(true));
  expect(exitScreenOf).not.toHaveBeenCalled();
});

test("pressing for a text again takes off an empty one, and keeps one with words", () => {
  const { props } = openComposer(newActivity(RUN));
  // Each call presses once and then reads, so the three calls below are three presses in a row.
  const isShown = () => {
    props().onEnterMessage();
    return props().visibleTextInput;
  };
  expect([isShown(), isShown(), isShown()]).toEqual([true, false, true]);
  props().onTextChanged("Round the lake");
  expect(isShown()).toBe(true);
});

test("back from choosing a photo brings panel and text back as they were; nothing is shared without the gallery", async () => {
  const { presenter, props, exitScreen } = openComposer(newActivity(RUN), { isAllowed: false });
  const share = vi.spyOn(SocialShareModule, "share");
  props().onEnterMessage();
  props().onTextAlignmentChanged(POSITION.EVEN);
  props().onShare();
  await vi.waitFor(() => expect(props().editableTextInput).toBe(true));
  // The request is granted but the check still says no, and the picture must not be shared on the
  // request's word alone.
  expect(share).not.toHaveBeenCalled();
  expect(props()).toMatchObject({ shareStep: STEPS.SET_TEXT_OPACITY, alignmentPosition: "justify" });
  presenter.onHardwareBack();
  expect(exitScreen).toHaveBeenCalledOnce();
});

// With a bounding box, only two figures are expected although heart rate and energy are there too:
// 10,004 metres read "10.00" and 3000 seconds "50:00". Below a minute the seconds stand alone, as
// "50". Empty aggregates must give no figures, not zeros.
test.each([
  ["a run with a route", newActivity(RUN, { bounding_box: {} as never }), ["10.00", "50:00"]],
  [
    "an hour of weights",
    newActivity(GYM, { aggregates: { active_time_total: 50, heartrate_avg: 99 } }),
    ["50", "99"],
  ],
  ["nothing measured", newActivity(RUN, { aggregates: {} }), []],
])("%s shows what there is", (_, activity, values) => {
  // Cut in the same way as in the panel, since `arrayOverlays` may hold more than is shown.
  const { arrayOverlays, numOfMetricsToShow } = openComposer(activity).props();
  expect(arrayOverlays.slice(0, numOfMetricsToShow).map(({ metricValue }) => metricValue)).toEqual(values);
});

test("a place without a medal's picture of its own opens as any other", () => {
  expect(openComposer(newActivity(RUN), { place: 0 }).props().backgroundOpacity).toBe(0.5);
});

test("a camera that is allowed in the phone's settings can be used at once", async () => {
  const { props, permissions } = openComposer(newActivity(RUN));
  expect(props().isCameraAuthorized).toBe(false);
  // The permission changes only after opening. Leaving the app and coming back, in this order, has
  // to make the presenter check again without any press.
  permissions.checkCameraPermission = async () => true;
  for (const appState of ["background", "active"] as const) phone.set({ appState });
  await vi.waitFor(() => expect(props().isCameraAuthorized).toBe(true));
});
