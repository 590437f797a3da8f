/*
 * Checks the path from a tracking document to the data its card displays, without rendering
 * anything. Each test builds a goal or measurement, wraps it in a document, lets the card factory
 * choose a presenter and compares what that presenter hands to its view. One test app serves all
 * tests, and the expected texts depend on its language and units.
 */
import {
  dayjs,
  type GoalProgress,
  type GoalRecord,
  newKinetraGoalDocument,
  newKinetraTrackingActivityDocument,
  newKinetraTrackingGoalDocument,
  newKinetraTrackingProgressDocument,
} from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { newTrackingCard } from "./newTrackingCard";
import type { TrackingCardProps } from "./TrackingCardView";
import type { TrackingGoalCardProps } from "./TrackingGoalCardView";
import type { TrackingProgressCardProps } from "./TrackingProgressCardView";

const app = newTestApp();
const time = dayjs().subtract(10, "minute");
/**
 * Builds only the goal fields listed here, hence the cast. Targets are strings, as in a stored
 * goal, and calling it without values gives a goal with an empty target list.
 */
const goalOf = (source: string, metric: string, period: string, ...values: string[]) =>
  ({
    type: metric,
    full_type: { activity: "all", metric, period, source },
    targets: values.map((value) => ({ value })),
    links: { self: "" },
  }) as unknown as GoalRecord;
/**
 * The type argument is not checked against the card. If the factory returns null, the result is
 * undefined, and reading a property of it fails the test.
 */
const propsOf = <Props>(document: Parameters<typeof newTrackingCard>[1]) =>
  newTrackingCard(app, document)?.presenter.presentedData() as Props;

const ringsOf = (activityGoal: GoalRecord, activityAggregates: object) => {
  // The goal's source decides the kind of document: web goals take one, goals from other sources
  // the other.
  const newDocument =
    activityGoal.full_type.source === "web" ? newKinetraGoalDocument : newKinetraTrackingActivityDocument;
  const { rings } = propsOf<TrackingCardProps>(newDocument({ time, activityGoal, activityAggregates }));
  return rings.map(
    ({ value, unit, progress, title, subtitle }) =>
      `${value} ${unit} ${progress.toFixed()} % ${title}: ${subtitle}`,
  );
};

test("a goal's ring shows its own period, and the day's goal the week as well", () => {
  const steps = goalOf("watch", "steps_sum", "daily", "10000");
  // 4,000 of 10,000 steps is 40 %. The week's target is seven times the day's, so 21,000 of 70,000
  // is 30 %.
  expect(ringsOf(steps, { daily: 4000, weekly: 21000 })).toEqual([
    "4,000 steps 40 % Today: Goal 10,000 steps",
    "21,000 steps 30 % This Week: Goal 70,000 steps",
  ]);
  const distance = goalOf("web", "distance_sum", "monthly", "50000");
  // Progress is not capped at the target: 62,500 m of 50,000 m gives 125 %.
  expect(ringsOf(distance, { all: 62500 })).toEqual(["62.5 km 125 % This Month: Goal 50 km"]);
  // Without a target the progress has to be 0, not NaN or Infinity.
  expect(ringsOf(goalOf("web", "activities_sum", "weekly"), { all: 2 })[0]).toMatch(/^2 activities 0 %/);
});

test("fitness points have no card; a body goal without a footer of its own has a card", () => {
  const points = goalOf("watch", "pas_sum", "daily", "0");
  const document = newKinetraTrackingActivityDocument({ time, activityGoal: points, activityAggregates: {} });
  expect(newTrackingCard(app, document)).toBeNull();
  const cardOf = (type: string) =>
    propsOf<TrackingGoalCardProps>(
      newKinetraTrackingGoalDocument({ type, target: 70, value: 74, achieved: false, time } as GoalProgress),
    );
  expect(cardOf("weight")).toMatchObject({ currentValue: 74, footer: { footerText: "Enter your weight" } });
  expect(cardOf("sleep").footer).toBeUndefined();
});

test("the latest measurements stand side by side", () => {
  // The index spreads the values: 38.2 for muscle, then 38.2 - 17 = 21.2 for body fat.
  const series = (["muscle_percentage", "fat_percentage"] as const).map((type, index) => ({
    type,
    unit: "%",
    values: [{ time, value: 38.2 - 17 * index, unit: "%" }],
  }));
  const card = propsOf<TrackingProgressCardProps>(newKinetraTrackingProgressDocument(series));
  expect(card.values.map(({ name, value, unit }) => `${name} ${value}${unit}`)).toEqual([
    "Muscle 38.2%",
    "Body Fat 21.2%",
  ]);
  expect(card.footer).toBeUndefined();
});
