/*
 * Checks the order of fallbacks: full code, language, then English for queues; country, language,
 * then English for interfaces.
 */
import { expect, test } from "vitest";
import { careRegionOf } from "./careRegions";

test.each([
  ["en_us", 19, 8],
  ["en_gb", 18, 2],
  ["fr_ca", 144, 3],
  ["es_mx", 188, 6],
  ["pt_br", 206, 36],
  ["cs_cz", 18, 9],
  ["ja_jp", 18, 2],
])("%s goes to queue %s and interface %s", (code, queue, region) => {
  expect(careRegionOf(code)).toEqual({ queue, interface: region });
});
