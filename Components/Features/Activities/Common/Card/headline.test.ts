/*
 * Checks which figure getHeadline takes as the primary one. The entries come from the metrics of a
 * test app, so their selection and formatting are tested along with the choice.
 */
import { newActivity, RUN } from "@features/Activities/newTestTab";
import type { ActivityRecord } from "@framework";
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import { getHeadline } from "./headline";

const app = newTestApp();
/**
 * One point serves as both corners, because routeLength only asks whether there is a box.
 */
const corner = { lat: 52, lng: 4 };
const bounding_box = { north_east: corner, south_west: corner };
const GYM = 9;

function headlineOf(type: number, fields: Partial<ActivityRecord>) {
  const activity = newActivity(type, "2026-04-06T08:00:00", fields);
  const entries = app.getMetrics().availableSummaryMetrics(activity, null, false);
  const { primary } = getHeadline(app, activity, entries, app.getUserPreferences(), false);
  return primary && `${primary.value} ${primary.unit}`;
}

// The 800 metres read 0.80 and lose to the heart rate, but return when nothing else is there. The
// 1,000,000 joules divided by 4,184 give 239 kcal.
test.each([
  ["a route", RUN, { bounding_box, aggregates: { distance_total: 12_345 } }, "12.35 km"],
  [
    "a short route",
    RUN,
    { bounding_box, aggregates: { distance_total: 800, heartrate_avg: 150 } },
    "150 bpm",
  ],
  ["a short route and nothing else", RUN, { bounding_box, aggregates: { distance_total: 800 } }, "0.80 km"],
  ["an hour of strength", GYM, { aggregates: { metabolic_energy_total: 1_000_000 } }, "239 kcal"],
  ["nothing measured", GYM, { aggregates: {} }, undefined],
])("%s is summed up by the figure that says most", (_, type, fields, expected) => {
  expect(headlineOf(type, fields)).toBe(expected);
});
