/*
 * Checks that a nested patch changes only the fields and list positions it names.
 */
import { expect, test } from "vitest";
import { mergeInDepth } from "./mergeInDepth";

test("records merge by field and lists by position", () => {
  const stored = {
    metrics: { weight: 80, height: 1.8 },
    zones: [{ start: 1, end: 2 }, { start: 2 }, { start: 3 }],
  };
  // Two entries meet three stored zones, so the third stays.
  const patch = { metrics: { weight: 70 }, zones: [{ start: 0 }, { start: 5 }] };
  expect(mergeInDepth(stored, patch)).toEqual({
    metrics: { weight: 70, height: 1.8 },
    zones: [{ start: 0, end: 2 }, { start: 5 }, { start: 3 }],
  });
});
