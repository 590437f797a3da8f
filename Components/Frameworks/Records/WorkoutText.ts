/**
 * One entry of a text table, which getWorkoutText searches by key.
 */
export type WorkoutText = { key: number; str: string };

/**
 * Gives undefined if the table, the key or a matching entry is missing; the first of several equal
 * keys wins.
 */
export const getWorkoutText = ({ string_map }: { string_map?: WorkoutText[] }, key?: number) =>
  string_map?.find((entry) => entry.key === key)?.str;
