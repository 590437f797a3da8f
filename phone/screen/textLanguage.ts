import { inBrowser } from "../inBrowser";

/** Tells screen readers and translators the language of the app's texts, which can differ from the phone's. */
export function nameTextLanguage(tag: string) {
  if (inBrowser) document.documentElement.lang = tag;
}
