/*
 * Checks the metrics component of a test app: which metric presents a tracked series, which value
 * of an activity is preferred, and how the component follows the user's zones and fitness scores.
 * The tests share one app and one component, so what a test registers or replaces remains in place
 * for those after it.
 */
import { newTestApp } from "@tests/newTestApp";
import { expect, test } from "vitest";
import type { AppImpl } from "../Application/AppImpl";
import type { ActivityAggregates, ActivityRecord } from "../Records/ActivityRecord";
import type { HeartRateZone } from "../Records/UserProfile";
import type { MetricType } from "./Quantities/MetricType";

const app = newTestApp();
const metrics = app.getMetrics();

test.each([
  ["distance_sum", "distance"],
  ["resting_heartrate", "heartrate"],
  ["pas_sum", "activity_score"],
  ["activities_sum", "number"],
  ["sleep", undefined],
] as const)("%s is presented by %s", (trackingType, type) => {
  expect(metrics.getMetricForTrackingType(trackingType)?.getType()).toBe(type);
});

test("a metric registered again keeps its place before others of its series", () => {
  // Comes from a second app and so is a different object from the one registered already; `toBe`
  // then shows that the replacement is the one found.
  const distance = newTestApp().getMetrics().getMetricForType("distance")!;
  metrics.registerMetric(distance);
  expect(metrics.getMetricForTrackingType("distance_sum")).toBe(distance);
});

// The first two rows show the fallback: 1800 s of moving time win over 2000 s in total, which are
// used only when the moving time is missing.
test.each<[string, ActivityAggregates, string | undefined]>([
  ["duration", { moving_time_total: 1800, active_time_total: 2000 }, "30:00"],
  ["duration", { active_time_total: 2000 }, "33:20"],
  ["duration", {}, undefined],
  ["speed", { speed_avg: 2.5 }, "9.00"],
  ["pace", { speed_avg: 2.5 }, "--"],
  ["distance", { distance_total: 5250 }, "5.25"],
  ["unheard-of", { distance_total: 5250 }, undefined],
])("the preferred %s of %j reads %s", (type, aggregates, value) => {
  expect(metrics.getPreferredValueOfMetric(type as MetricType, { aggregates } as ActivityRecord)?.value).toBe(
    value,
  );
});

test("follows the user's zones and whether there is a fitness score", () => {
  const observed = <T>() => {
    // Set when the component subscribes, so `deliver` works only after `start()`.
    let observer: { changed(result: T): void };
    return {
      query: { observe: (added: typeof observer) => (observer = added) },
      deliver: (result: T) => observer.changed(result),
    };
  };
  const user = observed<{ profileInfo: { content?: { user_metrics?: { hr_zones?: HeartRateZone[] } } } }>();
  const weeks = observed<{ dailyValues: { type: string; values: { value: number }[] }[] }[]>();
  // `start()` looks both up when it runs, so they have to be replaced before that call.
  Object.assign(app, {
    getGoals: () => ({ queryWeekVantaroStars: () => weeks.query }),
    getUserManager: () => ({ query: () => user.query }),
  } as unknown as Partial<AppImpl>);
  metrics.start();

  const scores = (...values: number[]) => [
    { dailyValues: [{ type: "activity_score", values: values.map((value) => ({ value })) }] },
  ];
  // In turn: a score above zero, zeros only, a week without the series, and no week at all.
  const inUse = [scores(0, 120), scores(0, 0), [{ dailyValues: [] }], []].map((delivered) => {
    weeks.deliver(delivered);
    return metrics.isFitnessScoreInUse();
  });
  expect(inUse).toEqual([true, false, false, false]);

  const starts = [90, 108, 126, 144, 162];
  const hr_zones = starts.map((start) => ({ start, end: start + 18, name: "" }));
  // The first and the last delivery hold no zones. Neither may fail, and the last must not erase
  // the scale kept from the second.
  user.deliver({ profileInfo: {} });
  user.deliver({ profileInfo: { content: { user_metrics: { hr_zones } } } });
  user.deliver({ profileInfo: { content: { user_metrics: { hr_zones: [] } } } });
  expect(metrics.getHeartRateZoneScale()).toEqual([...starts, 180]);
});
