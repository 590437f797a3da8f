/*
 * Checks which address component supplies the town and that the other fields are filled alongside
 * it.
 */
import { expect, test } from "vitest";
import { toLocationRecord } from "./toLocationRecord";

/**
 * The short name is made from the first two letters, hence "NE" for the country below.
 */
const component = (long_name: string, type: string) => ({
  long_name,
  short_name: long_name.slice(0, 2).toUpperCase(),
  types: [type, "political"],
});
const province = component("Utrecht", "administrative_area_level_1");
const country = component("Netherlands", "country");

// A locality wins over the level 3 area; with neither, the town is empty.
test.each([
  [
    [component("Zeist", "locality"), component("Old Zeist", "administrative_area_level_3"), province],
    "Zeist",
  ],
  [[component("Greve", "administrative_area_level_3"), province], "Greve"],
  [[component("The lakes", "colloquial_area"), province], ""],
])("the town of %o is %s", (components, municipality) => {
  expect(toLocationRecord({ address_components: [...components, country] })).toEqual({
    municipality,
    country_subdivision: "Utrecht",
    country_code: "NE",
    location: { lat: 0, lon: 0 },
  });
});
