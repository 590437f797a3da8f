import type en from "./strings/en.json";

/** English has every text. The other tables may lack some, and English fills the gaps. */
export type StringTable = Readonly<typeof en>;

export const LOCALE_KEYS = [
  "cs",
  "da",
  "de",
  "gsw",
  "en",
  "en-US",
  "es",
  "fi",
  "fr",
  "id",
  "it",
  "ja",
  "ko",
  "ms",
  "nb",
  "nl",
  "pl",
  "pt-BR",
  "pt",
  "sk",
  "sv",
  "th",
  "zh",
  "zh-TW",
] as const;

export type LocaleKey = (typeof LOCALE_KEYS)[number];
export type LocaleLoaders = Record<LocaleKey, () => Partial<StringTable>>;

const CHINESE: Partial<Record<string, LocaleKey>> = {
  "zh-hant": "zh-TW",
  "zh-tw": "zh-TW",
  "zh-hk": "zh-TW",
  "zh-mo": "zh-TW",
  "zh-cht": "zh-TW",
  "zh-cn": "zh",
  "zh-sg": "zh",
  "zh-hans": "zh",
  "zh-chs": "zh",
};

export const isLocaleKey = (text: string): text is LocaleKey => LOCALE_KEYS.includes(text as LocaleKey);

export function getFallbackChineseLocale(tag: string): LocaleKey | undefined {
  if (!tag.startsWith("zh")) return undefined;
  const parts = tag.toLowerCase().split("-");
  return parts.length === 2 || parts.length === 3 ? CHINESE[`${parts[0]}-${parts[1]}`] : "zh";
}

/** All tables for a phone's language tag, the most specific one last. */
export function localesOf(tag: string): LocaleKey[] {
  const broader = getFallbackChineseLocale(tag) ?? tag.slice(0, Math.max(0, tag.lastIndexOf("-")));
  return [broader, tag].filter(isLocaleKey);
}

/** Browsers know no number formats for Swiss German; those of German serve. */
export const numberLocaleOf = (key: LocaleKey): string => (key === "gsw" ? "de" : key);
export const dateLocaleOf = (key: LocaleKey): string =>
  key === "en-US" ? "en" : numberLocaleOf(key).toLowerCase();
