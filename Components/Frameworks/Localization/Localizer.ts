/*
 * Chooses the tables of texts for the phone's language, lays them over each other and formats
 * times, durations and nouns accordingly. The constructor does the choosing once: it checks the
 * loaders, calls those it needs, merges their tables and sets the locale of dayjs, which the whole
 * app shares. After that the language stays fixed, whereas the clock preference is asked for at
 * each formatting of a time. Questions about countries and imperial units are passed on to the
 * native module.
 */
import type { AppImpl } from "../Application/AppImpl";
import { KinetraLocaleModule } from "../Native/KinetraLocaleModule";
import { Log } from "../Native/Log";
import { type Dayjs, dayjs } from "../Periods/dayjs";
import { setFirstDayOfWeek } from "../Periods/weekDays";
import { formatDurationPattern } from "./durations";
import {
  dateLocaleOf,
  isLocaleKey,
  LOCALE_KEYS,
  type LocaleKey,
  type LocaleLoaders,
  localesOf,
  numberLocaleOf,
  type StringTable,
} from "./locales";
import { getNounFormForLanguage } from "./nouns";
import { formatNumber } from "./numbers";
import { doCreateTextWithLinks, substituteKey, substituteValues } from "./placeholders";

/** The phone's own language tag, and the most specific table of texts that the app has for it. */
export type LocaleInfo = { actual: string; loaded: LocaleKey };
/**
 * `fixedScale` writes hours even for short times; `ignoreSeconds` rounds durations above a minute
 * to whole minutes.
 */
export type DurationOptions = { fixedScale?: boolean; ignoreSeconds?: boolean };
type DurationText = { value: string; unit: string };

type LocalizerParts = { app: AppImpl; localeLoaders: LocaleLoaders; defaultLocale?: LocaleKey };

function checkLoaders(localeLoaders: LocaleLoaders, defaultLocale: LocaleKey) {
  if (!localeLoaders) throw new Error("Localizer: localeLoaders parameter is required");
  const keys = Object.keys(localeLoaders);
  // Keys are unique, so the right count of known keys means that none is lacking.
  if (keys.length !== LOCALE_KEYS.length || !keys.every(isLocaleKey))
    throw new Error("Not all locales are supported. Check the full list in Localizer.");
  if (!isLocaleKey(defaultLocale)) throw new Error("Default locale is not supported.");
}

/** Texts, numbers and dates in the language that the phone had when the app started. */
export class LocalizerImpl {
  readonly formatNumber = formatNumber;
  readonly substituteValues = substituteValues;
  readonly substituteKey = substituteKey;
  readonly createTextWithLinks = doCreateTextWithLinks;

  private readonly app: AppImpl;
  private readonly availableLocales: LocaleKey[];
  /**
   * Field initialisers run before the constructor's body, which needs this value.
   */
  private readonly systemLocale = KinetraLocaleModule.getCurrentLanguage();
  private readonly locale: LocaleKey;
  private readonly textLocale: LocaleKey;
  private readonly strings: StringTable;

  constructor({ app, localeLoaders, defaultLocale = "en" }: LocalizerParts) {
    checkLoaders(localeLoaders, defaultLocale);
    this.app = app;
    this.availableLocales = Object.keys(localeLoaders) as LocaleKey[];
    // "pt-BR" gives "en", "pt", "pt-BR". The set drops repeats, such as the second "en" for a
    // phone set to "en-US", and keeps the default first, where the others can cover it.
    const chosen = [...new Set([defaultLocale, ...localesOf(this.systemLocale)])];
    this.locale = chosen[chosen.length - 1];
    const tables = chosen.map((key) => localeLoaders[key]());
    // Nearly all texts that Slovaks see are English.
    const isSpoken = (key: LocaleKey, at: number) => key !== "sk" && Object.keys(tables[at]).length > 0;
    // Searched from the most specific table down; for "sk" this is "en", though `locale` stays
    // "sk".
    this.textLocale = chosen.findLast(isSpoken) ?? defaultLocale;
    // Later tables win. A single table is used uncopied, so nobody may write to `strings`.
    this.strings = (tables.length > 1 ? Object.assign({}, ...tables) : tables[0]) as StringTable;
    dayjs.locale(dateLocaleOf(this.locale));
    // All kinds of English share one locale there, which is American.
    dayjs.updateLocale("en", { formats: { LL: this.locale === "en-US" ? "MMMM D, YYYY" : "D MMMM YYYY" } });
    if (Log.P)
      Log.p(
        "Localizer",
        `defaultLocale: ${defaultLocale}, systemLocale: ${this.systemLocale}, locale: ${this.locale}`,
      );
  }

  getStrings() {
    return this.strings;
  }

  getLocales(): LocaleInfo {
    return { actual: this.systemLocale, loaded: this.locale };
  }

  /** The language of the texts. It differs from the phone's if the app has none in that language. */
  getTextLanguage() {
    return numberLocaleOf(this.textLocale);
  }

  getAvailableLocales() {
    return this.availableLocales;
  }

  /**
   * The rule for the count is that of `locale`, even where the words themselves fell back to
   * English. Lacking forms stay as undefined, so each form keeps its place.
   */
  getNounForm(count: number, noun: string) {
    const strings: Partial<Record<string, string>> = this.strings;
    const forms = ["singular", "plural", "plural_extra"].map((form) => strings[`${form}__${noun}`]);
    return getNounFormForLanguage(count, forms, this.locale);
  }

  getSortedISOCountries() {
    return KinetraLocaleModule.getSortedISOCountries();
  }

  getSystemCountry() {
    return KinetraLocaleModule.getCurrentCountry();
  }

  doesLocaleUsesImperialUnits() {
    return KinetraLocaleModule.doesLocaleUsesImperialUnits();
  }

  formatTime(date: Date | Dayjs | string | number) {
    // dayjs takes undefined for the current time but null for an invalid one, so a missing date
    // gives an empty text.
    const time = dayjs(date ?? null);
    if (!time.isValid()) return "";
    return time.format(this.app.getUserPreferences().timeFormat === "24hr" ? "HH:mm" : "h:mm a");
  }

  formatDuration(seconds: number, { fixedScale, ignoreSeconds }: DurationOptions = {}): DurationText {
    // Rounding comes before the unit is chosen: 3570 seconds become 3600 and read "1:00" hours. Up
    // to 60 seconds nothing is rounded, so 45 stays "45" seconds.
    const duration = ignoreSeconds && seconds > 60 ? 60 * Math.round(seconds / 60) : seconds;
    const text = (pattern: string, unit: string) => ({
      value: formatDurationPattern(duration, pattern),
      unit: unit.toLowerCase(),
    });
    const { unit_hours_ext, unit_minutes_ext, unit_seconds_ext } = this.strings;
    if (fixedScale || duration >= 3600) return text(ignoreSeconds ? "H:mm" : "H:mm:ss", unit_hours_ext);
    if (duration >= 60) return text(ignoreSeconds ? "m" : "m:ss", unit_minutes_ext);
    return text("s", unit_seconds_ext);
  }

  /** Sets the first day of every week in the app, from "sunday" to "saturday". */
  setWeekStartDay(day: string) {
    setFirstDayOfWeek(day);
  }
}

export type Localizer = LocalizerImpl;

export const newLocalizer = (parts: LocalizerParts) => new LocalizerImpl(parts);
