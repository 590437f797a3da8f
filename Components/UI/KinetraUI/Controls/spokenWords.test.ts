/*
 * Checks the word lists for gaps, repeats and languages left as copies of another.
 */
import { LOCALE_KEYS } from "@framework/Localization/locales";
import { expect, test } from "vitest";
import { spokenWords } from "./spokenWords";

/** Their texts are English or those of another language. */
const BORROWERS = ["en-US", "gsw", "sk"];

test("every language has its own word for each control", () => {
  const languages = LOCALE_KEYS.filter((key) => !BORROWERS.includes(key));
  const words = languages.map((language) => Object.values(spokenWords(language)));
  // Two languages with identical lists would make the set smaller.
  expect(new Set(words.map(String)).size).toBe(languages.length);
  // Finds repeated words and also missing ones, since filter(Boolean) drops those and leaves the
  // set too small.
  expect(words.filter((list) => new Set(list.filter(Boolean)).size !== list.length)).toEqual([]);
  expect(spokenWords("ru")).toEqual(spokenWords("en"));
});
