/** How long the success of a pairing is shown, in milliseconds. */
export const SUCCESS_TIME = 2000;
