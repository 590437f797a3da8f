/*
 * Checks the metrics through the registry of a test app, once with metric and once with imperial
 * preferences. The tables cover the text of a value, the value taken from an activity, the
 * comparison of two values, axis ranges and rounding for input fields. Inputs are in the base unit
 * of the metric, except for values being edited, which are in the user's unit.
 */
import type { ActivityAggregates, ActivityRecord } from "@framework/Records/ActivityRecord";
import { IMPERIAL, newTestApp } from "@tests/newTestApp";
import { describe, expect, test } from "vitest";
import { defaultChangeType, invertedChangeType } from "./changeTypes";
import type { MetricType } from "./MetricType";
import { niceRange } from "./niceRange";

/**
 * Shared by the tests below; a test that needs a certain user age builds its own app.
 */
const apps = { metric: newTestApp(), imperial: newTestApp({ getUserPreferences: () => IMPERIAL }) };

/**
 * Throws on an unregistered type, so that a typing error in a table fails with the name of the
 * type.
 */
const metricOf = (type: string, app = apps.metric) => {
  const metric = app.getMetrics().getMetricForType(type as MetricType);
  if (!metric) throw new Error(`no metric ${type}`);
  return metric;
};

/**
 * The cast allows a record with just the two fields that the metrics under test read.
 */
const record = (aggregates?: ActivityAggregates, course_par?: string) =>
  ({ aggregates, course_par }) as ActivityRecord;

describe("a value reads", () => {
  // Joins value and unit with a blank in every case, which is why a metric without a unit is
  // expected to end in one, as in "7 ".
  const written = (type: string, value: number | null, app = apps.metric) => {
    const text = metricOf(type, app).formatValue(value);
    return `${text.value} ${text.unit}`;
  };

  // Columns are type, stored value, metric text and imperial text. Note the two kinds of zero: a
  // speed of 0 is a real value, while a moving pace of 0 is unknown.
  test.each([
    ["active-duration", 3599, "1:00 hrs", "1:00 hrs"],
    ["duration", 3920, "1:05:20 hrs", "1:05:20 hrs"],
    ["duration", 45, "45 secs", "45 secs"],
    ["moving-duration", null, "0 secs", "0 secs"],
    ["sleep", 27000, "7:30 hrs", "7:30 hrs"],
    ["ascent", 100, "100 m", "328 ft"],
    ["descent", null, "-- m", "-- ft"],
    ["distance", 5000, "5 km", "3.11 mi"],
    ["distance", 0, "0 km", "0 mi"],
    ["distance", 1_234_560, "1,234.6 km", "767.12 mi"],
    ["cumulative-distance", 5000, "5.00 km", "3.11 mi"],
    ["cumulative-distance", 0, "-- km", "-- mi"],
    ["pace", 0.3, "05:00 min/km", "8:02 min/mi"],
    ["pace", 0.3599, "05:59 min/km", "9:39 min/mi"],
    ["pace", 4.5, "75:00 min/km", "120:42 min/mi"],
    ["moving-pace", 0, "-- min/km", "-- min/mi"],
    ["pace", Number.POSITIVE_INFINITY, "-- min/km", "-- min/mi"],
    ["speed", 2.5, "9.00 km/h", "5.59 mph"],
    ["speed", 0, "0.00 km/h", "0.00 mph"],
    ["moving-speed", null, "--.-- km/h", "--.-- mph"],
    ["energy", 418_680, "100 kcal", "419 kJ"],
    ["heartrate", 148.6, "149 bpm", "149 bpm"],
    ["cadence", 88, "88 rpm", "88 rpm"],
    ["steps", Number.NaN, "-- steps", "-- steps"],
    ["number", 7, "7 ", "7 "],
    ["weight", 72.46, "72.5 kg", "159.7 lb"],
    ["activity_score", 1320, "1,320 ", "1,320 "],
    ["vo2_max", 46.2, "46 ml/kg/min", "46 ml/kg/min"],
    ["golf_par", 8, "+8 Par", "+8 Par"],
    ["golf_par", -2, "-2 Par", "-2 Par"],
    ["golf_par", null, "-- Par", "-- Par"],
    ["golf_par", Number.NaN, "-- Par", "-- Par"],
    ["golf_score", 80, "80 Score", "80 Score"],
    ["golf_gir", 0.3333, "33.33% GIR", "33.33% GIR"],
    ["golf_putts_per_hole", 1.75, "1.8 / hole", "1.8 / hole"],
  ])("%s %s: %s, %s", (type, value, metric, imperial) => {
    expect([written(type, value), written(type, value, apps.imperial)]).toEqual([metric, imperial]);
  });

  // Seconds of a pace are cut off, not rounded: 0.3599 s/m is 359.9 s a kilometre and reads 05:59.
  // Floating-point error could then turn 05:00 into 04:59, so every second from 2:30 to 14:59 is
  // tried.
  test("every pace of whole seconds as itself, whether from a pace or from a speed", () => {
    for (let seconds = 150; seconds < 900; seconds++) {
      const text = `${String(Math.floor(seconds / 60)).padStart(2, "0")}:${String(seconds % 60).padStart(2, "0")}`;
      // Goes through computeValue, whose division adds a second rounding error to that of 1000 /
      // seconds.
      const fromSpeed = metricOf("pace").getAggregateValue(record({ speed_avg: 1000 / seconds }));
      expect([written("pace", seconds / 1000), written("pace", fromSpeed)]).toEqual([
        `${text} min/km`,
        `${text} min/km`,
      ]);
    }
  });

  // With fixedScale a duration keeps its hours even when they are zero, so 125 s reads 0:02:05 and
  // not as minutes.
  test("with its unit, a percentage without a blank", () => {
    expect(metricOf("fat_percentage").formatValueAndUnit(23.46)).toBe("23.5%");
    expect(metricOf("duration").formatValueAndUnit(125, { fixedScale: true })).toBe("0:02:05 hrs");
    expect(metricOf("active-duration").formatValueAndUnit(1799, { fixedScale: true })).toBe("0:30 hrs");
  });

  // Columns are the user's age, the fitness age and the text. The row with age 0 covers a user
  // whose age is not known.
  test.each([
    [35, 18, "20"],
    [15, 12, "15"],
    [15, 17, "17"],
    [0, 12, "20"],
    [50, 44.6, "45"],
  ])("for a user of %s a fitness age of %s as %s", (age, fitAge, value) => {
    expect(
      metricOf("fit_age", newTestApp({ getUserCalculatedValues: () => ({ age }) })).formatValue(fitAge),
    ).toEqual({ value, unit: "yrs" });
  });

  test("beside the lines of a chart, a fitness age as the line's own", () => {
    expect(metricOf("fit_age").formatValue(10, { fixedScale: true }).value).toBe("10");
  });
});

