/*
 * Checks that Thai dates keep Gregorian years.
 */
import { expect, test } from "vitest";
import { phone } from "./controls";
import { formatLanguage } from "./formatLanguage";

test("years are counted alike in each language", () => {
  // Thai dates use the Buddhist calendar by default, where 1984 is 2527.
  phone.set({ language: "th-TH" });
  expect(new Date(1984, 5, 14).toLocaleDateString(formatLanguage())).toContain("1984");
});
