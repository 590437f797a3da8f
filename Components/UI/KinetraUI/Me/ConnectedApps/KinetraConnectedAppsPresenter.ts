/*
 * Lets the user switch the export of activities to the phone's health store on and off, and opens
 * a website about other apps. The choice lives in three places that have to agree: the field shown
 * on the screen, the stored setting and the tracking object. On binding, the stored choice is
 * checked against what the phone offers. Switching on first needs the user's permission and is
 * then tried with a first sync.
 */
import { type AppImpl, LinkProvider, Log, StoreManagerKeys, taggedLog } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import { HEALTH_STORES } from "../healthStores";
import type { KinetraConnectedAppsProps } from "./KinetraConnectedAppsView";

type Parts = { app: AppImpl; onBack?(): void };

const LABELS = { ios: "AppleHealth", android: "GoogleFit" };
const { log } = taggedLog("KinetraConnectedAppsPresenter");

/** Other apps that the user's activities are handed to. */
export class KinetraConnectedAppsPresenter extends BasePresenter<KinetraConnectedAppsProps> {
  static override readonly missingApp = "KinetraConnectedAppsPresenterApp parameter is required";
  private readonly callOpener: Parts["onBack"];
  /**
   * False until initialise has its answer, and toggle does nothing before that.
   */
  private isAvailable = false;
  private isOn = false;
  /**
   * Keeps a second tap from asking for permission again while the first request is open.
   */
  private isAsking = false;

  constructor({ app, onBack }: Parts) {
    super({ app });
    this.callOpener = onBack;
  }

  presentedData(): KinetraConnectedAppsProps {
    const strings = this.app.strings();
    const platform = this.app.getPlatform();
    return {
      title: strings.connected_apps__title.toUpperCase(),
      platform,
      nativeTrackingTitle: HEALTH_STORES[platform].name,
      nativeTrackingSubtitle: strings.connected_apps__native_tracking_subtitle,
      otherAppsTitle: strings.connected_apps__other_apps_title,
      otherAppsSubtitle: strings.connected_apps__other_apps_subtitle,
      isNativeActivityTrackingOn: this.isOn,
      isNativeActivityTrackingAvailable: this.isAvailable,
      onNativeActivityTrackingToggled: this.toggle,
      onConnectedAppsLink: this.openWebsite,
      onBack: this.goBack,
    };
  }

  protected override onBound() {
    void this.initialise();
  }

  /**
   * The back key takes the same way as the header, so the opener is told in both cases.
   */
  onHardwareBack() {
    this.goBack();
    return true;
  }

  private async initialise() {
    const tracking = this.app.getNativeActivityTracking();
    const stored = await this.app.getStoreManager().getItem(StoreManagerKeys.NativeActivityTrackingEnabled);
    this.isAvailable = await tracking.isNativeActivityTrackingAvailable().catch(this.giveUp);
    // The export counts as on only if it was chosen and is available. Stored true with no health
    // store gives false, which is then passed to the tracking and stored. If true was not stored,
    // both are left alone.
    this.isOn = this.isAvailable && stored === true;
    if (stored === true) tracking.setIsNativeActivityTrackingEnabled(this.isOn);
    if (stored === true && !this.isOn) this.keep(false);
    this.present();
  }

  /**
   * Makes a failed call count as a no, both for the question of availability and for the
   * permission.
   */
  private readonly giveUp = (error: unknown) => {
    log(`The health store does not answer: ${Log.inspect(error)}`);
    return false;
  };

  private keep(isOn: boolean) {
    void this.app.getStoreManager().setItem(StoreManagerKeys.NativeActivityTrackingEnabled, isOn);
  }

  private report(action: string) {
    const label = LABELS[this.app.getPlatform()];
    this.track("ConnectedApp", action, label);
  }

  private readonly toggle = async () => {
    if (!this.isAvailable || this.isAsking) return;
    // Switching off needs no permission, so it happens at once.
    if (this.isOn) return this.turn(false);
    const tracking = this.app.getNativeActivityTracking();
    this.isAsking = true;
    const isGranted = await tracking.requestAuthorization().catch(this.giveUp);
    this.isAsking = false;
    // Without permission nothing has been changed yet, so there is nothing to take back.
    if (!isGranted) return;
    this.turn(true);
    await tracking.sync();
    // The user may have switched the export off during the sync; isOn is then false and no failure
    // is told.
    if (this.isOn && !tracking.isNativeActivityTrackingEnabled()) this.showFailedExport();
  };

  /** The export has turned itself off. */
  private showFailedExport() {
    this.isOn = false;
    this.present();
    tellFailure(this.app);
  }

  /**
   * Brings the field, the stored setting and the tracking to the same value before the screen is
   * drawn, then reports the switch.
   */
  private turn(isOn: boolean) {
    this.isOn = isOn;
    this.keep(isOn);
    this.app.getNativeActivityTracking().setIsNativeActivityTrackingEnabled(isOn);
    this.present();
    this.report(isOn ? "ToggleON" : "ToggleOFF");
  }

  private readonly openWebsite = () => {
    LinkProvider.openURL(LinkProvider.getConnectedAppsWebsite());
    this.report("GoToWebsite");
  };

  private readonly goBack = () => {
    // The opener is told before the screen closes; without a callback the screen just closes.
    this.callOpener?.();
    getUi(this.app).exitScreen();
  };
}
