/*
 * Chooses what an empty activity list tells the user, depending on paired devices, health store
 * tracking and goals. Devices and tracking are asked for whenever data is presented, while the
 * gender and the goals are kept in fields by the queries that onBound follows, and these present
 * again when they deliver. The buttons open the connected apps or the goals page.
 */
import type { StringTable } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { HEALTH_STORES } from "@ui/Me/healthStores";
import type { EmptyActivitiesLineProps } from "./EmptyActivitiesLineView";

const GOAL_TEXTS = [
  "activity_empty_goal_text1",
  "activity_empty_goal_text2",
  "activity_empty_goal_text3",
] as const;

/**
 * Math.random stays below 1, so three choices give the index 0, 1 or 2. The draw is repeated with
 * each presentedData, so text or image may change when the line is presented again.
 */
const oneOf = <T>(choices: readonly T[]) => choices[Math.floor(Math.random() * choices.length)];

/** Shown in place of an empty list: says how to get activities into it. */
export class EmptyActivitiesLinePresenter extends BasePresenter<EmptyActivitiesLineProps> {
  static override readonly missingApp = "EmptyActivitiesLinePresenter: app parameter is required";
  /**
   * Holds until a profile with content arrives; a gender other than F counts as M too.
   */
  private gender: "M" | "F" = "M";
  private hasGoals = false;

  presentedData(): EmptyActivitiesLineProps {
    const connected = `${this.app.getPlatform()}Connected` as const;
    const isStoreConnected = this.app.getNativeActivityTracking().isNativeActivityTrackingEnabled();
    // Devices are checked first, and goals play no part once there is one. Tracking then decides
    // between a plain hint and an invitation to connect.
    if (this.hasDevices())
      return isStoreConnected
        ? {
            text: this.text("activity_empty_paired_connected_text"),
            image: `${this.gender}${oneOf([1, 2] as const)}`,
          }
        : this.invitation("activity_empty_paired_text", "activity_empty_paired_button_title");
    if (!isStoreConnected)
      return this.invitation("activity_empty_connect_text", "activity_empty_connect_button_title");
    // With a goal set there is nothing left to set up, so this line has no button.
    if (this.hasGoals) return { text: this.text(oneOf(GOAL_TEXTS)), image: connected };
    return {
      text: this.text("activity_empty_connected_text"),
      buttonTitle: this.text("activity_empty_connected_button_title"),
      buttonAction: this.openGoals,
      image: connected,
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    // One query covers goals of all three periods, and a single goal in any of them is enough for
    // hasGoals.
    const period = (["day", "week", "month"] as const).map((one) => ({
      period: one,
      offsetPeriod: one,
      offsetCount: 0,
    }));
    queries.follow(app.getUserManager().query(), ({ profileInfo }) => {
      // Keeps the present gender while the profile has no content yet.
      if (!profileInfo.content) return;
      this.gender = profileInfo.content.gender === "F" ? "F" : "M";
      this.present();
    });
    queries.follow(app.getGoals().queryGoals({ includeInactive: false, period }), (goals) => {
      this.hasGoals = goals.length > 0;
      this.present();
    });
    app.getUserManager().self();
  }

  private hasDevices() {
    return this.app.getConnectors().some((connector) => connector.getPairedDevices().length > 0);
  }

  private invitation(textId: keyof StringTable, buttonId: keyof StringTable): EmptyActivitiesLineProps {
    return {
      text: this.text(textId),
      buttonTitle: this.text(buttonId),
      buttonAction: this.openConnectedApps,
      image: `${this.app.getPlatform()}Connect`,
    };
  }

  /**
   * Puts the name of the platform's health store into the text, such as Google Fit on Android or
   * Apple Health on iOS.
   */
  private text(id: keyof StringTable) {
    const { name } = HEALTH_STORES[this.app.getPlatform()];
    return this.app.getLocalizer().substituteKey(this.app.strings()[id], "nativeTracking", name);
  }

  /**
   * No query here follows the tracking setting, so the line is presented again on the way back to
   * show a store connected meanwhile. Being an arrow function, it keeps its this when handed out
   * as buttonAction.
   */
  private readonly openConnectedApps = () =>
    getUi(this.app).startScreen("KinetraConnectedAppsView", { onBack: () => this.present() });

  private readonly openGoals = () => {
    const ui = getUi(this.app);
    const route = ui.getResolver().resolveManageGoalPage();
    // Without a route the button does nothing.
    if (route) ui.startScreen(route);
  };
}
