/*
 * Checks which medals come out of small rankings, given as activity ids with the best first. The
 * results are objects keyed by id, and JavaScript lists whole-number keys in ascending order, so
 * the expected rows follow the ids and not the ranks.
 */
import { expect, test } from "vitest";
import { awardMedals } from "./awardMedals";

const shown = (records: ReturnType<typeof awardMedals>) =>
  Object.entries(records).map(([id, record]) => {
    // Looks only at the entry that `overall` selects, the one that is shown.
    const { name, medal, only, comparableActivityId } = record![record!.overall]!;
    return [Number(id), name, medal, comparableActivityId, only];
  });

test("a place among the longest, or the fastest over a distance: whichever is better shows", () => {
  const rankings = {
    RUN: {
      distance: [1, 2, 3, 4],
      zoned_best_speeds: [
        { zone: "6-12km", best_results: [3, 1, 5] },
        { zone: "10km", best_results: [6] },
        { zone: "3-6km", best_results: [7, 8] },
        { zone: "7km", best_results: [9] },
      ],
    },
    SWIM: { distance: [10, 11, 12] },
  };
  // Activity 3 is third by distance but first in "6-12km", so its speed shows. Activity 1 is first
  // by distance and second by speed, so it keeps the distance. Activity 4 is past the third place,
  // and 7 and 8 are only two in their range.
  expect(shown(awardMedals(rankings, null, "km"))).toEqual([
    [1, "RUN", "gold", 2, false],
    [2, "RUN", "silver", 1, false],
    [3, "6-12km", "gold", 1, false],
    [5, "6-12km", "bronze", 1, false],
    [6, "10km", "gold", undefined, true],
  ]);
});

test("an exact distance replaces a rough one, and who pauses by hand is ranked by the whole time", () => {
  const zones = (...ids: number[]) => [{ zone: "10km", best_results: ids }];
  const rankings = {
    CYCLE: {
      zoned_best_speeds: [
        { zone: "50-100km", best_results: [1, 2, 3] },
        { zone: "50km", best_results: [3] },
      ],
    },
    RUN: { zoned_best_speeds: zones(4), zoned_best_speeds_no_autopause: zones(5) },
  };
  // Third in "50-100km" comes first, then the exact "50km" takes its place.
  expect(awardMedals(rankings, null, "km")[3]!.zone!.name).toBe("50km");
  expect(Object.keys(awardMedals(rankings, { RUN: true }, "km"))).toContain("4");
  expect(Object.keys(awardMedals(rankings, { RUN: false }, "km"))).toContain("5");
});

test("a place among roughly as long activities is told in the user's own unit", () => {
  const zoned_best_speeds = [
    { zone: "2-4mi", best_results: [1, 2, 3] },
    { zone: "3-6km", best_results: [2, 4, 5] },
    { zone: "5mi", best_results: [6] },
  ];
  const namesFor = (unit: "km" | "mi") =>
    Object.values(awardMedals({ RUN: { zoned_best_speeds } }, null, unit)).map(
      (record) => record!.zone!.name,
    );
  // Activity 2 stands in both ranges, and the unit decides which one names its medal. The exact
  // "5mi" counts in either unit.
  expect(namesFor("km")).toEqual(["3-6km", "3-6km", "3-6km", "5mi"]);
  expect(namesFor("mi")).toEqual(["2-4mi", "2-4mi", "2-4mi", "5mi"]);
});
