/** "increase" means better: a faster pace is an increase, though its figure is smaller. */
export type ChangeType = "increase" | "decrease" | "same" | "no-comparison";

type Value = number | null | undefined;

export function defaultChangeType(current: Value, previous: Value): ChangeType {
  if (current == null || previous == null) return "no-comparison";
  if (current > previous) return "increase";
  return current < previous ? "decrease" : "same";
}

/** For quantities that are better when smaller. */
export const invertedChangeType = (current: Value, previous: Value) => defaultChangeType(previous, current);
