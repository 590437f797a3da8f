/*
 * Places days around New Year: the day ahead still counts as present, two days back already as
 * ancient.
 */
import { dayjs } from "@framework/Periods/dayjs";
import { expect, test } from "vitest";
import { epochOf } from "./epochOf";

test.each([
  ["2026-01-02", "present"],
  ["2026-01-01", "present"],
  ["2025-12-31", "past"],
  ["2025-12-30", "ancient"],
])("on 1 January the day %s is %s", (day, epoch) => {
  expect(epochOf(dayjs(day), dayjs("2026-01-01T08:00"), "day")).toBe(epoch);
});
