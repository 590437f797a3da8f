/*
 * Merges the documents of four sources and of the prompts, devices, advice and friends into one
 * sorted feed of limited length. Everything arrives through `replace`, which swaps all documents
 * of one type for new ones. The sources also have to report once each before the feed is
 * published; the other cards are not waited for.
 */
import { splashScreen } from "#phone/splash";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { isEqual } from "../Basics/isEqual";
import { Log } from "../Native/Log";
import { newQueryable } from "../Queries/Queryable";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { Advice } from "./Cards/Advice";
import { AssistivePrompts } from "./Cards/AssistivePrompts";
import { Friends } from "./Cards/Friends";
import { PairedDevices } from "./Cards/PairedDevices";
import type { DocumentType, FeedDocument } from "./FeedDocument";
import { sortDocuments } from "./ordering";
import { LatestActivities } from "./Sources/LatestActivities";
import { LatestDailySummaries } from "./Sources/LatestDailySummaries";
import { LatestGoals } from "./Sources/LatestGoals";
import { LatestInsights } from "./Sources/LatestInsights";
import type { LatestSource } from "./Sources/LatestSource";

type Feed = { documents: FeedDocument[]; isPublished: boolean };

/**
 * Also the limit given to `LatestActivities`, since more activities than this could not be shown
 * anyway.
 */
const MOST_DOCUMENTS = 17;

/** The home feed: collects the documents of all sources and puts them in order. */
export class LatestManager extends BaseComponent {
  private readonly feed = newQueryable<Feed>({ documents: [], isPublished: false }, "LATEST_MANAGER");
  private documents: FeedDocument[] = [];
  private readonly goals = new LatestGoals(this.getApp());
  private readonly sources: LatestSource[] = [
    this.goals,
    new LatestActivities(this.getApp(), MOST_DOCUMENTS),
    new LatestInsights(this.getApp()),
    new LatestDailySummaries(this.getApp()),
  ];
  /** Sources that have not delivered yet. Nothing is published before all have. */
  private readonly silent = new Set(this.sources);

  /**
   * An arrow function, because `Advice` and `Friends` get it as a bare callback. It must stay
   * above the fields that receive it, since fields are set in order.
   */
  private readonly replace = (type: DocumentType, documents: FeedDocument[]) => {
    const others = this.documents.filter((one) => one.type !== type);
    // Looks for equal documents before the old ones are dropped. Keeping the held object lets
    // comparisons by reference see that nothing has changed.
    const kept = documents.map((next) => this.documents.find((held) => isSame(held, next)) ?? next);
    this.documents = [...others, ...kept];
    // Until the last source has delivered, documents are gathered unsorted and uncut, so an early
    // one cannot be lost to the limit.
    if (this.silent.size > 0) return;
    // The cut is final: of 20 documents 3 are forgotten, and they return only when their provider
    // delivers them again.
    this.documents = sortDocuments(this.documents).slice(0, MOST_DOCUMENTS);
    this.feed.setState({ documents: this.documents, isPublished: true });
  };

  private readonly prompts = new AssistivePrompts(this.getApp(), (cards) => this.replace("assistive", cards));
  private readonly devices = new PairedDevices({
    app: this.getApp(),
    prompts: this.prompts,
    show: (documents) => this.replace("device_status", documents),
    tellGoals: (devices) => this.goals.updateDevices(devices),
  });
  private readonly advice = new Advice(this.getApp(), this.replace);
  private readonly friends = new Friends(this.getApp(), this.replace);

  override start() {
    this.devices.start();
    this.prompts.start();
    for (const source of this.sources) this.follow(source);
    this.advice.start();
    // Friends start once the splash screen is gone, so their cards may join a feed that is already
    // on view.
    void splashScreen.gone().then(() => this.friends.start());
  }

  sync() {
    this.getApp().getActivityManager().sync();
    this.friends.sync();
  }

  /** The card stays while the user's answer is being saved. */
  showHelpUsImproveCard(isBusy: boolean) {
    this.prompts.update({ isImprovementBusy: isBusy });
  }

  dismissHelpUsImproveCard() {
    const key = StoreManagerKeys.HelpUsImproveCardDismissedDate;
    // Not awaited: the card goes at once, while the date is still being stored.
    void this.getApp().getStoreManager().setItem(key, Date.now());
    this.prompts.setShown("help-us-improve", false);
    // The busy state keeps the card in place, so it has to be cleared as well.
    this.prompts.update({ isImprovementBusy: false });
  }

  queryDocuments() {
    return this.feed.query();
  }

  queryGoalDocuments() {
    return this.goals.queryItems();
  }

  numberOfDevices() {
    return this.devices.all().length;
  }

  private follow(source: LatestSource) {
    const take = (documents: FeedDocument[]) => {
      // Comes before `replace`, so that the delivery of the last silent source is the one that
      // publishes the feed. An empty list counts as a delivery too.
      this.silent.delete(source);
      this.replace(source.type, documents);
    };
    // Observes before the start, so that nothing offered during `start` is missed.
    source.queryItems().observe({ changed: take });
    try {
      source.start();
    } catch (error) {
      if (Log.P) Log.p("LatestManager", `The source of ${source.type} cannot start: ${Log.inspect(error)}`);
      // Stands in for the delivery that will not come; otherwise the source would stay silent and
      // hold back the whole feed.
      take([]);
    }
  }
}

/** Documents that say the same are not drawn again. */
const isSame = (held: FeedDocument, next: FeedDocument) =>
  held.id === next.id && isEqual(held.data, next.data) && isEqual(held.options, next.options);

export const newLatestManager = ({ app }: Pick<ComponentParts, "app">) =>
  new LatestManager({ app, identifier: "latestmanager" });
