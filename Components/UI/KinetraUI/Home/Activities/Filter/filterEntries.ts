/** Entries of the filter that stand for no sport; a sport's entry is an activity type id. */
export const FILTER_ALL = -999;
export const FILTER_PERSONAL_BESTS = -998;
export const FILTER_DAILY_ACTIVITY = -997;
