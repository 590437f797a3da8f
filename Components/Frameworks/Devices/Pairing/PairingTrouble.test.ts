/*
 * Runs one series of pairing errors through `nextOccurrence` and checks when the count rises,
 * stays and starts again.
 */
import { dayjs } from "@framework/Periods/dayjs";
import { expect, test } from "vitest";
import { nextOccurrence, type PairingErrorOccurrence } from "./PairingTrouble";

test("like errors count up to five, and begin again more than an hour after the fifth", () => {
  const now = dayjs();
  // The fifth error falls on minute 4. Those at 5 and 60 keep that time, so minute 65 is 61
  // minutes after it and counts as 1.
  const minutes = [0, 1, 2, 3, 4, 5, 60, 65, 66];
  let last: PairingErrorOccurrence | null = null;
  const counts = minutes.map((minute) => {
    last = nextOccurrence(last, "W1", { errorType: "pairingTimeout" }, now.add(minute, "minute"));
    return last.subsequentOccurrence;
  });
  expect(counts).toEqual([1, 2, 3, 4, 5, 5, 5, 1, 2]);
  expect(nextOccurrence(last, "W1", { errorType: "pinIsInvalid" }).subsequentOccurrence).toBe(1);
  expect(nextOccurrence(last, "W2", { errorType: "pairingTimeout" }).subsequentOccurrence).toBe(1);
});
