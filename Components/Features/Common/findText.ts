import type { AppImpl } from "@framework";

/** For keys that are composed at run time; undefined if there is no such text. */
export const findText = (app: AppImpl, key: string): string | undefined =>
  (app.strings() as Record<string, string | undefined>)[key];
