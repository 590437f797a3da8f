/** The back of a left hand with the fingers up, 130 by 190. */
export const hand = `
  <path d="M-22 96v-52c0-10-6-16-6-30v-34a7 7 0 0 1 14 0v-18a7 7 0 0 1 14 0v-6a7 7 0 0 1 14 0v10a7 7 0 0 1 14 0v42l8-10a8 8 0 0 1 13 9l-17 32c-4 8-10 8-10 18v39z" fill="#f3d9c3"/>
  <path d="M-14-20v22M0-38v40M14-34v36"/>`;
