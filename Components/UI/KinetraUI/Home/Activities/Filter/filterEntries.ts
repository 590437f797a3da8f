/** Entries of the filter that are no sports. All others are ids of activity types, which these must not equal. */
export const FILTER_ALL = -999;
export const FILTER_PERSONAL_BESTS = -998;
export const FILTER_DAILY_ACTIVITY = -997;
