/*
 * Compares stored documents with incoming ones by key and finds a document's version through its
 * schema. In the result of `compare`, `updated` and `replaced` run in step: the document at an
 * index displaces the stored one at the same index.
 */
import type { SqlValue } from "#phone/database";
import type { CollectionSchema } from "../schemas";

export type CollectionDiff<T> = { inserted: T[]; updated: T[]; deleted: T[] };

export const versionOf = <T extends object>(schema: CollectionSchema<T>, document: T): SqlValue =>
  (schema.versionedKey && schema.indexFunction?.(document)[schema.versionedKey]) ?? null;

/**
 * Null counts as present.
 */
export const hasField = (document: object, field: string | undefined) =>
  field !== undefined && (document as Record<string, unknown>)[field] !== undefined;

/** Sorts incoming documents into new, changed and unchanged ones. If two have the same key, the later one counts. */
export function compare<Key, Stored, T>(
  stored: Map<Key, Stored>,
  incoming: Map<Key, T>,
  isChanged: (stored: Stored, document: T) => boolean,
) {
  const inserted: T[] = [];
  const updated: T[] = [];
  const replaced: Stored[] = [];
  const unchanged: Stored[] = [];
  // A copy, so the caller's map stays whole. Stored keys 1 and 2 with incoming 2 and 3 leave only
  // 1 here.
  const missing = new Map(stored);
  for (const [key, document] of incoming) {
    const known = stored.get(key);
    missing.delete(key);
    if (known === undefined) inserted.push(document);
    else if (isChanged(known, document)) {
      updated.push(document);
      replaced.push(known);
    } else unchanged.push(known);
  }
  return { inserted, updated, replaced, unchanged, missing };
}