// Tells null from 0: a total named in aggregateValue gives null when it is zero or missing,
// whereas a computed value falls back to 0.
test.each([
  ["distance", { distance_total: 5000 }, 5000],
  ["distance", { distance_total: 0 }, null],
  ["heartrate", undefined, null],
  ["ascent", undefined, 0],
  ["pace", { speed_avg: 2.5 }, 0.4],
  ["moving-pace", { speed_avg: 2.5 }, 0],
  ["stride", { steps_total: 3000, active_time_total: 1200 }, 150],
  ["stride", { steps_total: 3000 }, 0],
  ["number", {}, 1],
  ["golf_par", { round_strokes: 40, round_putts: 30 }, -2],
  ["golf_par", { round_strokes: 40 }, 0],
  ["golf_score", { round_strokes: 40, round_putts: 0 }, 40],
  ["golf_gir", {}, 0],
])("%s of an activity with %j is %s", (type, aggregates, value) => {
  // Every record gets a par of 72, which matters to golf_par alone: 40 + 30 - 72 is -2.
  expect(metricOf(type).getAggregateValue(record(aggregates, "72"))).toBe(value);
});

test("a round on a course without a par is level", () => {
  expect(metricOf("golf_par").getAggregateValue(record({ round_strokes: 40, round_putts: 30 }))).toBe(0);
});

// The direction means better or worse, not larger or smaller: 0.25 s/m after 0.3 is faster and
// thus an increase.
test("an improvement is an increase, of a pace when it gets less", () => {
  expect(defaultChangeType(5, 3)).toBe("increase");
  expect(defaultChangeType(3, 5)).toBe("decrease");
  expect(defaultChangeType(4, 4)).toBe("same");
  expect([defaultChangeType(null, 4), invertedChangeType(4, undefined)]).toEqual([
    "no-comparison",
    "no-comparison",
  ]);
  expect(metricOf("moving-pace").getChangeType(0.25, 0.3)).toBe("increase");
  expect(metricOf("speed").getChangeType(4, 3.3)).toBe("increase");
});

