/*
 * Checks the zone arithmetic with worked numbers: deriving, storing, the limits of a choice and
 * its effects.
 */
import { expect, test } from "vitest";
import { getChoices, readZones, withChoice, writeZones, zonesBelow, zonesByAge } from "./zones";

test("somebody of 30 has the zones of a maximum of 185, also when stored and read again", () => {
  // The fixed date makes the age 30, and 205.8 - 20.55 is 185.25, rounded to 185.
  const zones = zonesByAge("1996-01-10", Date.parse("2026-06-01"));
  const stored = writeZones(zones);
  expect(stored.map(({ start, end }) => `${start}-${end}`)).toEqual([
    "74-111",
    "112-130",
    "131-148",
    "149-167",
    "168-185",
  ]);
  expect(readZones(stored)).toEqual(zones);
});

test("a product just below a half is rounded down", () => {
  // In floating point 0.7 * 175 falls just short of 122.5, so it becomes 122, plus 1.
  expect(zonesBelow(175).heartRateZones).toEqual([70, 106, 123, 141, 159]);
});

test.each([
  [null, 169, 220],
  [0, 30, 110],
  [2, 114, 147],
  [4, 151, 184],
])("zone %s can start from %d to %d", (zone, from, to) => {
  // The starts are 74, 112, 131, 149 and 168, so zone 2 may run from 112 + 2 to 149 - 2.
  const choices = getChoices(zonesBelow(185), zone);
  expect([choices[0], choices.at(-1)]).toEqual([from, to]);
});

test("a new maximum moves every zone, a new start only one, and the old maximum none", () => {
  const zones = zonesBelow(185);
  const chosen = withChoice(zones, 2, 120);
  expect(chosen.heartRateZones).toEqual([74, 112, 120, 149, 168]);
  // Choosing the same maximum must keep the start of 120 set by hand.
  expect(withChoice(chosen, null, 185)).toEqual(chosen);
  expect(withChoice(zones, null, 175)).toEqual(zonesBelow(175));
});
