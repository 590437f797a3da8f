/*
 * Checks that a month or weekday gets the capital its language wants, and a capital in any case
 * where a sentence begins.
 */
import { expect, test } from "vitest";
import { dateInSentence } from "./dateInSentence";

test.each([
  ["sv", "Mer i ", "Juni", "juni"],
  ["sv", "", "juni", "Juni"],
  ["fr", "C'est fini. ", "lundi", "Lundi"],
  ["de", "Mehr im ", "Juni", "Juni"],
  ["en", "More in ", "June", "June"],
  ["ja", "先月より多い：", "6月", "6月"],
])("in %s, after '%s', %s is written %s", (language, before, date, written) => {
  expect(dateInSentence(date, before, language)).toBe(written);
});
