import type { FeedDocument } from "@framework";

/**
 * Returns the same object for a document until its content changes. Otherwise cards would flicker and lose
 * their state.
 */
export function keepByDocument<T>(make: (document: FeedDocument) => T) {
  const kept = new Map<string, { document: FeedDocument; made: T }>();
  return {
    get(document: FeedDocument) {
      const known = kept.get(document.id);
      if (known && !document.hasChanged(known.document, document)) return known.made;
      const made = make(document);
      kept.set(document.id, { document, made });
      return made;
    },
    keepOnly(documents: readonly FeedDocument[]) {
      const ids = new Set(documents.map(({ id }) => id));
      for (const id of kept.keys()) if (!ids.has(id)) kept.delete(id);
    },
    all: () => [...kept.values()].map(({ made }) => made),
  };
}
