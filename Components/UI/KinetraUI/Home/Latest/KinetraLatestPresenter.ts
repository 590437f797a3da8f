/*
 * Supplies the view of the Latest tab with documents and the state of a refresh. Two queries,
 * followed from onBound, bring the feed and the sync status; their handlers return early if
 * nothing differs, so present() is called for real changes. The cards are made per document and
 * kept until the view reports through onCardsDrawn which documents still need theirs.
 */
import type { AppImpl, FeedDocument, SyncState, WebConnectorState } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { GoToTab } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import { keepByDocument } from "../keepByDocument";
import { cardLabel } from "./cardLabel";
import type { KinetraLatestProps } from "./KinetraLatestView";

/**
 * Two objects count as the same if their ids match and hasChanged finds no new content.
 */
const saysTheSame = (old: FeedDocument, next: FeedDocument | undefined) =>
  old === next || (old.id === next?.id && !old.hasChanged(old, next));

/** The Latest tab: the feed of cards that the app opens with. */
export class KinetraLatestPresenter extends BasePresenter<KinetraLatestProps> {
  static override readonly missingApp = "KinetraLatestPresenterApp parameter is required";
  private readonly goToTab: GoToTab;
  private readonly cards = keepByDocument((document) =>
    getUi(this.app).getResolver().resolveLatestCard(document),
  );
  private documents: FeedDocument[] = [];
  private isPublished = false;
  private isRefreshRequested = false;
  private syncStatus: SyncState["status"] = "not-synced";

  constructor({ app, goToTab }: { app: AppImpl; goToTab: GoToTab }) {
    super({ app });
    this.goToTab = goToTab;
  }

  presentedData(): KinetraLatestProps {
    return {
      rows: this.documents,
      isPublished: this.isPublished,
      isRefreshing: this.isRefreshRequested && this.syncStatus === "syncing",
      onRefresh: this.onRefresh,
      createCardViewForDocument: this.cards.get,
      onCardsDrawn: this.cards.keepOnly,
      onSelectCard: this.onSelectCard,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    queries.follow(app.getLatestManager().queryDocuments(), (feed) => this.takeFeed(feed));
    queries.follow(app.getWebConnector().query(), (state) => this.takeWebState(state));
  }

  private takeFeed({ documents, isPublished }: { documents: FeedDocument[]; isPublished: boolean }) {
    const isSame =
      documents.length === this.documents.length &&
      this.documents.every((old, index) => saysTheSame(old, documents[index]));
    if (isSame && isPublished === this.isPublished) return;
    this.isPublished = isPublished;
    // If isPublished alone has changed, the old array stays, so the list sees the same data.
    if (!isSame) this.documents = documents;
    this.present();
  }

  private takeWebState({ syncState: { status } }: WebConnectorState) {
    if (status === this.syncStatus) return;
    this.syncStatus = status;
    // Ends the user's request, so a later sync that nobody pulled for shows no spinner.
    if (status === "done") this.isRefreshRequested = false;
    this.present();
  }

  private readonly onRefresh = () => {
    // Comes before the sync starts, so a status that arrives at once already finds it set. The
    // present() below covers a sync that is running already, for which takeWebState sees no
    // change.
    this.isRefreshRequested = true;
    this.app.getLatestManager().sync();
    void this.app.getNativeActivityTracking().sync();
    this.present();
  };

  private readonly onSelectCard = (document: FeedDocument) => {
    this.track("Latest", "Enter", cardLabel(document));
    getUi(this.app).getResolver().resolveOpenDetailsPage(document, this.goToTab);
  };
}
