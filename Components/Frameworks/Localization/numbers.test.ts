import { afterEach, expect, test } from "vitest";
import { dayjs } from "../Periods/dayjs";
import { afterValue, formatPercentage } from "./numbers";

afterEach(() => void dayjs.locale("en"));

test.each([
  ["en", "17.2%", "%"],
  ["de", "17,2\u00a0%", "\u00a0%"],
])("per cent is written one way in %s: %j", (language, text, unit) => {
  dayjs.locale(language);
  expect(formatPercentage(17.24, { maximumFractionDigits: 1 })).toBe(text);
  expect([afterValue("%"), afterValue("km"), afterValue("")]).toEqual([unit, " km", ""]);
});
