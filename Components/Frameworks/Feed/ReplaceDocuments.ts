import type { DocumentType, FeedDocument } from "./FeedDocument";

/** Puts documents in the place of all others of their type. */
export type ReplaceDocuments = (type: DocumentType, documents: FeedDocument[]) => void;
