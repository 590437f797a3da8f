/*
 * Counts device syncs and failures and turns them into two cards: one asks for a rating after
 * enough successful syncs, the other offers help after a crash or a run of failures. The stored
 * counters are read before the connectors are observed, and each connector state then updates the
 * counts. A new sync count goes through setSyncCount, which stores it and lets decideRatingCard
 * choose between the card and a native rating request. Dismissals are stored as well and decide
 * how many syncs the next card needs.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { ConnectorFailureCode, ConnectorState } from "../Devices/ConnectorState";
import type { DeviceRecord, SyncStatus } from "../Devices/DeviceRecord";
import { taggedLog } from "../Native/Log";
import { NativeRatingModule } from "../Native/NativeRatingModule";
import { newQueryable } from "../Queries/Queryable";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { newRatingDialogue } from "./ratingDialogue";

type Counter = (typeof StoreManagerKeys)["FeedbackCardDismissedCount" | "DeviceSyncCountForFeedbackCard"];

export type FeedbackCardState = {
  letUsImproveCard: { visible: boolean };
  rateThisAppCard: { visible: boolean };
};

export const REQUIRED_SYNC_COUNT_FOR_SHOW_CARD_THE_FIRST_TIME = 10;
export const REQUIRED_SYNC_COUNT_FOR_SHOW_CARD_THE_SECOND_TIME = 10;
export const MAX_SUCCESSIVE_SYNC_FAILURES = 3;
const MAX_SUCCESSIVE_PAIRING_FAILURES = 3;
/**
 * The highest dismissal count that is written to the store. At 2 the lookup in REQUIRED_SYNCS runs
 * past its end, so the rating card stays away.
 */
const MAX_DISMISS_COUNT = 2;

/** Successful syncs before the card shows, by how often it was dismissed already. */
const REQUIRED_SYNCS = [
  REQUIRED_SYNC_COUNT_FOR_SHOW_CARD_THE_FIRST_TIME,
  REQUIRED_SYNC_COUNT_FOR_SHOW_CARD_THE_SECOND_TIME,
];

/**
 * A status that is missing here has no outcome: it neither starts, ends nor fails a sync.
 */
const SYNC_OUTCOMES: Partial<Record<SyncStatus, "running" | "failed" | "done">> = {
  "sync-started": "running",
  syncing: "running",
  "out-of-sync": "failed",
  "sync-failed": "failed",
  "not-synced": "failed",
  "sync-finished": "done",
  synced: "done",
};

/**
 * Typed as a set of strings for lookups, while the constructor still checks each entry against
 * ConnectorFailureCode. A failure code outside the set leaves the pairing count as it is.
 */
const PAIRING_FAILURES: ReadonlySet<string> = new Set<ConnectorFailureCode>([
  "connector-failure.wrong-pin",
  "connector-failure.device-is-linked-with-another-account",
  "connector-failure.device-is-not-connected-with-pelora-account",
  "connector-failure.login-bad-credentials",
  "connector-failure.device-need-to-pair-again",
  "connector-failure.disconnected-on-pairing",
]);

const { log } = taggedLog("FeedbackManager");

/** Decides when the feed offers to rate the app, or to tell what is wrong with it. */
export class FeedbackManager extends BaseComponent {
  /** What the user has written and not sent. After a sign-out there is a new one. */
  draft = { text: "" };

  private readonly state = newQueryable<FeedbackCardState>(
    { letUsImproveCard: { visible: false }, rateThisAppCard: { visible: false } },
    "FEEDBACK_CARD",
  );
  /**
   * Ids of devices seen running a sync whose outcome has not arrived yet.
   */
  private readonly syncingDevices = new Set<string>();
  /**
   * Until this is true the counters below are mere zeros, and decideRatingCard keeps the card
   * hidden.
   */
  private areCountersRead = false;
  private syncCount = 0;
  private dismissCount = 0;
  private syncFailures = 0;
  private pairingFailures = 0;
  private isNativeRatingAvailable = false;
  private isNativeRatingWanted = false;

  /** Runs the dialogue that follows the user's stars, or a tap on the card itself. */
  readonly ratingReceived = newRatingDialogue(this.getApp(), (count) => {
    void this.increaseDismissFeedbackCardCount(count);
  });

  override start() {
    this.getApp()
      .getUserManager()
      .query()
      .observe({
        changed: ({ loginState }) => {
          // A new object replaces the old one, so code that kept a reference to the earlier draft
          // does not see the new one.
          if (loginState.status !== "loggedIn") this.draft = { text: "" };
        },
      });
    void this.findNativeRating();
    void this.startCounting();
  }

  query() {
    return this.state.query();
  }

  handleCrashForLastExecution() {
    log("handleCrashForLastExecution");
    this.offerHelp("crashForLastExecution");
  }

  /**
   * Ends both runs of failures and hides the help card. A successful sync does the same through
   * countSync, so it also forgives failed pairings.
   */
  clearFailureCount() {
    log(
      `clearFailureCount -> syncSuccessiveFailuresCount: ${this.syncFailures} pairingSuccessiveFailuresCount: ${this.pairingFailures}`,
    );
    this.syncFailures = 0;
    this.pairingFailures = 0;
    this.state.setState({ letUsImproveCard: { visible: false } });
  }

