import { inBrowser } from "../inBrowser";

/** Tells screen readers and translators what language the app speaks, which need not be the phone's. */
export function nameTextLanguage(tag: string) {
  if (inBrowser) document.documentElement.lang = tag;
}
