import { KinetraLocaleModule } from "../Native/KinetraLocaleModule";
import { LOCALE_KEYS, type LocaleKey, type LocaleLoaders, localesOf, type StringTable } from "./locales";
import en from "./strings/en.json";

type Table = Partial<StringTable>;

const files = import.meta.glob<Table>(["./strings/*.json", "!./strings/en.json"], { import: "default" });
const tables = new Map<LocaleKey, Table>([["en", en]]);

async function read(key: LocaleKey) {
  const file = files[`./strings/${key === "gsw" ? "de" : key}.json`];
  // If the file cannot be loaded, the app speaks English.
  tables.set(key, await file().catch(() => ({})));
}

/** The app starts after this: screens need the texts at once. */
export const textsAreRead = Promise.all(
  localesOf(KinetraLocaleModule.getCurrentLanguage())
    .filter((key) => key !== "en")
    .map(read),
);

const NO_TEXTS: Table = {};

export const localeLoaders = Object.fromEntries(
  LOCALE_KEYS.map((key) => [key, () => tables.get(key) ?? NO_TEXTS]),
) as LocaleLoaders;
