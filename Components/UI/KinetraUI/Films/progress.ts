const easeOut = (share: number) => 1 - (1 - share) ** 3;

/** 0 until `from`, 1 after `to`, and in between how much of that time has passed. */
export const progress = (time: number, from: number, to: number) =>
  easeOut(Math.min(1, Math.max(0, (time - from) / (to - from))));
