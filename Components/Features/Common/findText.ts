import type { AppImpl } from "@framework";

/** A text whose key is composed; nothing where the table has none. */
export const findText = (app: AppImpl, key: string): string | undefined =>
  (app.strings() as Record<string, string | undefined>)[key];
