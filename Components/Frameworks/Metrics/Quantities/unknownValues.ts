/**
 * Supplies the dashes shown where a value is unknown.
 */
export const UNKNOWN_2DIGITS = "--";
export const UNKNOWN_3DIGITS = "---";
export const UNKNOWN_FLOAT = "--.--";
export const UNKNOWN_TIME = "--:--";
