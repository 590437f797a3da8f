import { type LocaleKey, localesOf, type StringTable } from "./locales";

export type Table = Partial<StringTable>;

const files = import.meta.glob<Table>(["./strings/*.json", "!./strings/en.json"], { import: "default" });

async function read(key: LocaleKey): Promise<[LocaleKey, Table]> {
  const file = files[`./strings/${key === "gsw" ? "de" : key}.json`];
  // If the file cannot be loaded, the app speaks English.
  return [key, await file().catch(() => ({}))];
}

/** The tables that lie over the English one, for a phone's language tag. */
export const readTables = (tag: string) =>
  Promise.all(
    localesOf(tag)
      .filter((key) => key !== "en")
      .map(read),
  );
