/*
 * Checks how typed text becomes a number under different separators and digits, and where a step
 * leads from a given number.
 */
import { dayjs, KinetraLocaleModule } from "@framework";
import { afterEach, expect, test, vi } from "vitest";
import { readNumber, stepNumber } from "./numberText";

// Mocked separators and the dayjs locale are shared by the tests here, so without this reset one
// case would change the next.
afterEach(() => {
  vi.restoreAllMocks();
  dayjs.locale("en");
});

test.each([
  [".", ",", "1,500", 1500],
  [".", ",", "1,5", 15],
  [".", ",", "62.", 62],
  [".", ",", "12 kg", 12],
  [",", ".", "1.234,5", 1234.5],
  [",", ".", "1,2,3", 1.2],
  [",", "\u202f", "1\u202f500,5", 1500.5],
  [".", ",", "１，２３４．５", 1234.5],
  [".", ",", "๖๕.๕", 65.5],
  [",", "\u202f", "１\u202f５００", 1500],
  [".", ",", "", null],
  [".", ",", "-", null],
])("with decimals after '%s' and groups by '%s', '%s' is %s", (decimal, grouping, text, number) => {
  vi.spyOn(KinetraLocaleModule, "getDecimalSeparator").mockReturnValue(decimal);
  vi.spyOn(KinetraLocaleModule, "getGroupingSeparator").mockReturnValue(grouping);
  expect(readNumber(text)).toBe(number);
});

test("on a Swiss phone both the app's comma and the keyboard's point are read", () => {
  vi.spyOn(KinetraLocaleModule, "getDecimalSeparator").mockReturnValue(".");
  vi.spyOn(KinetraLocaleModule, "getGroupingSeparator").mockReturnValue("’");
  dayjs.locale("de");
  // The point is a decimal in "72.5", where one digit follows, but a group sign in "10.000", where
  // three do.
  expect(["72,5", "72.5", "10.000", "10’000"].map(readNumber)).toEqual([72.5, 72.5, 10_000, 10_000]);
});

test.each([
  [62.37, 0.1, 62.4],
  [62.4, -0.1, 62.3],
  [0.7, 0.1, 0.8],
  [3.2, 0.5, 3.5],
  [3.2, -0.5, 3],
  [10.1, -0.1, 10.05],
  [100, 0.1, 100],
  [250, -0.5, 100],
  [null, 0.1, 10.05],
])("from %s a step of %s leads to %s", (number, step, next) => {
  // Rows that start below 10 get a minimum of 0, the others, null included, 10.05. So 10.1 less
  // 0.1 is raised from 10 to 10.05.
  const minValue = number && number < 10 ? 0 : 10.05;
  expect(stepNumber(number, step, { minValue, maxValue: 100 })).toBeCloseTo(next, 9);
});
