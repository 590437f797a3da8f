import { KinetraLocaleModule } from "../Native/KinetraLocaleModule";
import { LOCALE_KEYS, type LocaleKey, type LocaleLoaders, localesOf, type StringTable } from "./locales";
import en from "./strings/en.json";

type Table = Partial<StringTable>;

const files = import.meta.glob<Table>(["./strings/*.json", "!./strings/en.json"], { import: "default" });
const tables = new Map<LocaleKey, Table>([["en", en]]);

async function read(key: LocaleKey) {
  const file = files[`./strings/${key === "gsw" ? "de" : key}.json`];
  // Without its own texts the app still speaks English.
  tables.set(key, await file().catch(() => ({})));
}

/** Screens ask for their texts at once, so the app starts when those of the phone's language are here. */
export const textsAreRead = Promise.all(
  localesOf(KinetraLocaleModule.getCurrentLanguage())
    .filter((key) => key !== "en")
    .map(read),
);

const NO_TEXTS: Table = {};

export const localeLoaders = Object.fromEntries(
  LOCALE_KEYS.map((key) => [key, () => tables.get(key) ?? NO_TEXTS]),
) as LocaleLoaders;
