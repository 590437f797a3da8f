type Fields = Record<string, unknown>;
type Check = (value: unknown) => boolean;

/** The expected type of each field that the app relies on. */
export type Shape<T> = { [Field in keyof T]?: Check | Shape<NonNullable<T[Field]>> };

export const isRecord = (value: unknown): value is Fields =>
  typeof value === "object" && value !== null && !Array.isArray(value);

/** Removes fields that have another type than expected. */
export function withoutMisfits<T extends object>(record: T, shape: Shape<T>): T {
  const result = { ...record } as Fields;
  for (const [name, wanted] of Object.entries<Check | Shape<Fields> | undefined>(shape)) {
    const value = result[name];
    const fits = typeof wanted === "function" ? wanted(value) : isRecord(value);
    if (!fits) delete result[name];
    else if (typeof wanted === "object" && isRecord(value)) result[name] = withoutMisfits(value, wanted);
  }
  return result as T;
}
