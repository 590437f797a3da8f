import type { AppImpl } from "@framework/Application/AppImpl";
import { Log } from "@framework/Native/Log";
import { newCollectionQuery } from "@framework/Queries/CollectionQuery";
import { newCollectionQueryable } from "@framework/Queries/CollectionQueryable";
import type { DocumentType, FeedDocument } from "../FeedDocument";

/** Follows one kind of data and makes the feed's documents of one type from it. */
export abstract class LatestSource {
  abstract readonly type: DocumentType;
  private documents: FeedDocument[] | null = null;
  private readonly offered = newCollectionQueryable<FeedDocument>((observer) => {
    if (this.documents) observer.changed(this.documents);
  });

  constructor(protected readonly app: AppImpl) {}

  /** Must offer documents as soon as the data have been read, even if there are none: the feed waits for it. */
  abstract start(): void;

  queryItems() {
    return newCollectionQuery(this.offered, {}, {});
  }

  protected offer(documents: FeedDocument[]) {
    this.documents = documents;
    this.offered.notify();
  }

  protected offerAgain() {
    this.offered.notify();
  }

  /** A source that fails shows nothing. Without an answer from it the feed would wait forever. */
  protected attempt(make: () => FeedDocument[]): FeedDocument[] {
    try {
      return make();
    } catch (error) {
      if (Log.P) Log.p("LatestManager", `No documents of ${this.type}: ${Log.inspect(error)}`);
      return [];
    }
  }
}
