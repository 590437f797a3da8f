/**
 * Limits decimals to none, at most one, or exactly two.
 */
export const WHOLE = { maximumFractionDigits: 0 };
export const ONE_DIGIT = { maximumFractionDigits: 1 };
export const TWO_DIGITS = { minimumFractionDigits: 2, maximumFractionDigits: 2 };
