/*
 * Feeds the app settings screen from the profile, the configuration, the activities and the device
 * connectors. Switches that live in the profile are read and turned through `profileSwitches`, and
 * their shown state changes when a profile arrives. The network preference lives in the connectors
 * instead, so it is shown at once and taken back if storing it fails.
 */
import { ActivityTypeConsts, type AppImpl, LinkProvider, Log, taggedLog, type UserProfile } from "@framework";
import { getUi } from "@ui/getUi";
import type { KinetraAppSettingsProps } from "./KinetraAppSettingsView";
import { type ProfileSwitchName, profileSwitches } from "./profileSwitches";
import { SwitchesPresenter } from "./SwitchesPresenter";

const NAMES = Object.keys(profileSwitches) as ProfileSwitchName[];
const { log } = taggedLog("KinetraAppSettingsPresenter");

/** What holds for the whole app. */
export class KinetraAppSettingsPresenter extends SwitchesPresenter<
  ProfileSwitchName,
  KinetraAppSettingsProps
> {
  static override readonly missingApp = "KinetraAppSettingsPresenterApp parameter is required";
  /**
   * The values last seen in an arriving profile. They are what the switches show and what the next
   * profile is compared with.
   */
  private readonly values = new Map<ProfileSwitchName, boolean>();
  private isWifiOnly = false;
  private isSocial = false;
  private hasActivities = false;

  constructor({ app }: { app: AppImpl }) {
    super(app, NAMES);
  }

  presentedData(): KinetraAppSettingsProps {
    const locales = this.app.getLocalizer().getLocales();
    return {
      strings: this.app.strings(),
      isWifiOnlyNetworkPreferencesEnabled: this.isWifiOnly,
      onWifiOnlyNetworkPreferencesToggled: this.toggleWifiOnly,
      anonymousUsageData: this.switchOf("anonymousUsageData"),
      onAnonymousUsageDataInfoClicked: () =>
        LinkProvider.openURL(LinkProvider.getHowWeUseYourDataWebsite(locales)),
      hasActivities: this.hasActivities,
      onBetterAverages: this.openAutoPause,
      statisticsAndRankings: this.switchOf("statisticsAndRankings"),
      isSocialEnabled: this.isSocial,
      public: this.switchOf("public"),
      onPressFeedback: () => LinkProvider.openURL(LinkProvider.getCustomerCareSupportWebsite(locales)),
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    const { app, queries } = this;
    // Not waited for, so the switch shows off until the connector has answered.
    void this.readWifiOnly();
    // A profile without `user_prefs` is passed over, and the switches keep their last state.
    queries.follow(app.getUserManager().query(), ({ profileInfo: { content } }) => {
      if (content?.user_prefs) this.takeProfile(content);
    });
    app.getUserManager().self();
    queries.follow(app.getConfigurationManager().queryConfiguration("Social"), ({ value }) => {
      this.isSocial = value === true;
      this.present();
    });
    queries.follow(app.getActivityManager().queryActivities(), (activities) => {
      const { activityId } = ActivityTypeConsts.tracking;
      // Activities of the tracking type do not count: a list with nothing else leaves this false
      // and the entry for better averages hidden.
      this.hasActivities = activities.some(({ activity_type_id_hx }) => activity_type_id_hx !== activityId);
      this.present();
    });
  }

  private takeProfile(profile: UserProfile) {
    for (const name of NAMES) {
      const { isOn, label } = profileSwitches[name];
      const value = isOn(profile);
      // Tracked when the value arrives, not when the switch is tapped, so a change that came from
      // elsewhere is tracked as well. The first profile differs from the empty map in every
      // switch, which tracks each of them once.
      if (value !== this.values.get(name)) this.track("AppSettings", value ? "ToggleON" : "ToggleOFF", label);
      this.values.set(name, value);
    }
    this.present();
  }

  private switchOf(name: ProfileSwitchName) {
    return {
      isToggleOn: this.values.get(name) ?? false,
      decorationType: this.decorationOf(name),
      onToggled: () => this.toggle(name),
    };
  }

  /** Builds on what was last asked for, which may still be under way. */
  private toggle(name: ProfileSwitchName) {
    const { app } = this;
    const { isOn, turn } = profileSwitches[name];
    const profile = app.getUserManager().getWantedProfile();
    // With the switch on in the wanted profile this asks for off, and a second quick tap asks for
    // on again. Without a profile it asks for on.
    void this.follow(name, turn(app, !(profile && isOn(profile))));
  }

  private async readWifiOnly() {
    // The first connector speaks for all of them, since `storeWifiOnly` sets them together.
    // Without a connector the value stays false.
    const [connector] = this.app.getConnectors();
    if (!connector) return;
    this.isWifiOnly = await connector.isWifiOnlyNetworkPreferencesEnabled();
    this.present();
  }

  private readonly toggleWifiOnly = async () => {
    const isWifiOnly = !this.isWifiOnly;
    this.track("AppSettings", isWifiOnly ? "ToggleON" : "ToggleOFF", "WiFiOnly");
    const failure = await this.storeWifiOnly(isWifiOnly);
    if (!failure) return;
    log(`The network preference could not be stored: ${Log.inspect(failure.reason)}`);
    // Goes back only if the value is still the one that failed. If on fails after the user has
    // tapped off, the newer choice stands. All connectors are set again, because some may have
    // accepted the value.
    if (this.isWifiOnly === isWifiOnly) await this.storeWifiOnly(!isWifiOnly);
  };

  /** Completes with the failure of a device family, if there is one. */
  private async storeWifiOnly(isOn: boolean) {
    this.isWifiOnly = isOn;
    this.present();
    // `allSettled` waits for every connector even if one rejects, so no call is still running when
    // the caller starts to undo. Without connectors the result is undefined, which counts as
    // success.
    const outcomes = await Promise.allSettled(
      this.app.getConnectors().map((connector) => connector.setWifiOnlyNetworkPreferencesEnabled(isOn)),
    );
    return outcomes.find((outcome) => outcome.status === "rejected");
  }

  private readonly openAutoPause = () => {
    this.track("AppSettings", "Enter", "AutoPauseSettings");
    getUi(this.app).startScreen("KinetraAutoPauseSettingsView");
  };
}