  async increaseDismissFeedbackCardCount(count: number) {
    this.dismissCount += count;
    // Cleared before the first await, so that a decision made while the store is still writing
    // does not combine the new dismissal count with the old sync count.
    this.syncCount = 0;
    if (this.dismissCount <= MAX_DISMISS_COUNT)
      await this.store(StoreManagerKeys.FeedbackCardDismissedCount, this.dismissCount);
    await this.setSyncCount(0);
  }

  private async findNativeRating() {
    this.isNativeRatingAvailable = await NativeRatingModule.isNativeRatingAvailable();
  }

  /**
   * The order matters: the counters are read before the connectors are observed, or a sync counted
   * early would be overwritten by the stored value.
   */
  private async startCounting() {
    const app = this.getApp();
    this.dismissCount = await this.readCounter(StoreManagerKeys.FeedbackCardDismissedCount);
    this.syncCount = await this.readCounter(StoreManagerKeys.DeviceSyncCountForFeedbackCard);
    this.areCountersRead = true;
    this.decideRatingCard();
    for (const connector of app.getConnectors())
      connector.query().observe({ changed: (state) => this.onConnectorStateChanged(state) });
    app
      .getConfigurationManager()
      .queryConfiguration("Use Native Rating if available")
      .observe({
        changed: ({ value }) => {
          // Kept for the next decision; a change of the setting does not request a rating by
          // itself.
          this.isNativeRatingWanted = value === true;
        },
      });
  }

  private async readCounter(key: Counter) {
    // A missing or unreadable value becomes NaN or 0, and both end as 0.
    return Number(await readItem(this.getApp(), key)) || 0;
  }

  private decideRatingCard() {
    // With no dismissals, 10 syncs make the card visible and 9 do not. After one dismissal it
    // takes 10 again, and from two on the requirement is Infinity, which no count reaches.
    const visible = this.areCountersRead && this.syncCount >= (REQUIRED_SYNCS[this.dismissCount] ?? Infinity);
    if (!this.isNativeRatingAvailable || !this.isNativeRatingWanted) {
      this.state.setState({ rateThisAppCard: { visible } });
      return;
    }
    if (!visible) return;
    this.track("Rating", "Requested", "NativeRating");
    NativeRatingModule.requestNativeRating();
    // The request counts as a dismissal, because the app sets the count itself here instead of
    // waiting for a tap on its card. This leads back into decideRatingCard, but the sync count is
    // 0 by then, so no second request follows.
    void this.increaseDismissFeedbackCardCount(1);
  }

  private onConnectorStateChanged({ paired, error }: ConnectorState) {
    // Syncs are followed before the error is examined, since one state can carry both devices and
    // a failure.
    for (const device of paired) this.followSync(device);
    const code = error?.failure?.code;
    if (!code) {
      // A state without a failure code breaks the run, so only failures that follow each other add
      // up to the limit.
      this.pairingFailures = 0;
      return;
    }
    log(`_onConnectorStateChanged -> failure error: ${code}`);
    if (PAIRING_FAILURES.has(code)) this.countPairingFailure();
  }

  /** A device that was never seen syncing has no outcome to count. */
  private followSync({ id, sync }: DeviceRecord) {
    const outcome = SYNC_OUTCOMES[sync.status];
    if (outcome === "running") this.syncingDevices.add(id);
    else if (outcome && this.syncingDevices.delete(id)) {
      if (outcome === "done") this.countSync();
      else this.countSyncFailure();
    }
  }

  private countSync() {
    void this.setSyncCount(this.syncCount + 1);
    this.clearFailureCount();
  }

  private countSyncFailure() {
    // A failed sync also restarts the count towards the rating card: after 9 successes and a
    // failure, 10 more are needed.
    void this.setSyncCount(0);
    this.syncFailures += 1;
    log(`increaseSyncFailureCount: ${this.syncFailures}`);
    // From the third failure in a row on, each further one shows the card and is tracked again.
    if (this.syncFailures >= MAX_SUCCESSIVE_SYNC_FAILURES) this.offerHelp("syncFailure");
  }

  private countPairingFailure() {
    this.pairingFailures += 1;
    log(`increasePairingFailureCount: ${this.pairingFailures}`);
    if (this.pairingFailures < MAX_SUCCESSIVE_PAIRING_FAILURES) return;
    this.offerHelp("pairingFailure");
    void this.setSyncCount(0);
  }

  private offerHelp(label: string) {
    this.state.setState({ letUsImproveCard: { visible: true } });
    this.track("HelpUsImprove", "Enter", label);
  }

  private async setSyncCount(count: number) {
    this.syncCount = count;
    // Larger counts need no writing: a stored 10 already meets both requirements after a restart.
    if (count <= REQUIRED_SYNC_COUNT_FOR_SHOW_CARD_THE_FIRST_TIME)
      await this.store(StoreManagerKeys.DeviceSyncCountForFeedbackCard, count);
    // Decided after the write has finished, from the fields as they are then, which may have
    // changed meanwhile.
    this.decideRatingCard();
  }

  private store(key: Counter, count: number) {
    return this.getApp().getStoreManager().setItem(key, count);
  }

  private track(category: string, action: string, label: string) {
    this.getApp().getAnalytics().trackEventDetails(category, action, { label, value: 0 });
  }
}

export const newFeedbackManager = ({ app }: Pick<ComponentParts, "app">) =>
  new FeedbackManager({ app, identifier: "feedbackmanager" });
