/*
 * Checks the golf feature on small hand-made rounds: scorecard rows, tee shots, summary tables,
 * map pins and paths, and the changing of single shots. The builders at the top make swings and
 * holes, and `scorecardOf` turns holes into rows. One app serves all tests, so a test that changes
 * the unit of length has to put it back.
 */
import type { ActivityDetails, GolfHole, Swing, UltimateRound } from "@framework";
import { expect, test, vi } from "vitest";
import { newActivity, newTestTab } from "../newTestTab";
import { newGolfFeature } from "./GolfFeature";
import { getScorecardData, isStableford } from "./Round/ScorecardHole";
import { changeShot, type ShotChoice, type ShotCounts } from "./Scorecard/Shots/changeShots";
import { createTeeShotsData } from "./TeeShots/createTeeShotsData";

const { app } = newTestTab();
const golf = newGolfFeature({ app });

/**
 * The spy still calls the real method while the argument is worked out, so the copy holds the real
 * preferences with only the unit changed. The caller must restore the returned spy.
 */
const inMiles = () =>
  vi.spyOn(app, "getUserPreferences").mockReturnValue({ ...app.getUserPreferences(), unitOfLength: "mi" });

const tee = (shot_distance_metres: number | null, more: Partial<Swing> = {}): Swing => ({
  shot_type: "TEE",
  shot_distance_metres,
  ...more,
});
const holeOf = (id: number, par: number, strokes: number, putts: number, swings?: Swing[]): GolfHole => ({
  id,
  par,
  strokes,
  putts,
  swings,
});
const at = (lat: number) => ({ lat, lng: 4.6 });
const round = newActivity(12, "2026-05-20T13:00:00+02:00", { aggregates: { round_putts: 8 } });
const scorecardOf = (...hole: GolfHole[]) =>
  getScorecardData(app, round, { links: round.links, hole } as ActivityDetails)!;

// Strokes leave out putts, so the score is their sum: 4 and 2 make 6, two over par 4, hence the
// double square. With 2 and 0 it is two under, a double circle. A hole without any strokes or
// putts shows dashes and no shape, not a score of four under par.
test.each([
  [4, 4, 2, "6", "2", "double_square"],
  [4, 3, 2, "5", "2", "square"],
  [4, 2, 2, "4", "2", "no_shape"],
  [5, 3, 1, "4", "1", "circle"],
  [4, 2, 0, "2", "-", "double_circle"],
  [4, 0, 0, "-", "-", "no_shape"],
])("par %i with %i strokes and %i putts", (par, strokes, putts, scoreText, puttsText, scoreType) => {
  expect(scorecardOf(holeOf(1, par, strokes, putts))[0]).toMatchObject({ scoreText, puttsText, scoreType });
});

test("a first shot is told in the user's unit, one that was not measured stays out of the pattern", () => {
  const places = { pos: at(52.4), centre_line: at(52.401), swing_centreline_position: "left" } as const;
  const holes = [holeOf(1, 4, 2, 2, [tee(200, places)]), holeOf(2, 4, 2, 2, [tee(null, places)])];
  expect(scorecardOf(...holes).map((row) => row.tee)).toEqual([200, 0]);
  const preferences = inMiles();
  const rows = scorecardOf(...holes);
  // Restored before the expectations, since a failing one throws and would leave miles in force
  // for the later tests. The rows already hold yards: 200 metres are 218.72, shown as 219.
  preferences.mockRestore();
  expect(rows.map((row) => row.tee)).toEqual([219, 0]);
  expect(createTeeShotsData(rows)).toEqual([
    { x: expect.closeTo(111.195, 2), y: expect.closeTo(218.723, 2), swingPosition: "left" },
  ]);
});

// A missing system, an empty one and "NONE" all count as not Stableford.
test.each([
  ["STABLEFORD", true],
  ["NONE", false],
  ["", false],
  [undefined, false],
])("scored by %s", (stableford_system, expected) =>
  expect(isStableford({ stableford_system })).toBe(expected),
);

