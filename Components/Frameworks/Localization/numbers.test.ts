/*
 * Checks number and percentage texts against the dayjs locale, which is global state that the
 * formatters read at each call.
 */
import { afterEach, expect, test } from "vitest";
import { dayjs } from "../Periods/dayjs";
import { LOCALE_KEYS, numberLocaleOf } from "./locales";
import { afterValue, formatNumber, formatPercentage } from "./numbers";

// Without this reset, the language set by one case would leak into the next.
afterEach(() => void dayjs.locale("en"));

test.each([
  ["en", "17.2%", "%"],
  ["de", "17,2\u00a0%", "\u00a0%"],
])("per cent is written one way in %s: %j", (language, text, unit) => {
  dayjs.locale(language);
  expect(formatPercentage(17.24, { maximumFractionDigits: 1 })).toBe(text);
  expect([afterValue("%"), afterValue("km"), afterValue("")]).toEqual([unit, " km", ""]);
});

test.each(LOCALE_KEYS.map(numberLocaleOf))("whole numbers are written as in %s", (language) => {
  dayjs.locale(language.toLowerCase());
  const { format } = new Intl.NumberFormat(language === "pt" ? "pt-PT" : language, {
    maximumFractionDigits: 0,
  });
  // 998.9 still takes the shortcut without a formatter, 999.5 does not; both must match Intl.
  for (const number of [0, 0.49, 1.5, 998.9, 999.5, 1234.5, 12_345, -7.2])
    expect(formatNumber(number, { maximumFractionDigits: 0 })).toBe(format(number));
});
