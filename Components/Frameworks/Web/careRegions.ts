/** Ids of customer care's queues and interfaces, by country or language. */
type Ids = Record<string, number>;

const QUEUES: Ids = {
  nl: 13,
  fr: 14,
  de: 15,
  it: 16,
  es: 17,
  en: 18,
  da: 45,
  sv: 46,
  nb: 47,
  pl: 88,
  fi: 99,
  pt: 117,
  tr: 151,
  gr: 185,
  en_us: 19,
  en_ca: 19,
  en_au: 51,
  fr_ca: 144,
  es_mx: 188,
  es_ar: 188,
  es_cl: 188,
  pt_br: 206,
};

const INTERFACES_OF_COUNTRIES: Ids = { gb: 2, us: 8, au: 16, br: 36 };

const INTERFACES_OF_LANGUAGES: Ids = {
  nl: 1,
  en: 2,
  fr: 3,
  de: 5,
  es: 6,
  it: 7,
  cs: 9,
  pl: 10,
  pt: 21,
  sv: 22,
  da: 24,
  fi: 25,
  tr: 26,
  gr: 29,
  nb: 34,
};

/** `code` has a language and a country, such as "en_us". */
export function careRegionOf(code: string) {
  const [language, country] = code.split("_");
  return {
    queue: QUEUES[code] ?? QUEUES[language] ?? QUEUES.en,
    interface:
      INTERFACES_OF_COUNTRIES[country] ?? INTERFACES_OF_LANGUAGES[language] ?? INTERFACES_OF_LANGUAGES.en,
  };
}
