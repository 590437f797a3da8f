const isNested = (value: unknown): value is object => typeof value === "object" && value !== null;

/** Merges records field by field and lists by position. Any other value is replaced. */
export function mergeInDepth<T>(stored: T, patch: unknown): T {
  if (!isNested(patch)) return patch as T;
  if (Array.isArray(patch)) {
    const list: unknown[] = Array.isArray(stored) ? [...stored] : [];
    patch.forEach((entry, position) => {
      list[position] = mergeInDepth(list[position], entry);
    });
    return list as T;
  }
  const record: Record<string, unknown> = isNested(stored) && !Array.isArray(stored) ? { ...stored } : {};
  for (const [name, value] of Object.entries(patch)) record[name] = mergeInDepth(record[name], value);
  return record as T;
}
