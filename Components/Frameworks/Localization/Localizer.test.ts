/*
 * Checks the localizer from the choice of text tables to written dates, numbers, durations and
 * nouns. Most tests set the phone's language and then build a new localizer, because the language
 * is read once at construction. Small tables that name themselves show where a text came from; one
 * test uses the real tables. The preferred clock and the list of read tables are shared by the
 * tests.
 */
import { phone } from "@phone/controls";
import { newTestApp } from "@tests/newTestApp";
import { expect, test, vi } from "vitest";
import type { UserPreferences } from "../Application/UserPreferences";
import { dayjs } from "../Periods/dayjs";
import { type LocaleInfo, newLocalizer } from "./Localizer";
import { LOCALE_KEYS, type LocaleLoaders, type StringTable } from "./locales";
import en from "./strings/en.json";

let timeFormat: UserPreferences["timeFormat"] = "24hr";
/**
 * The closure reads the variable at each call, so a test can change the clock after the app is
 * made.
 */
const app = newTestApp({ getUserPreferences: () => ({ timeFormat }) });

let read: string[] = [];
/** Every table but the English one names itself under one key. */
const localeLoaders = Object.fromEntries(
  LOCALE_KEYS.map((key) => [
    key,
    (): Partial<StringTable> => {
      // Notes each table that is asked for, in order, which shows that unneeded ones are left
      // alone.
      read.push(key);
      return key === "en" ? en : key === "pt-BR" ? { unit_km: "pt-BR" } : { unit_km: key, unit_m: key };
    },
  ]),
) as LocaleLoaders;

function localizerOf(language: string) {
  phone.set({ language });
  read = [];
  return newLocalizer({ app, localeLoaders });
}

// Tags are compared with their case: "en-us" gets "en" by its part before the hyphen, while
// "ZH-TW" matches nothing. With five parts "zh-Hant-HK-x-java" counts as plain "zh".
test.each([
  ...LOCALE_KEYS.map((key): [string, string] => [key, key]),
  ["de-AT", "de"],
  ["gsw-CH", "gsw"],
  ["en-GB", "en"],
  ["en-US-posix", "en-US"],
  ["en-us", "en"],
  ["fr-CA", "fr"],
  ["nb-NO", "nb"],
  ["nn-NO", "en"],
  ["pt-PT", "pt"],
  ["ru-RU", "en"],
  ["sk-SK", "sk"],
  ["zh-Hant-TW", "zh-TW"],
  ["zh-HK", "zh-TW"],
  ["zh-MO", "zh-TW"],
  ["zh-Hans-CN", "zh"],
  ["zh-SG", "zh"],
  ["zh-MY", "zh"],
  ["zh-Hant-HK-x-java", "zh"],
  ["ZH-TW", "en"],
  ["", "en"],
  ["-", "en"],
  ["constructor", "en"],
])("a phone set to %j reads the texts of %s", (actual, loaded) => {
  const localizer = localizerOf(actual);
  expect(localizer.getLocales()).toEqual({ actual, loaded } as LocaleInfo);
  expect(localizer.getStrings().unit_km).toBe(loaded === "en" ? "km" : loaded);
  // No small table has this text, so it must come from the English one beneath.
  expect(localizer.getStrings().cancel_button).toBe("Cancel");
});

test("a special table lies over its general one, and only these are read", () => {
  const strings = localizerOf("pt-BR").getStrings();
  expect(strings).toMatchObject({ unit_km: "pt-BR", unit_m: "pt", unit_kg: "kg" });
  expect(read).toEqual(["en", "pt", "pt-BR"]);
});

test("the tables of the phone's language are there when the app asks", async () => {
  // The tables are read when their module is first imported. Fresh modules, with the language set
  // on the fresh phone before that import, make the reading happen again for "en-US".
  vi.resetModules();
  const restarted = await import("@phone/controls");
  restarted.phone.set({ language: "en-US" });
  const { localeLoaders: real, textsAreRead } = await import("./localeLoaders");
  await textsAreRead;
  expect(Object.keys(real)).toEqual(LOCALE_KEYS);
  expect(real["en-US"]().unit_km_long).toBe("kilometers");
  expect(real.en().fullname).toBe("{firstname} {lastname}");
});

test("texts are said to be in the language that they are in", () => {
  const languageOf = (language: string, loaders = localeLoaders) => {
    phone.set({ language });
    return newLocalizer({ app, localeLoaders: loaders }).getTextLanguage();
  };
  // Passing `languageOf` itself to `map` would hand it the index as its loaders.
  expect(["gsw-CH", "ru-RU", "sk"].map((language) => languageOf(language))).toEqual(["de", "en", "en"]);
  expect(languageOf("fi", { ...localeLoaders, fi: () => ({}) })).toBe("en");
});

