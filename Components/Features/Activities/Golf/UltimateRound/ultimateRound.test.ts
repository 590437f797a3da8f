/*
 * Checks the ultimate round from stored details to footer, and the rows of the putts table. The
 * first test changes the stored details step by step while two queries observe, so its order
 * matters. The fixtures give each round a single hole, which lets the scores be added up by hand.
 */
import { type GolfRounds, type Insight, StoreManagerKeys, type UltimateRound } from "@framework";
import { expect, test, vi } from "vitest";
import { newActivity, newTestTab } from "../../newTestTab";
import { PuttsPerHoleExtensionPresenter } from "../Putts/PuttsPerHoleExtensionPresenter";
import { getUltimateRoundFooter } from "./getUltimateRoundFooter";
import { newUltimateRoundsGenerator } from "./UltimateRoundsGenerator";

const { app, store } = newTestTab();
const bounding_box = { north_east: { lat: 1, lng: 1 }, south_west: { lat: 0, lng: 0 } };
const course = { course_id: 7, course_name: "Duinzicht", course_par: "4", bounding_box };
const aggregates = { round_strokes: 5, round_putts: 2 };
const rounds = ["20", "12"].map((day) =>
  newActivity(12, `2026-05-${day}T13:00:00+02:00`, { ...course, aggregates }),
);
/**
 * Stores details for the given rounds only, under each activity's own link. Every round gets one
 * hole of par 4 with 2 putts, so `strokes` alone decides the score.
 */
const keep = (kept: typeof rounds, strokes: number) => {
  const hole = [{ id: 1, par: 4, strokes, putts: 2 }];
  const entries = kept.map(({ links }) => [links.self, { round_id: 1, hole }]);
  return app
    .getStoreManager()
    .setItem(StoreManagerKeys.GolfRounds, Object.fromEntries(entries) as GolfRounds);
};

test("the ultimate round of a course waits for all its rounds, and follows them", async () => {
  await store(rounds);
  // Only the second round has details here, so course 7 must stay silent.
  await keep(rounds.slice(1), 3);
  const generator = newUltimateRoundsGenerator({ app });
  const [told, elsewhere] = [vi.fn(), vi.fn()];
  generator.queryUltimateRound({ courseId: 7 }).observe({ changed: told });
  generator.queryUltimateRound({ courseId: 8 }).observe({ changed: elsewhere });
  generator.start();
  // Course 8 has no rounds and is told an empty list at once. Its call shows that the activities
  // have arrived, so the silence of course 7 is due to the missing details.
  await vi.waitFor(() => expect(elsewhere).toHaveBeenCalledWith([]));
  await keep(rounds, 3);
  // Without this wait the next store could overtake the first result, and the score of 5 might not
  // be seen.
  await vi.waitFor(() => expect(told).toHaveBeenCalled());
  await keep(rounds, 1);
  const scores = told.mock.calls.map(([[round]]) => round.totalScore);
  // First 3 strokes and 2 putts make 5, then 1 and 2 make 3. An early empty list would already
  // have failed in the line above, where `round` would be undefined.
  expect([scores[0], scores.at(-1)]).toEqual([5, 3]);

  const [round]: UltimateRound[] = told.mock.lastCall![0];
  const footer = getUltimateRoundFooter(app, rounds[0], round);
  expect(footer.ultimateRoundSubtitle).toBe("2 rounds");
  expect(footer.ultimateRoundMetrics).toMatchObject([{ value: "-1" }, { value: "3" }]);
  expect(footer.ultimateRoundThisRoundMetrics).toMatchObject([{ value: "+3" }, { value: "7" }]);
  generator.close();
});

test("putts per hole: a row for each number of putts that occurred", () => {
  const puttsStats: number[] = [];
  // The index is the number of putts. Indexes 0 and 3 stay unset, so no row for three putts may
  // appear; 3 + 10 + 5 gives the 18 holes.
  Object.assign(puttsStats, { 1: 3, 2: 10, 4: 5 });
  const info = { usageHint: "primary", newValue: 1.8333, extraData: { numberOfHoles: 18, puttsStats } };
  const { puttsMetrics, average } = new PuttsPerHoleExtensionPresenter(app, {
    infos: [info],
  } as unknown as Insight).presentedData();
  expect(puttsMetrics.map(({ description, puttsCount }) => `${description} ${puttsCount}`)).toEqual([
    "1-putt 3",
    "2-putt 10",
    "4-putt+ 5",
  ]);
  expect(puttsMetrics[1].puttsPercentage).toBeCloseTo(10 / 18);
  expect(average).toBe("1.8");
});
