export const WHOLE = { maximumFractionDigits: 0 };
/** At most one. */
export const ONE_DIGIT = { maximumFractionDigits: 1 };
/** Always two. */
export const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
