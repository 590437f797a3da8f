/*
 * Checks todaysScoreOf against a fixed clock.
 */
import { dayjs, type TrackingType, type WeekOfStars } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test, vi } from "vitest";
import { NO_SCORE, todaysScoreOf } from "./todaysScore";

const app = newTestApp();
// Has to come before today is computed. Only Date is faked, so timers still run.
vi.useFakeTimers({ now: new Date("2026-12-16T18:00:00"), toFake: ["Date"] });
const today = dayjs().startOf("day");
const week = (type: TrackingType): WeekOfStars[] => [
  {
    stars: 2,
    dailyValues: [
      {
        type,
        unit: "",
        values: [
          { time: today.subtract(1, "day"), value: 700 },
          { time: today, value: 80 },
        ],
      },
    ],
  },
];

test("the tab shows today's points and the week's stars", () => {
  expect(todaysScoreOf(week("activity_score"), app)).toEqual({ stars: 2, score: 80, text: "80" });
  // The stars do not depend on the series: 2 remains, while score and text fall back to those of
  // NO_SCORE.
  expect(todaysScoreOf(week("steps_sum"), app)).toEqual({ ...NO_SCORE, stars: 2 });
  expect(todaysScoreOf([], app)).toEqual(NO_SCORE);
});
