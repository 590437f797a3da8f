/** In which the phone writes what is its own. */
export const typeface = { fontFamily: "Figtree Variable, system-ui, sans-serif" };
