/*
 * Checks the small text helpers with literal examples: filling placeholders, cutting out links,
 * writing durations and accepting e-mail addresses.
 */
import { expect, test } from "vitest";
import { formatDurationPattern } from "./durations";
import { isValidEmail } from "./isValidEmail";
import { doCreateTextWithLinks, substituteKey, substituteValues } from "./placeholders";

test.each([
  ["{0} {1}", ["5", "km"], "5 km"],
  ["{0} - {0}", ["a"], "a - {0}"],
  ["{0} {1} stood still", [3], "3 {1} stood still"],
  ["{0} and {1}", ["{1}", "$&"], "{1} and $&"],
  ["{0}{1}", [undefined, 0], "0"],
  [undefined, ["a"], ""],
])("%j filled with %j reads %j", (text, values, filled) => {
  expect(substituteValues(text, ...values)).toBe(filled);
});

// "$&" has a special meaning in a replacement string, so the value must go in through a function
// to stay as it is.
test("a name is put in everywhere and as it is", () => {
  expect(substituteKey("{x} {unit}, {x}", "x", "$&")).toBe("$& {unit}, $&");
});

test("links stand where the text has its markers", () => {
  const link = { text: "terms", url: "http://terms.invalid" };
  expect(doCreateTextWithLinks("I agree to the {0}.", [link])).toEqual([
    { text: "I agree to the " },
    link,
    { text: "." },
  ]);
  // No link has index 1, so the marker vanishes; the empty run after it remains.
  expect(doCreateTextWithLinks("see {1}", [link])).toEqual([{ text: "see " }, { text: "" }]);
});

// The largest unit in the pattern takes what is above it: without hours, 3725 s read 62:05.
// 299.99999999999994 must carry over to 5:00, not stop at 4:59 or show 4:60.
test.each([
  [3725, "H:mm:ss", "1:02:05"],
  [3725, "mm:ss", "62:05"],
  [3725, "s", "3725"],
  [330, "mm:ss", "05:30"],
  [299.99999999999994, "m:ss", "5:00"],
  [-65, "m:ss", "-1:05"],
  [1.25, "s.SSS", "1.250"],
])("%s seconds in %s read %s", (seconds, pattern, text) => {
  expect(formatDurationPattern(seconds, pattern)).toBe(text);
});

test("an e-mail address has one @ and a dot inside what follows it", () => {
  const good = ["a@b.c", "first.last@mail.example.com", "a@b..c", "é@ü.de"];
  const bad = [
    "",
    "a",
    "a@b",
    "@b.c",
    "a@.c",
    "a@b.",
    "a b@c.d",
    "a@b.c ",
    "a@b@c.d",
    "a@b.c\n",
    "a\u00a0b@c.d",
  ];
  expect([...good, ...bad].filter(isValidEmail)).toEqual(good);
});
