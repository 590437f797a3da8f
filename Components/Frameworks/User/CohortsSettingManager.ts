/*
 * Puts the question about comparisons when a user with a known profile is on the home screen, and
 * keeps one stored number about the answer. Null means no answer yet, and only then is the overlay
 * shown; 0 to 10 counts the returns to the app since a refusal or a failed change; 11 means that
 * counting has ended. The UI state and the user record are observed separately and both lead to
 * `tryShowModal`, so either may come first.
 */
import { AppState } from "react-native";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import type { UIState } from "../Application/UIManager";
import { LinkProvider } from "../Localization/LinkProvider";
import { taggedLog } from "../Native/Log";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { type ChangeOutcome, isRefusedToken } from "../Web/WebFailure";
import graphic_cohorts_tutorial from "./graphic_cohorts_tutorial.svg";
import type { UserRecord } from "./UserRecord";

/** A refused setting is offered again after this many returns to the app. */
export const LAUNCHES_TO_SHOW_COHORTS_SETTINGS_CARD = 10;
/**
 * One above the limit, so that a counter that ran to its end at 10 differs from one that was
 * stopped.
 */
const COUNTING_IS_OVER = LAUNCHES_TO_SHOW_COHORTS_SETTINGS_CARD + 1;

const KEY = StoreManagerKeys.AppLaunchCountForCohortsSetting;
const TUTORIAL = { uri: graphic_cohorts_tutorial, width: 240, height: 160 };

const { debug } = taggedLog("CohortsSettingManagerImpl");

/** Asks whether the user's activities may be compared with those of similar users. */
export class CohortsSettingManagerImpl extends BaseComponent {
  /** Null until a profile is known. */
  private cohortsEnabled: boolean | null = null;
  private uiState: UIState | null = null;
  /**
   * Starts with the present state, so that a first report of the same state does not count as a
   * return.
   */
  private appState: string = AppState.currentState;
  /**
   * Keeps a second overlay from opening while the first is unanswered, when the stored count is
   * still null.
   */
  private isAsked = false;

  constructor(parts: ComponentParts) {
    super(parts);
    AppState.addEventListener("change", (state) => this.onAppStateChange(state));
  }

  override start() {
    const app = this.getApp();
    app
      .getUIManager()
      .query()
      .observe({ changed: ({ state }) => this.onUIStateChanged(state) });
    app
      .getUserManager()
      .query()
      .observe({ changed: (record) => this.onUserRecord(record) });
  }

  /** Always completes, with the outcome of this very change. */
  async changeCohortsSetting(allowed: boolean): Promise<ChangeOutcome> {
    const app = this.getApp();
    const change = app.getUserManager().updateSelf({ user_prefs: { cohort_use_permitted: allowed } });
    // Stored before the outcome is known, so that returns to the app are not counted while the
    // service is answering.
    void this.storeLaunches(COUNTING_IS_OVER);
    const failure = await change;
    // After a failure the count starts from 0. A refused token is left out because it ends the
    // sign-in, and no count should be written for whoever comes next.
    if (failure && !isRefusedToken(failure)) void this.storeLaunches(0);
    // The service sends comparisons together with activities.
    if (!failure && allowed) app.getWebConnector().sync({ forceSync: true });
    return failure;
  }

  private onAppStateChange(state: string) {
    if (state === this.appState) return;
    this.appState = state;
    if (state === "active") void this.countLaunch();
  }

  private async countLaunch() {
    debug("_startCountingLaunches");
    const launches = await this.readLaunches();
    // Null has to stay null, because a number would keep the unanswered question from being shown.
    // From 10 on there is nothing left to count.
    if (launches === null || launches >= LAUNCHES_TO_SHOW_COHORTS_SETTINGS_CARD) return;
    // With the setting off, a stored 3 becomes 4; with it on, the 3 becomes 11.
    await this.storeLaunches(this.cohortsEnabled ? COUNTING_IS_OVER : launches + 1);
  }

  private onUserRecord({ profileInfo: { content } }: UserRecord) {
    // A record without a profile leaves the last known setting in place; the login screen is what
    // clears it.
    if (!content) return;
    // A missing preference counts as a no, so such a user is asked too.
    this.cohortsEnabled = content.user_prefs?.cohort_use_permitted === true;
    debug(`cohortsEnabledSetting: ${this.cohortsEnabled}`);
    void this.tryShowModal();
  }

  private onUIStateChanged(state: UIState) {
    debug(`_onUIStateChanged uiState: ${JSON.stringify(state)}`);
    this.uiState = state;
    // The next sign-in may be another user's, so neither the setting nor the asked mark may carry
    // over.
    if (state === "login") {
      this.cohortsEnabled = null;
      this.isAsked = false;
    }
    void this.tryShowModal();
  }

  private async tryShowModal() {
    if (!this.isOpenQuestion()) return;
    const launches = await this.readLaunches();
    debug(`_tryShowModal launchesSinceModal: ${launches}`);
    // Checked again because things can change during the read. Two reports close together both
    // pass the first check, but the first to show the overlay sets `isAsked` and so stops the
    // second.
    if (launches === null && this.isOpenQuestion()) this.showModal();
  }

  private isOpenQuestion() {
    return this.cohortsEnabled === false && this.uiState === "home" && !this.isAsked;
  }

  private showModal() {
    this.isAsked = true;
    // The setting is null from the login screen until the next profile arrives, so a button of an
    // old overlay does nothing in that time.
    const unlessSignedOut = (answer: () => void) => () => {
      if (this.cohortsEnabled !== null) answer();
    };
    const strings = this.getApp().strings();
    this.getApp()
      .getUi()
      .showActionOverlay({
        mode: "custom-image",
        title: strings.statistics_and_rankings__tutorial_title,
        primaryText: strings.statistics_and_rankings__tutorial_text,
        image: TUTORIAL,
        primaryButtonText: strings.statistics_and_rankings__tutorial_button_accept,
        secondaryButtonText: strings.statistics_and_rankings__tutorial_button_reject,
        linkText: strings.statistics_and_rankings__data_usage_link_text,
        hideAfterAction: true,
        isLasting: true,
        onPrimaryButtonPressed: unlessSignedOut(() => void this.changeCohortsSetting(true)),
        onSecondaryButtonPressed: unlessSignedOut(() => void this.storeLaunches(0)),
        onLinkPressed: () => {
          // Reading the policy is no answer, so the question is open again for the next report of
          // the user record or UI state.
          this.isAsked = false;
          const locales = this.getApp().getLocalizer().getLocales();
          LinkProvider.openURL(LinkProvider.getPrivacyPolicyWebsite(locales));
        },
      });
  }

  /**
   * An item that cannot be read, or is no number, counts as no answer yet.
   */
  private async readLaunches() {
    const launches = await readItem(this.getApp(), KEY);
    return typeof launches === "number" ? launches : null;
  }

  private storeLaunches(count: number) {
    debug(`setting launchesSinceModal: ${count}`);
    return this.getApp().getStoreManager().setItem(KEY, count);
  }
}

export const newCohortsSettingManager = ({ app }: Pick<ComponentParts, "app">) =>
  new CohortsSettingManagerImpl({ app, identifier: "CohortsSettingManager" });
