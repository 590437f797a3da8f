/** False in unit tests, which have no page. */
export const inBrowser = typeof document !== "undefined";
