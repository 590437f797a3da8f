/*
 * Checks that a turned date stays within its month, and that the columns follow the written order
 * of a language.
 */
import { expect, test } from "vitest";
import { getDateColumns, turnDate } from "./dateParts";

test("31 January turned to February is its last day", () => {
  // Months count from 0, so 1 is February, which has 29 days in 2024 and 28 in 2023.
  expect(turnDate(new Date(2024, 0, 31), "month", 1)).toEqual(new Date(2024, 1, 29));
  expect(turnDate(new Date(2024, 1, 29), "year", 2023)).toEqual(new Date(2023, 1, 28));
});

test.each([
  ["en-US", ["month", "day", "year"]],
  ["de", ["day", "month", "year"]],
  ["ja", ["year", "month", "day"]],
])("a date in %s is turned in the order in which it is written", (language, parts) => {
  const columns = getDateColumns(new Date(2024, 1, 29), {}, language);
  expect(columns.map(({ part }) => part)).toEqual(parts);
});
