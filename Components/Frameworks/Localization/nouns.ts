/*
 * Picks the form of a noun that fits a count. A language's rule turns the count into an index into
 * the forms, and an unknown locale, a negative count or fewer than three forms give an empty
 * string.
 */
import type { LocaleKey } from "./locales";

/** Singular, plural, and the plural that some languages use for larger counts. */
export type NounForms = (string | undefined)[];

const always = () => 0;
const oneAlone = (count: number) => (count === 1 ? 0 : 1);
const zeroAndOne = (count: number) => (count <= 1 ? 0 : 1);

function czech(count: number) {
  if (count === 1) return 0;
  return count > 1 && count < 5 ? 1 : 2;
}

function polish(count: number) {
  if (count === 1) return 0;
  const lastTwo = count % 100;
  const last = count % 10;
  // 22 takes the second form, but 12 to 14 take the third, as do 112 to 114.
  return last >= 2 && last <= 4 && (lastTwo < 12 || lastTwo > 14) ? 1 : 2;
}

const RULES: Record<LocaleKey, (count: number) => number> = {
  cs: czech,
  sk: czech,
  pl: polish,
  fr: zeroAndOne,
  pt: zeroAndOne,
  "pt-BR": zeroAndOne,
  da: oneAlone,
  de: oneAlone,
  gsw: oneAlone,
  en: oneAlone,
  "en-US": oneAlone,
  es: oneAlone,
  fi: oneAlone,
  it: oneAlone,
  nb: oneAlone,
  nl: oneAlone,
  sv: oneAlone,
  id: always,
  ja: always,
  ko: always,
  ms: always,
  th: always,
  zh: always,
  "zh-TW": always,
};

export function getNounFormForLanguage(count: number, forms: NounForms | undefined, locale: string): string {
  const rule = RULES[locale as LocaleKey];
  if (count < 0 || !forms || forms.length < 3 || !rule) return "";
  // A missing or empty form falls back to the singular.
  return forms[rule(count)] || forms[0] || "";
}
