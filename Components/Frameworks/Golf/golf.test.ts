/*
 * Runs golf insights end to end in a test app and checks the best-holes calculation directly.
 * Three rounds go into the store while a replaced web connector serves their hole details, so the
 * tests control when those arrive through the phone's network state. The first test starts
 * offline, where only round totals are known, then goes online and waits for the insights that
 * need holes. The second test passes rounds and details straight to the calculation, without an
 * app.
 */
import { newActivity, newTestTab } from "@features/Activities/newTestTab";
import { phone } from "@phone/controls";
import { expect, test, vi } from "vitest";
import type { Insight } from "../Insights/Insight";
import type { ActivityDetails, GolfHole } from "../Records/ActivityDetails";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { calculateUltimateRound } from "./UltimateRound";

const box = { north_east: { lat: 1, lng: 1 }, south_west: { lat: 0, lng: 0 } };
const course = { course_id: 7, course_name: "Duinzicht", course_par: "72", bounding_box: box };
const holeOf = (id: number, strokes: number, putts: number, more: Partial<GolfHole> = {}): GolfHole => ({
  id,
  par: 4,
  strokes,
  putts,
  ...more,
});

/**
 * `more` is spread after `course`, so the round of the 3rd can replace the course id while keeping
 * the name and par.
 */
const played = (day: string, aggregates: ActivityRecord["aggregates"], more = {}) =>
  newActivity(12, `2026-05-${day}T13:00:00+02:00`, { aggregates, ...course, ...more });

/**
 * The round id is the day of the month cut from the start time: "2026-05-12T13:00:00+02:00" gives
 * 12. That makes ids in the expectations readable as days.
 */
const detailsOf = ({ start_datetime_user, links }: ActivityRecord, hole: GolfHole[]): ActivityDetails => ({
  links,
  start_datetime_user,
  round_id: Number(start_datetime_user.slice(8, 10)),
  hole,
});

const ROUNDS = [
  played("20", { green_in_regulation: 0.4, round_putts: 30 }),
  played("12", { green_in_regulation: 0.6, round_putts: 34 }),
  played("03", {}, { course_id: 8 }),
];
/**
 * Matched to `ROUNDS` by index, so both lists must keep the same order and length.
 */
const HOLES = [
  [holeOf(2, 2, 2), holeOf(1, 4, 2, { swings: [{ shot_type: "TEE", shot_distance_metres: 200 }] })],
  [holeOf(1, 3, 1, { gir: true }), holeOf(2, 3, 1), holeOf(3, 0, 0)],
  [holeOf(1, 2, 7)],
];
const DETAILS = ROUNDS.map((round, index) => detailsOf(round, HOLES[index]));

async function newWorld({ isOnline = true } = {}) {
  const { app, store } = newTestTab();
  // Hole details kept by an earlier test would otherwise spare the fetches that are counted here.
  await app.getStoreManager().removeItem(StoreManagerKeys.GolfRounds);
  const fetched: string[] = [];
  Object.assign(app.getWebConnector(), {
    async getActivityDetailsAsync(link: string) {
      // Throws before the link is recorded, so `fetched` holds only requests made while online.
      if (!phone.state.network) throw new Error("offline");
      fetched.push(link);
      return DETAILS.find(({ links }) => links.self === link);
    },
  });
  phone.set({ network: isOnline });
  await store(ROUNDS);
  const insights = app.getInsights();
  insights.start();
  const told: { golf: Insight[] } = { golf: [] };
  await app.getStoreManager().setItem(StoreManagerKeys.Rankings, {});
  // The list is empty but must be present: `GolfInsights` gives nothing to callers that pass no
  // `activityTypes`.
  insights.queryInsights({ activityTypes: [] }).observe({
    changed: (list) => {
      told.golf = list.filter(({ activityType }) => activityType === "golf");
    },
  });
  return { app, told, fetched };
}

test("rounds tell what all of them have in common, once their holes have come", async () => {
  const { told, fetched } = await newWorld({ isOnline: false });
  // Offline, only the two insights built from the rounds' aggregates can appear.
  await vi.waitFor(() =>
    expect(told.golf.map(({ type }) => type).sort()).toEqual(["golf-avg-putts-per-round", "golf_gir"]),
  );
  phone.set({ network: true });
  await vi.waitFor(() => expect(told.golf).toHaveLength(5));
  const [greens, perRound, perHole, ultimate] = [
    "golf_gir",
    "golf-avg-putts-per-round",
    "golf-avg-putts-per-hole",
    "golf-ultimate-round",
  ].map((type) => told.golf.find((one) => one.type === type)!);
  // The mean of 0.4 and 0.6. The third round has no share and is left out instead of counting as
  // 0.
  expect(greens.valueComparisons!.headline).toMatchObject({ newValue: 0.5, oldValue: 0.5 });
  expect(perRound.infos![0].newValue).toBe(32);
  const { newValue, extraData } = perHole.infos![0];
  // The putts are 2, 2, 1, 1 and 7, which make 13 on five holes. The hole with 0 strokes is not
  // counted.
  expect(newValue).toBeCloseTo(13 / 5);
  expect(extraData!.numberOfHoles).toBe(5);
  // The hole with 7 putts falls into slot 4. `Object.entries` skips the unset slots, so neither 0
  // nor 3 is listed.
  expect(Object.entries(extraData!.puttsStats)).toEqual([
    ["1", 2],
    ["2", 2],
    ["4", 1],
  ]);
  expect(ultimate.ultimateRounds!.map(({ courseId }) => courseId)).toEqual([7]);
  expect(fetched).toHaveLength(3);
});

test("the ultimate round takes each hole where it was played best, the older one of equals", () => {
  const [newest, older] = ROUNDS;
  const round = calculateUltimateRound([newest, older], [DETAILS[0], DETAILS[1]])!;
  expect(round.holes.map(({ id, roundId }) => [id, roundId])).toEqual([
    [1, 12],
    [2, 12],
  ]);
  // Both holes come from the round of the 12th: 3 + 3 strokes and 1 + 1 putts, with `gir` set on
  // hole 1 alone.
  expect(round).toMatchObject({ totalRounds: 2, totalStrokes: 6, totalPutts: 2, totalScore: 8, totalGIR: 1 });
  expect(calculateUltimateRound([{ ...newest, course_name: "" }, older], DETAILS)).toBeUndefined();
});