describe("an axis", () => {
  // For 12 to 87, the start goes down to 10, a quarter of the remaining 77 is 19.25, and the step
  // goes up to 20, which ends the axis at 90. For -7 to 3, two parts lie on either side of zero
  // and 3.5 goes up to 4.
  test.each([
    [12, 87, 10, 90],
    [130, 178, 100, 180],
    [0.5, 0.8, 0, 4],
    [5, 5, 5, 9],
    [-30, -5, -33, -5],
    [-0.8, -0.5, -4, 0],
    [0, 47, 0, 80],
    [-47, 0, -80, 0],
    [-20, 60, -20, 60],
    [-7, 3, -8, 8],
    [-1, 9, -3, 9],
    [-50, 50, -60, 60],
  ])("of %s to %s in four parts goes from %s to %s", (min, max, rangeMin, rangeMax) => {
    // toEqual tells 0 from -0, so a range that ends at zero must yield a plain 0; niceRange
    // subtracts from 0 for that reason.
    expect(niceRange(min, max, 4)).toEqual({ rangeMin, rangeMax });
  });

  // Bounds are in the base unit, so imperial ones look uneven: 1609.344 to 14484.096 m is 1 to 9
  // miles.
  test.each([
    ["duration", 1800, 5400, [1800, 6600], [1800, 6600]],
    ["duration", 200, 5000, [0, 7200], [0, 7200]],
    ["sleep", 5.5 * 3600, 8.2 * 3600, [18000, 32400], [18000, 32400]],
    ["heartrate", 95, 172, [50, 190], [50, 190]],
    ["fit_age", 31, 44, [30, 50], [30, 50]],
    ["golf_gir", 0.2, 0.4, [0, 1], [0, 1]],
    ["distance", 3200, 9900, [3000, 11000], [1609.344, 14484.096]],
    ["pace", 2.5, 4, [2.0807, 4.1667], [1.9145, 4.4704]],
    ["speed", 5, 9, [4.16667, 9.72223], [3.57632, 10.72896]],
  ])("of %s from %s to %s has round lines in the user's unit", (type, min, max, metric, imperial) => {
    const bounds = (app = apps.metric) => {
      const { rangeMin, rangeMax } = metricOf(type, app).niceRange(min, max, 4);
      return [Number(rangeMin.toFixed(5)), Number(rangeMax.toFixed(5))];
    };
    for (const side of [0, 1]) {
      expect(bounds()[side]).toBeCloseTo(metric[side], 4);
      expect(bounds(apps.imperial)[side]).toBeCloseTo(imperial[side], 4);
    }
  });
});

// Columns are type, value in the user's unit, and the result for metric and imperial. Steps have
// no editStep and are rounded to whole numbers, with a half going up.
test.each([
  ["weight", 72.45, 72.5, 72],
  ["weight", 72.5, 72.5, 73],
  ["fat_percentage", 21.349, 21.3, 21.3],
  ["steps", 10.5, 11, 11],
])("%s of %s is edited as %s, or %s", (type, value, metric, imperial) => {
  expect(metricOf(type).roundValueToEditStep(value)).toBe(metric);
  expect(metricOf(type, apps.imperial).roundValueToEditStep(value)).toBe(imperial);
});

// The unit for input is "lbs", although the formatted text says "lb". Converting there and back
// must return the stored 72.4 kg, apart from floating-point error.
test("edited weights come back in kilograms", () => {
  const weight = metricOf("weight", apps.imperial);
  expect(weight.getUserUnit()).toBe("lbs");
  expect(weight.convertValueFromUserUnits(weight.convertValueToUserUnits(72.4))).toBeCloseTo(72.4);
});

// Without options the dark theme applies. Weight has no group picture and falls back to its own
// icon, while body fat has a separate one.
test("pictures are the theme's, and a group's where the metric has one", () => {
  const [fat, weight] = [metricOf("fat_percentage"), metricOf("weight")];
  expect(weight.getIcon()).toBe(weight.getIcon({ theme: "dark" }));
  expect(weight.getGroupIcon({ theme: "light" })).toBe(weight.getIcon({ theme: "light" }));
  expect(fat.getGroupIcon()).not.toBe(fat.getIcon());
  // The picture is a percent-encoded data URI, so it is decoded before looking for the colour.
  expect(decodeURIComponent(weight.getIcon({ theme: "white" }).uri)).toMatch(
    /^data:image\/svg\+xml,<svg.*#ffffff/,
  );
});
