/**
 * Combines a record with a patch into a new record without altering either; null counts as a value
 * and replaces the former one.
 */
const isRecord = (value: unknown): value is Record<string, unknown> =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Merges nested records. Lists are replaced. */
export function merge<T extends object>(record: T, patch: Record<string, unknown>): T {
  const fields = Object.entries(patch).map(([name, value]) => {
    // Inherited members, such as toString, do not count as former values.
    const former = Object.hasOwn(record, name) ? record[name as keyof T] : undefined;
    return [name, isRecord(value) ? merge(isRecord(former) ? former : {}, value) : value];
  });
  return { ...record, ...Object.fromEntries(fields) };
}
