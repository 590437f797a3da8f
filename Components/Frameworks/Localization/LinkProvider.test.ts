/*
 * Checks how phone languages become site codes and which page is opened when a country has none,
 * against the real table of support pages.
 */
import { expect, test } from "vitest";
import { LinkProvider } from "./LinkProvider";
import type { LocaleKey } from "./locales";
import { FEATURES_SUPPORT_URLS } from "./supportPages";

const phoneIn = (actual: string, loaded: LocaleKey = "en") => ({ actual, loaded });

// The code is cut to its language when it exceeds five characters: "es-419" becomes "es_419", then
// "es", then "es_es". "nb-NO" keeps both parts, but the sites have no "nb_no".
test.each([
  ["en-US", "en_us"],
  ["en-IN", "en_in"],
  ["de-CH", "de_ch"],
  ["pt-BR", "pt_br"],
  ["zh-TW", "zh_tw"],
  ["zh-Hant-TW", "zh_cn"],
  ["es-419", "es_es"],
  ["gsw", "de_ch"],
  ["fr", "fr_fr"],
  ["nb-NO", "en_us"],
  ["ko", "en_us"],
  ["constructor", "en_us"],
  ["", "en_us"],
])("the sites know %j as %s", (tag, code) => {
  expect(LinkProvider.getValidLanguageCode(tag)).toBe(code);
});

test("only the pages that a country lacks are null", () => {
  const lacking = Object.entries(FEATURES_SUPPORT_URLS)
    .map(([code, pages]) => [code, Object.values(pages).filter((page) => page === null).length])
    .filter(([, count]) => count);
  expect(Object.keys(FEATURES_SUPPORT_URLS)).toHaveLength(48);
  // The entries are compared in the table's own order, so moving one of these countries breaks
  // this too.
  expect(lacking).toEqual([
    ["en_in", 1],
    ["ko_kr", 1],
    ["tr_tr", 4],
    ["en_hu", 7],
    ["en_gr", 8],
    ["en_hr", 9],
  ]);
});

test("a page that a country lacks is the American one, its customer care the British one", () => {
  expect(LinkProvider.getSleepMeasuringWebsite(phoneIn("ko-KR"))).toBe(FEATURES_SUPPORT_URLS.en_us.sleep);
  expect(LinkProvider.getSupportWebsite(phoneIn("tr-TR"), "ios")).toBe(FEATURES_SUPPORT_URLS.tr_tr.ios);
  expect(LinkProvider.getCustomerCareUrl(phoneIn("de-DE", "pt-BR"))).toBe("http://support.invalid/pt_br");
  // "en-HR" is no locale of the app, hence the cast; it reaches a country without customer care.
  expect(LinkProvider.getCustomerCareUrl(phoneIn("", "en-HR" as LocaleKey))).toBe(
    "http://support.invalid/en_gb",
  );
});

test("legal pages follow the phone's own language", () => {
  expect(LinkProvider.getTermsOfUseWebsite(phoneIn("nb-NO", "nb"))).toBe(
    "http://corporate.invalid/en_us/legal/terms-of-use/",
  );
});