test.each([
  ["en-GB", "21 December 2026"],
  ["en-US", "December 21, 2026"],
  ["de-AT", "21. Dezember 2026"],
])("on a phone set to %s a long date reads %s", (language, text) => {
  // Building the localizer is what counts: it sets the locale of dayjs for the whole program.
  localizerOf(language);
  expect(dayjs("2026-12-21").format("LL")).toBe(text);
});

test("a loader map without one of the locales is refused", () => {
  const { cs: _, ...rest } = localeLoaders;
  expect(() => newLocalizer({ app, localeLoaders: rest as LocaleLoaders })).toThrow("Not all locales");
});

// Swiss German is written as German. -0.2 without decimals loses its sign along with its digits,
// and without options three decimals remain.
test.each([
  ["en", 1234.567, { maximumFractionDigits: 1 }, "1,234.6"],
  ["de", 1234.567, { maximumFractionDigits: 1 }, "1.234,6"],
  ["gsw-CH", 1234.567, { maximumFractionDigits: 1 }, "1.234,6"],
  ["en", 2, { minimumFractionDigits: 2, maximumFractionDigits: 2 }, "2.00"],
  ["en", -0.2, { maximumFractionDigits: 0 }, "0"],
  ["en", 0.12345, {}, "0.123"],
  ["en", Number.NaN, {}, "--"],
])("in %s the number %s with %j reads %s", (language, number, options, text) => {
  expect(localizerOf(language).formatNumber(number, options)).toBe(text);
});

test.each<[string, UserPreferences["timeFormat"], number[], string]>([
  ["en", "24hr", [13, 5], "13:05"],
  ["en", "12hr", [13, 5], "1:05 pm"],
  ["en", "24hr", [0, 7], "00:07"],
  ["en", "12hr", [0, 7], "12:07 am"],
  ["ja", "12hr", [13, 5], "1:05 午後"],
])("in %s with the %s clock %j reads %s", (language, clock, [hour, minute], text) => {
  timeFormat = clock;
  expect(localizerOf(language).formatTime(new Date(2017, 10, 15, hour, minute))).toBe(text);
});

// 3570 seconds round to 60 minutes and so move to hours. 45 seconds are too short to be rounded,
// yet a fixed scale still writes them as "0:00" hours.
test.each([
  [45, {}, "45", "secs"],
  [59.9, {}, "59", "secs"],
  [60, {}, "1:00", "mins"],
  [125, {}, "2:05", "mins"],
  [3599, {}, "59:59", "mins"],
  [3600, {}, "1:00:00", "hrs"],
  [90_000, {}, "25:00:00", "hrs"],
  [125, { fixedScale: true }, "0:02:05", "hrs"],
  [89, { ignoreSeconds: true }, "1", "mins"],
  [90, { ignoreSeconds: true }, "2", "mins"],
  [3570, { ignoreSeconds: true }, "1:00", "hrs"],
  [3725, { ignoreSeconds: true }, "1:02", "hrs"],
  [45, { ignoreSeconds: true }, "45", "secs"],
  [60, { ignoreSeconds: true }, "1", "mins"],
  [45, { ignoreSeconds: true, fixedScale: true }, "0:00", "hrs"],
  [undefined as unknown as number, {}, "0", "secs"],
])("%s seconds with %j read %s %s", (seconds, options, value, unit) => {
  expect(localizerOf("en").formatDuration(seconds, options)).toEqual({ value, unit });
});

// The small tables have no nouns, so the words stay English while the choice of form varies:
// Polish takes the plural for 22 and 102, but not for 12 or 112.
test.each([
  ["en", [0, 1, 2], ["Friends", "Friend", "Friends"]],
  ["fr", [0, 1, 2], ["Friend", "Friend", "Friends"]],
  ["cs", [0, 1, 2, 4, 5], ["Friend", "Friend", "Friends", "Friends", "Friend"]],
  [
    "pl",
    [1, 12, 14, 21, 22, 102, 112],
    ["Friend", "Friend", "Friend", "Friend", "Friends", "Friends", "Friend"],
  ],
  ["ja", [1, 2], ["Friend", "Friend"]],
  ["en", [-1], [""]],
])("in %s the counts %j go with %j", (language, counts, nouns) => {
  const localizer = localizerOf(language);
  expect(counts.map((count) => localizer.getNounForm(count, "friend"))).toEqual(nouns);
  expect(localizer.getNounForm(1, "camel")).toBe("");
});
