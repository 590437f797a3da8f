/*
 * Checks that weekScoresOf orders scores by their age in days.
 */
import { dayjs, type WeekOfStars } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { NO_SCORES, weekScoresOf } from "./weekScores";

const app = newTestApp();
const today = dayjs().startOf("day");
const week = (type: string): WeekOfStars[] => [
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

test("today's score comes first", () => {
  // Today's 80 is last in the series but comes to index 0, and yesterday's 700 to index 1.
  const formattedValues = ["80", "700"];
  expect(weekScoresOf(week("activity_score"), app)).toEqual({ stars: 2, values: [80, 700], formattedValues });
  expect(weekScoresOf(week("steps"), app)).toEqual({ ...NO_SCORES, stars: 2 });
  // The shared constant itself is returned, not a copy.
  expect(weekScoresOf([], app)).toBe(NO_SCORES);
});
