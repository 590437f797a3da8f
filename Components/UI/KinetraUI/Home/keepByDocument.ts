import type { FeedDocument } from "@framework";

/** What was made for a document stays while the document says the same, so that nothing flickers or loses its state. */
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
    all: () => [...kept.values()].map(({ made }) => made),
  };
}
