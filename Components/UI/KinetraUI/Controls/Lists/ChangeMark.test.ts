/*
 * Checks the order in which marks appear for a single change and for two that overlap. Each redraw
 * records the type of that moment, so the whole sequence is compared and not just its end.
 */
import { type ChangeOutcome, REQUEST_FAILED_FAILURE } from "@framework";
import { expect, test } from "vitest";
import { ChangeMark } from "./ChangeMark";

function newMark() {
  const shown: unknown[] = [];
  const mark: ChangeMark = new ChangeMark(() => shown.push(mark.type));
  return { mark, shown };
}

test.each<[string, () => Promise<ChangeOutcome>]>([
  ["tick-mark", async () => undefined],
  ["redCross-mark", async () => REQUEST_FAILED_FAILURE],
])("a change waits and ends with a %s", async (end, change) => {
  const { mark, shown } = newMark();
  await mark.follow(change());
  expect(shown).toEqual(["spinner", end]);
});

test("of two changes the last one counts, whichever ends first", async () => {
  const { mark, shown } = newMark();
  // A promise runs its executor at once, so `refuse` holds the real resolver before the second
  // change begins.
  let refuse = (_: ChangeOutcome) => {};
  const first = mark.follow(new Promise((resolve) => (refuse = resolve)));
  await mark.follow(Promise.resolve(undefined));
  refuse(REQUEST_FAILED_FAILURE);
  await first;
  expect(shown).toEqual(["spinner", "spinner", "tick-mark"]);
});
