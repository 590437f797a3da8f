/*
 * Gathers facts from the managers, the store and the network into one `circumstances` object and
 * turns it into prompt cards. Every fact goes through `update`, which merges it and, while the
 * user is signed in, shows the whole list anew. `setShown` works the other way: it changes the
 * stored dismissals, which come back through their observer. `PairedDevices` adds its facts by the
 * same two methods.
 */
import { isTrackingActivity } from "@framework/Activities/activityTypes";
import type { AppImpl } from "@framework/Application/AppImpl";
import { observeItem } from "@framework/Store/observeItem";
import { readItem } from "@framework/Store/readItem";
import { StoreManagerKeys } from "@framework/Store/StoreManagerKeys";
import { LAUNCHES_TO_SHOW_COHORTS_SETTINGS_CARD } from "@framework/User/CohortsSettingManager";
import type { UserRecord } from "@framework/User/UserRecord";
import { reachability } from "#phone/reachability";
import { newAssistiveDocument } from "../Documents/cardDocuments";
import { isCardShown, observeDismissedCards, setCardShown } from "../dismissedCards";
import type { FeedDocument } from "../FeedDocument";
import type { PromptKind } from "../PromptKind";
import { assistiveCards, type Circumstances, sendsUsageData } from "./assistiveCards";

const DAY = 24 * 60 * 60 * 1000;
const IMPROVEMENT_PAUSE = 90 * DAY;

/** Watches everything that decides which prompts the feed shows. */
export class AssistivePrompts {
  private isSignedIn = false;
  /**
   * Undefined until a profile with preferences has been seen, so the first answer, yes or no,
   * counts as a change.
   */
  private usageSetting: boolean | undefined;
  /**
   * The fields left out here are the ones still to be read. Giving them a default would let cards
   * show too early.
   */
  private circumstances: Circumstances = {
    devices: [],
    isBluetoothOn: false,
    isLargeSync: false,
    isConnected: true,
    isPhoneSupported: true,
    profile: null,
    isSocialOn: false,
    isRatingWanted: false,
    isHelpOffered: false,
    hasActivities: false,
    isImprovementBusy: false,
    areStatisticsDue: false,
  };

  constructor(
    private readonly app: AppImpl,
    private readonly show: (documents: FeedDocument[]) => void,
  ) {}

  start() {
    const { app } = this;
    app
      .getMigrationManager()
      .query()
      .observe({ changed: ({ status }) => this.update({ migration: status }) });
    app
      .getUserManager()
      .query()
      .observe({ changed: (record) => this.takeUser(record) });
    app
      .getFeedbackManager()
      .query()
      .observe({
        changed: ({ rateThisAppCard, letUsImproveCard }) =>
          this.update({
            isRatingWanted: rateThisAppCard.visible && app.canLinkToAppStore(),
            isHelpOffered: letUsImproveCard.visible,
          }),
      });
    app
      .getActivityManager()
      .queryActivities()
      .observe({
        changed: (activities) =>
          this.update({ hasActivities: activities.some((one) => !isTrackingActivity(one)) }),
      });
    app
      .getConfigurationManager()
      .queryConfiguration("Social")
      .observe({ changed: ({ value }) => this.update({ isSocialOn: value === true }) });
    this.followItems();
    this.followConnection();
  }

  /**
   * While signed out the news is merged but not shown, so the first list after signing in already
   * includes it.
   */
  update(news: Partial<Circumstances>) {
    this.circumstances = { ...this.circumstances, ...news };
    if (this.isSignedIn) this.show(assistiveCards(this.circumstances).map(newAssistiveDocument));
  }

  /**
   * Skips the write when the card is already in the wanted state. Before the dismissals have been
   * read that can't be known, so it writes anyway.
   */
  setShown(kind: PromptKind, isShown: boolean) {
    const { dismissals } = this.circumstances;
    if (!dismissals || isCardShown(dismissals, kind) !== isShown) setCardShown(this.app, kind, isShown);
  }

  getDismissals() {
    return this.circumstances.dismissals;
  }

  private followItems() {
    const { app } = this;
    void observeDismissedCards(app, (dismissals) => {
      // Must be taken before `update`, which fills in the dismissals. The update in turn precedes
      // `setShown`, which compares with them.
      const isFirst = !this.circumstances.dismissals;
      this.update({ dismissals });
      // This card may be dismissed only until the next start.
      if (isFirst) this.setShown("no-wifi-internet-connection", true);
    });
    void observeItem(app, StoreManagerKeys.NativeActivityTrackingEnabled, async (isOn) => {
      const isHealthStoreLinked = isOn === true;
      const isAvailable = await app.getNativeActivityTracking().isNativeActivityTrackingAvailable();
      // The card invites the user to link the health store, so it goes away once that is linked or
      // when the phone doesn't offer it.
      if (isHealthStoreLinked || !isAvailable) this.setShown("get-started-ah-gf", false);
      this.update({ isHealthStoreLinked });
    });
    void observeItem(app, StoreManagerKeys.AppLaunchCountForCohortsSetting, (count) => {
      // Compared for equality: a later count doesn't raise the flag, but once raised it stays up
      // as long as this object lives.
      if (count === LAUNCHES_TO_SHOW_COHORTS_SETTINGS_CARD) this.update({ areStatisticsDue: true });
    });
    void observeItem(app, StoreManagerKeys.FitScoreTutorialPage, (tutorialPage) =>
      this.update({ tutorialPage }),
    );
  }

  private followConnection() {
    const take = (isConnected: boolean) => {
      this.setShown("no-internet-connection", !isConnected);
      this.update({ isConnected });
    };
    reachability.addEventListener("connectionChange", take);
    // The listener reports only changes, so the present state is asked for separately.
    void reachability.isConnected().then(take);
  }

  /** Also called at every step of a sync, when nothing here has changed. */
  private takeUser({ loginState, profileInfo }: UserRecord) {
    const { content, updateState } = profileInfo;
    // While a profile update is in progress the preference may still change, so only an idle
    // profile counts. This stands before the early return below because the status can turn idle
    // while `content` remains the same object.
    if (content?.user_prefs && updateState.status === "idle")
      void this.followUsageSetting(sendsUsageData(content));
    const isSignedIn = loginState.status === "loggedIn";
    if (isSignedIn === this.isSignedIn && content === this.circumstances.profile) return;
    // Set before `update`, which reads it to decide whether to show anything.
    this.isSignedIn = isSignedIn;
    this.update({ profile: content });
  }

  /** A user who refused is asked again after 90 days. */
  private async followUsageSetting(isOn: boolean) {
    if (isOn === this.usageSetting) return;
    // Set before the wait below, so that a repeated call with the same answer stops at the check
    // above.
    this.usageSetting = isOn;
    if (isOn) return this.setShown("help-us-improve", false);
    const dismissedAt = await readItem(this.app, StoreManagerKeys.HelpUsImproveCardDismissedDate);
    // Someone who never dismissed the card has no date and is asked at once. After 89 days nothing
    // happens; from 90 full days on the card returns.
    if (!dismissedAt || Date.now() - dismissedAt >= IMPROVEMENT_PAUSE) this.setShown("help-us-improve", true);
  }
}
