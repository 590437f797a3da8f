/** "increase" is an improvement in the quantity's own sense: a faster pace is one. */
export type ChangeType = "increase" | "decrease" | "same" | "no-comparison";

type Value = number | null | undefined;

export function defaultChangeType(current: Value, previous: Value): ChangeType {
  if (current == null || previous == null) return "no-comparison";
  if (current > previous) return "increase";
  return current < previous ? "decrease" : "same";
}

/** For quantities of which less is better. */
export const invertedChangeType = (current: Value, previous: Value) => defaultChangeType(previous, current);
