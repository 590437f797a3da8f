/*
 * Tests the order of the feed, the order among insights and the check whether a row must be drawn
 * again. Documents are built with the real constructors, so the relevancy each of them gives
 * itself is tested along with the sorting. The clock stands still at one moment, from which all
 * ages are counted.
 */
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import type { DeviceRecord } from "../Devices/DeviceRecord";
import type { Insight, InsightComparison } from "../Insights/Insight";
import { dayjs } from "../Periods/dayjs";
import type { ActivityRecord } from "../Records/ActivityRecord";
import type { GoalRecord } from "../Records/GoalRecord";
import {
  type FeedDocument,
  insightsComparator,
  newAssistiveDocument,
  newCoachingTipDocument,
  newDailySummaryDocument,
  newDeviceDocument,
  newInsightDocument,
  newKinetraActivityDocument,
  newKinetraGoalDocument,
  newKinetraTrackingAssistiveDocument,
  newRecommendationDocument,
  newSocialDocument,
  newSocialKinetraActivityDocument,
  sortDocuments,
} from ".";

const NOW = dayjs("2017-04-06T15:00:00");

beforeEach(() => {
  // Sorting reads the current time, so without a fixed clock the ages would depend on the day the
  // tests run.
  vi.useFakeTimers({ now: NOW.toDate() });
});
afterEach(() => {
  vi.useRealTimers();
});

/**
 * The link can be set apart from the id, so that two versions of one activity can be made.
 */
const activity = (id: number, start = NOW, self = `/activity/${id}`) =>
  ({ id, start_datetime_user: start.format(), links: { self } }) as ActivityRecord;

const summaryOf = (time = NOW) =>
  newDailySummaryDocument([{ type: "steps_sum", unit: "steps", values: [{ time, value: 9_000 }] }]);

const comparison = (direction: "increase" | "decrease", period: "week" | "month" = "week") =>
  ({
    currentPeriod: { period, startTime: NOW, endTime: NOW },
    previousPeriod: { period, startTime: NOW, endTime: NOW },
    changeType: { direction },
  }) as InsightComparison;

const insight = (fields: Partial<Insight> = {}): Insight => ({
  type: "weight",
  activityType: "none",
  displayType: "trend",
  metricType: "weight",
  unit: "kg",
  creationTime: NOW,
  ...fields,
});

test("a feed shows devices, prompts, reminders, what belongs to today, and then the past, newest first", () => {
  // Has no time of its own and is expected after the dated cards of today but before the
  // activities of this very moment.
  const undatedGoal = newKinetraGoalDocument({
    activityGoal: { muid: "g" } as GoalRecord,
    activityAggregates: {},
  });
  const inOrder: FeedDocument[] = [
    newDeviceDocument({ id: "watch" } as DeviceRecord),
    newAssistiveDocument({ type: "feedback" }),
    newKinetraTrackingAssistiveDocument(["weight"]),
    summaryOf(),
    newCoachingTipDocument({ type: "active_week" }),
    newRecommendationDocument({ zoneIndex: 2, secondsLeft: 600, type: "improve" }),
    newSocialDocument({ friendRequests: [] }),
    undatedGoal,
    newKinetraActivityDocument(activity(1)),
    newSocialKinetraActivityDocument(activity(2)),
    newKinetraActivityDocument(activity(3, NOW.subtract(3, "hour"))),
    summaryOf(NOW.subtract(1, "day")),
  ];
  // Equal documents keep the order they came in, so the input is reversed: a missing rule would
  // then show up as a wrong order.
  expect(sortDocuments([...inOrder].reverse())).toEqual(inOrder);
});

test("an activity with a broken date leaves the others in their order", () => {
  const [first, broken, last] = [1, 2, 3].map((day) =>
    newKinetraActivityDocument(activity(day, NOW.subtract(day, "day"))),
  );
  // Such a text does not parse to a date. Only the other two are checked, since the place of the
  // broken one is left open.
  const odd = newKinetraActivityDocument({ ...broken.data, start_datetime_user: "soon" });
  expect(sortDocuments([last, odd, first]).filter((one) => one !== odd)).toEqual([first, last]);
});

test("good news precedes bad, and a step count waits three days", () => {
  const better = newInsightDocument(insight(), comparison("increase"));
  const worse = newInsightDocument(insight(), comparison("decrease"));
  // Created now, yet expected after a run of two days ago, so its age cannot be what places it.
  const steps = newInsightDocument(insight({ type: "steps", displayType: "single-value-comparison" }));
  const run = newKinetraActivityDocument(activity(1, NOW.subtract(2, "day")));
  expect(sortDocuments([steps, run, worse, better])).toEqual([better, worse, run, steps]);
});

test("insights of one sport go by period, others by age", () => {
  const older = NOW.subtract(1, "day");
  const ofPeriod = (activityType: string, period: "week" | "month", creationTime = NOW) =>
    insight({ activityType, creationTime, valueComparisons: { default: comparison("increase", period) } });
  // Within running the week wins although it is a day older: the period is compared before the
  // age.
  expect(insightsComparator(ofPeriod("running", "week", older), ofPeriod("running", "month"))).toBeLessThan(
    0,
  );
  // With different sports the period has no say, so the older insight comes second despite its
  // shorter period.
  expect(
    insightsComparator(ofPeriod("running", "week", older), ofPeriod("cycling", "month")),
  ).toBeGreaterThan(0);
  // The first insight has comparisons but no default one, so there is no period to compare and the
  // two count as equal.
  expect(insightsComparator(insight({ valueComparisons: {} }), ofPeriod("running", "week"))).toBe(0);
});

/**
 * The row as it is drawn now; each case below gives it a next document.
 */
const run = newKinetraActivityDocument(activity(1), { showTrace: true });

// Id, link and options are varied one at a time. The edited version has the same id with another
// link, and the other activity has the same link with another id, so neither alone is enough to
// recognise a row that can stay.
test.each<[string, boolean, FeedDocument]>([
  ["the same version", false, newKinetraActivityDocument(activity(1), { showTrace: true })],
  ["an edited version", true, newKinetraActivityDocument(activity(1, NOW, "/edited"), { showTrace: true })],
  ["other options", true, newKinetraActivityDocument(activity(1), { showTrace: true, hierarchyUp: true })],
  [
    "another activity",
    true,
    newKinetraActivityDocument(activity(2, NOW, "/activity/1"), { showTrace: true }),
  ],
  ["a card of another kind", true, newCoachingTipDocument({})],
])("a row that shows a run, given %s, draws again: %s", (_, expected, next) => {
  expect(run.hasChanged(run, next)).toBe(expected);
});
