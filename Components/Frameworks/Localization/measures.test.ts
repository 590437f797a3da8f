/*
 * Pins conversions, unit names, display texts and picker entries to exact numbers.
 * WeightHeightHelper turns kilograms and metres into texts and reads such texts back, while Units
 * converts values and names the units. The height cases pass "km" or "mi" to choose between
 * centimetres and feet with inches.
 */
import { describe, expect, test } from "vitest";
import strings from "./strings/en.json";
import { Units } from "./Units";
import { WeightHeightHelper } from "./WeightHeightHelper";

describe("units", () => {
  // A unit that the conversion does not know counts as the base unit: 5 furlong are taken as 5 m,
  // hence 0.005 km, and 5 lb stay 5 because the key for pounds is "lbs". toBe allows no tolerance,
  // so reordered arithmetic can fail in the last digit.
  test.each([
    ["length", 1, "mi", "km", 1.609344],
    ["length", 1, "ft", "in", 12.000000000000002],
    ["length", 5, "furlong", "km", 0.005],
    ["length", 5, "m", "furlong", 5],
    ["mass", 70, "kg", "lbs", 154.32370941286442],
    ["mass", 150, "lbs", "kg", 68.0388],
    ["mass", 5, "lb", "kg", 5],
    ["speed", 10, "m/s", "km/h", 35.99997120002304],
    ["pace", 0.3, "s/m", "min/km", 5],
    ["pace", 0.3, "s/m", "min/mi", 8.046778606297945],
    ["energy", 4186.8, "J", "kcal", 1],
    ["time", 90, "s", "min", 1.5],
  ] as const)("a %s of %s %s in %s is %s", (kind, value, from, to, result) => {
    expect(Units.convert(kind, value, from, to)).toBe(result);
  });

  test("a unit without a text stands for itself, and has no long form", () => {
    expect(["min", "lbs", "rpm", "nmi", ""].map((unit) => Units.toStringShort(strings, unit))).toEqual([
      "m",
      "lb",
      "rpm",
      "nmi",
      "",
    ]);
    expect(["km", "in"].map((unit) => Units.toStringLong(strings, unit))).toEqual(["kilometres", ""]);
    expect([Units.toUnitOfSpeed("kph"), Units.toUnitOfSpeed("knots")]).toEqual(["kph", undefined]);
  });
});

describe("weight", () => {
  // Kilograms keep one decimal, pounds none: 65 kg are 143.3 lb, shown as 143.
  test.each([
    [65, "kg", 65],
    [65.04, "kg", 65],
    [65.05, "kg", 65.1],
    [65, "lb", 143],
  ])("%s kg show in %s as %s", (kg, label, shown) => {
    expect(WeightHeightHelper.getDisplayFromWeight(kg, label, strings)).toBe(shown);
  });

  test("pounds are read back as kilograms", () => {
    // 143 × 0.453592 gives 64.863656, so the 65 kg that show as 143 do not come back whole.
    expect(WeightHeightHelper.getWeightFromDisplay(143, "lb", strings)).toBe(64.863656);
  });

  // The limits differ by unit: 9.98 kg pass as 22 lb but would fail in kilograms. 181.4 kg lie
  // just under 400 lb, 181.5 kg just over.
  test.each([
    ["kg", [10, 200], [9.99, 200.01, null, undefined, Number.NaN]],
    ["lbs", [Units.convertMass(22, "lbs", "kg"), 10, 181.4], [9.9, 181.5, null, undefined]],
  ])("the bounds in %s are %j", (unit, valid, invalid) => {
    const isValid = (kg: number | null | undefined) => WeightHeightHelper.isWeightValid(kg, unit);
    expect([...valid, ...invalid].filter(isValid)).toEqual(valid);
  });
});

describe("height", () => {
  // 1.65 m are 64.96 in, shown as 65 in or 5'5"; a height of whole feet drops the inches.
  test.each([
    [1.65, "km", "165 cm"],
    [1.65, "cm", "165 cm"],
    [1.65, "mi", `5'5"`],
    [1.65, "ft/inch", `5'5"`],
    [0.55, "mi", `1'10"`],
    [1.524, "mi", "5'"],
    [1.8288, "mi", "6'"],
    [2.5, "mi", `8'2"`],
  ])("%s m show for %s as %s", (metres, unit, shown) => {
    expect(WeightHeightHelper.getDisplayFromHeight(metres, unit, strings)).toBe(shown);
  });

  test.each([
    [`5'5"`, "mi", 1.651],
    ["6'", "mi", 1.8288],
    ["165 cm", "km", 1.65],
    ["165,5 cm", "km", 1.655],
  ])("%s for %s is %s m", (text, unit, metres) => {
    expect(WeightHeightHelper.getHeightFromDisplay(text, unit, strings)).toBeCloseTo(metres, 10);
  });

  test("a text that names no height gives none", () => {
    expect(WeightHeightHelper.getHeightFromDisplay("", "mi", strings)).toBeNaN();
    expect(WeightHeightHelper.getHeightFromDisplay("cm", "km", strings)).toBeNaN();
  });

  test("the pickers offer every centimetre and every inch", () => {
    const centimetres = WeightHeightHelper.getHeightDisplayArray("km", strings);
    const inches = WeightHeightHelper.getHeightDisplayArray("mi", strings);
    // Both ends count: 55 to 250 cm make 196 entries, 22 to 98 in make 77.
    expect([centimetres.length, centimetres[0], centimetres.at(-1)]).toEqual([196, "55 cm", "250 cm"]);
    expect([inches.length, inches[0], inches[2], inches.at(-1)]).toEqual([77, `1'10"`, "2'", `8'2"`]);
  });
});
