/** For texts of the phone itself. */
export const typeface = { fontFamily: "Figtree Variable, system-ui, sans-serif" };
