const easeOut = (share: number) => 1 - (1 - share) ** 3;

/** How far something is that takes place between two moments of a film, from 0 to 1. */
export const progress = (time: number, from: number, to: number) =>
  easeOut(Math.min(1, Math.max(0, (time - from) / (to - from))));
