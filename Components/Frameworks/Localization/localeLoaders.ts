/*
 * Reads the tables for the phone's language once, on import, and offers a loader per locale that
 * answers at once. English is there from the start.
 */
import { KinetraLocaleModule } from "../Native/KinetraLocaleModule";
import { LOCALE_KEYS, type LocaleKey, type LocaleLoaders } from "./locales";
import { readTables, type Table } from "./readTables";
import en from "./strings/en.json";

const tables = new Map<LocaleKey, Table>([["en", en]]);

/** The app starts after this: screens need the texts at once. */
export const textsAreRead = readTables(KinetraLocaleModule.getCurrentLanguage()).then((read) => {
  for (const [key, table] of read) tables.set(key, table);
});

/**
 * Stands for tables that were not read; the localizer fills the gaps from English.
 */
const NO_TEXTS: Table = {};

export const localeLoaders = Object.fromEntries(
  LOCALE_KEYS.map((key) => [key, () => tables.get(key) ?? NO_TEXTS]),
) as LocaleLoaders;