/**
 * Covers the gaps as well as the plain cases: hole 5 has a tee shot without a distance and no
 * putts, and hole 6 has no swings at all.
 */
const ROUND = [
  holeOf(1, 3, 1, 2, [tee(150)]),
  holeOf(2, 3, 1, 2, [tee(160), { shot_type: "APPROACH", shot_distance_metres: 20 }]),
  holeOf(3, 4, 2, 1, [tee(230)]),
  holeOf(4, 5, 3, 2, [tee(250)]),
  holeOf(5, 5, 3, 0, [tee(null)]),
  holeOf(6, 4, 2, 1),
];

/**
 * Writes each cell as its text followed by its rounded percentage, so "155 62" is the text 155
 * with 62 percent.
 */
const cellsOf = (data: { data: { formatted?: string }; percentage: number }[]) =>
  data.map(({ data: { formatted }, percentage }) => `${formatted} ${Math.round(percentage)}`).join(", ");

test("a round's tables: how far the tee shots went, and on how many holes how many putts fell", () => {
  const tablesOf = (hole: GolfHole[]) =>
    golf.availableSummaryTableMetrics(round, { links: round.links, hole }).map(({ rows, averages }) => ({
      rows: rows.map(({ data }) => cellsOf(data as never)),
      averages: cellsOf((averages ?? []) as never),
    }));
  // Par 3 averages 150 and 160 to 155, which is 62 percent of the longest row, 250. The unmeasured
  // shot on hole 5 is left out, or par 5 would fall to 125. The last line averages the three rows,
  // 635 / 3 = 212, and not the four shots, which would give 198. In the putts table the most
  // frequent number sets 100 percent: two putts fell on 3 holes, one putt on 2, hence 67.
  expect(tablesOf(ROUND)).toEqual([
    {
      rows: ["3's 0, 155 62, 155 0", "4's 0, 230 92, 230 0", "5's 0, 250 100, 250 0"],
      averages: "avg 0, 212 85, 212 0",
    },
    { rows: ["0 0, 1 33, 1 0", "1 0, 2 67, 2 0", "2 0, 3 100, 3 0"], averages: "" },
  ]);
  const preferences = inMiles();
  const [yards] = tablesOf(ROUND);
  preferences.mockRestore();
  expect(yards.averages).toBe("avg 0, 231 84, 231 0");
  expect(tablesOf([])).toEqual([]);
  expect(golf.availableUltimateRoundSummaryTableMetrics({ holes: ROUND } as UltimateRound)).toHaveLength(2);
});

test("holes stand on the map under their own numbers, and each with its shots", () => {
  // The middle shot has no position and is skipped; the path of hole 10 then ends at the pin,
  // giving 1, 3, 4. Hole 11 has neither pin nor shots, so it gets no label and an empty path.
  // Holes are found by id, not by their place in the list.
  const swings = [tee(200, { pos: at(1) }), tee(90), { pos: at(3) }];
  const holes = [{ ...holeOf(10, 4, 3, 4, swings), pin: at(4) }, holeOf(11, 4, 3, 1)];
  expect(golf.getMapPins(holes).map(({ label }) => label)).toEqual(["10"]);
  expect(golf.getMapMarkedPath(holes, 10).map(({ coordinate }) => coordinate.latitude)).toEqual([1, 3, 4]);
  expect(golf.getMapMarkedPath(holes, 11)).toEqual([]);
  expect(golf.getMapMarkedPath(null, 1)).toEqual([]);
});

/** Four strokes, the line of the green, then two putts in lines 6 and 7. */
test.each<[number, ShotChoice, ShotCounts | null]>([
  [6, "remove", { strokes: 4, putts: 1 }],
  [3, "remove", { strokes: 3, putts: 2 }],
  [6, "stroke", { strokes: 5, putts: 1 }],
  [3, "putt", { strokes: 3, putts: 3 }],
  [3, "stroke", null],
  [7, "putt", null],
])("the shot in line %i: %s", (line, choice, counts) =>
  expect(changeShot({ strokes: 4, putts: 2 }, line, choice)).toEqual(counts),
);
