/*
 * Tests the cards, lines and dismissals of the tracking feature against a test app with a fixed
 * date. newTracking sets up a feature that already knows a band, with the last measurement a
 * chosen number of days ago, and dataOf reads what a card shows, looking through the wrapper of a
 * reminder. Dismissals pass through the real store, so tests wait for them to come back.
 */
import { newMeriloFeature } from "@features/Devices/Merilo/MeriloFeature";
import {
  type DeviceRecord,
  dayjs,
  type GoalProgress,
  MERILO_DEVICE_TYPE,
  newKinetraTrackingAssistiveDocument,
  newKinetraTrackingGoalDocument,
  newKinetraTrackingProgressDocument,
  observeDismissedCards,
  type TrackingSeries,
  type TrackingType,
} from "@framework";
import { bodyDocuments } from "@framework/Feed/Sources/bodyDocuments";
import { emptyTestPhone } from "@framework/Store/emptyTestPhone";
import { newTestApp } from "@tests/newTestApp";
import type { AssistiveCardData } from "@ui/Assistive";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { beforeEach, expect, test, vi } from "vitest";
import { hideGetStarted, hideProgress } from "./Reminders/dismissals";
import { newTrackingFeature } from "./TrackingFeature";

// Only Date is faked: day counts stay predictable while real timers keep running.
vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
beforeEach(emptyTestPhone);

const band = { id: "B1", type: MERILO_DEVICE_TYPE, hardwareRevision: "2" } as DeviceRecord;
const goalOf = (type: TrackingType) => ({ type, activityGoal: { type } }) as GoalProgress;

async function newTracking(daysSinceMeasured: number, hasBIA = true) {
  // The end of the day shows that calendar days are counted. Four days ago becomes 12 December
  // 23:59:59, only about 3 days and 18 hours before now, yet the reminder is expected.
  const measured = dayjs().subtract(daysSinceMeasured, "day").endOf("day");
  const app = newTestApp({ getGoals: () => ({ getTimeOfLastData: () => measured }) });
  const device = newMeriloFeature({ app });
  // The traits are replaced so that each test can choose whether the band measures body
  // composition.
  vi.spyOn(device, "getDeviceTraits").mockReturnValue({ hasBIA, isVeskWatch: false });
  app.registerFeature(device);
  const feature = newTrackingFeature({ app });
  feature.start();
  // Makes the feature remember the band, since the goal documents below are built from a goal
  // alone.
  feature.newCard(newKinetraTrackingAssistiveDocument(["sleep"], band));
  const cardFor = (type: TrackingType) => feature.newCard(newKinetraTrackingGoalDocument(goalOf(type)));
  return { app, feature, cardFor };
}

type CardData = AssistiveCardData & { onContextMenuItemSelected?(index: number): void };

/** A reminder is wrapped in a card that can show another one. */
function dataOf(card: PresenterAndView | null | undefined): CardData | undefined {
  const data = card?.presenter.presentedData();
  // Only a wrapped card has a card property. If it holds null, the recursion ends in undefined.
  return data && "card" in data ? dataOf(data.card as PresenterAndView) : data;
}

// Each row after the first changes one condition for a reminder: the number of days, the type of
// goal or the ability of the band. The goal's own title then shows.
test.each([
  ["fat four days ago", 4, "fat_percentage", true, "Time to measure"],
  ["fat three days ago", 3, "fat_percentage", true, "Body Fat"],
  ["weight long ago", 9, "weight", true, "Weight"],
  ["fat long ago, without a band that could", 9, "fat_percentage", false, "Body Fat"],
] as const)("reminds of a measurement: %s", async (_, days, type, hasBIA, title) => {
  const { cardFor } = await newTracking(days, hasBIA);
  expect(dataOf(cardFor(type))?.title).toBe(title);
});

test("a reminder that is dismissed gives way to the goal, until newer data have grown old", async () => {
  const { app, cardFor } = await newTracking(5);
  const card = cardFor("fat_percentage");
  dataOf(card)?.onContextMenuItemSelected?.(0);
  // The same card object now shows the goal, because its presenter has swapped the inner card.
  expect(dataOf(card)?.title).toBe("Body Fat");
  // A newly made card depends on the stored dismissal, which reaches the feature only later
  // through its observer.
  await vi.waitFor(() => expect(dataOf(cardFor("fat_percentage"))?.title).toBe("Body Fat"));
  // Four days ago is later than the dismissed measurement of five days ago, so the saved time no
  // longer matches, and it is old enough to be due.
  Object.assign(app, { getGoals: () => ({ getTimeOfLastData: () => dayjs().subtract(4, "day") }) });
  expect(dataOf(cardFor("fat_percentage"))?.title).toBe("Time to measure");
});

test("one reminder is enough for goals that are measured together", async () => {
  const { feature } = await newTracking(9);
  const goals = (["muscle_percentage", "fat_percentage"] as const).map((type) => ({
    ...goalOf(type),
    active: true,
    value: 20,
  }));
  const held = { goals, measured: [], devices: [], traits: ["CanMeasureBIA"], dismissals: [] };
  const cards = bodyDocuments(newTestApp(), held).map((document) => dataOf(feature.newCard(document))?.title);
  // Fat is overdue as well and meets the other conditions, so it is isMeasuredAlong, set by
  // bodyDocuments, that holds back the second reminder.
  expect(cards).toEqual(["Time to measure", "Body Fat"]);
});

test("tells how to begin in the words of what was never measured", async () => {
  const { feature } = await newTracking(0);
  const cardFor = (...types: string[]) => feature.newCard(newKinetraTrackingAssistiveDocument(types, band));
  expect(dataOf(cardFor("resting_heartrate"))).toMatchObject({
    title: "Resting Heart Rate",
    subtitle: "Get started",
  });
  // Body composition has a table entry but no device picture, so the answer is null, whereas
  // unknown types throw.
  expect(cardFor("muscle_percentage", "fat_percentage")).toBeNull();
  expect(() => cardFor("mood", "luck")).toThrow("Unknown tracking types mood,luck");
});

test("each kind that was dismissed has one entry, with the value that it had", async () => {
  const app = newTestApp();
  const changed = vi.fn();
  void observeDismissedCards(app, changed);
  const series = (type: TrackingType, value: number) => ({
    type,
    unit: "%",
    values: [{ time: dayjs(0), value }],
  });
  hideGetStarted(app, ["muscle_percentage", "fat_percentage"]);
  // The second call finds the entry of the first and replaces it instead of adding another.
  hideGetStarted(app, ["muscle_percentage", "fat_percentage"]);
  // Muscle replaces the shared entry, since that one includes its type. Then no entry includes fat
  // any more, so fat is appended, which gives two entries in this order.
  hideProgress(app, [series("muscle_percentage", 40), series("fat_percentage", 20)]);
  // The time went in as a Dayjs object and is expected back as ISO text.
  const entry = (types: string, value: number) => ({
    types,
    showCard: false,
    value: { time: dayjs(0).toISOString(), value },
  });
  await vi.waitFor(() =>
    expect(changed).toHaveBeenLastCalledWith([entry("muscle_percentage", 40), entry("fat_percentage", 20)]),
  );
});

test("only values that are there have a line", async () => {
  const { feature } = await newTracking(0);
  const weight: TrackingSeries = { type: "weight", unit: "kg", values: [{ time: dayjs(), value: 70 }] };
  const heightOf = (...series: TrackingSeries[]) =>
    feature.getLineHeight(newKinetraTrackingProgressDocument(series));

  // A document without series has no line and therefore no height.
  expect([heightOf(), heightOf(weight)]).toEqual([null, 80]);
});
