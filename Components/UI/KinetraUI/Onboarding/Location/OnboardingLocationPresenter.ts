/*
 * Lets the user set a home town, either from a search screen or from the phone's position. A
 * question decides between the two, and both report to a listener made here, of which only the
 * newest counts. The place found is kept on the page and shown as text; it goes to the profile
 * only when the user continues, through the storing in the base class. Errors end the progress
 * sign and are told in an alert.
 */
import {
  LocationHelper,
  type LocationListener,
  type LocationRecord,
  Log,
  openSettings,
  substituteKeys,
  taggedLog,
} from "@framework";
import { getUi } from "@ui/getUi";
import { askForLocation } from "@ui/Root/Devices/bluetoothPermissions";
import { areLocationServicesOn } from "@ui/Root/Devices/locationServices";
import { Alert } from "react-native";
import { OnboardingEntryPage } from "../OnboardingEntryPage";
import type { OnboardingLocationProps } from "./OnboardingLocationView";

/** The code of the phone's error when the app may not know its position. */
const REFUSED = 1;

const { debug } = taggedLog("OnboardingLocationPresenter");

/** Asks for the home town, or finds it by the phone's position. */
export class OnboardingLocationPresenter extends OnboardingEntryPage<OnboardingLocationProps> {
  static override readonly missingApp = "OnboardingLocationPresenterApp parameter is required";
  /**
   * The place chosen on this page. It hides the home town of the profile, so a profile update does
   * not undo the choice.
   */
  private picked: LocationRecord | null = null;
  private isLocating = false;
  /**
   * Identifies the search whose result is still wanted. Starting another one replaces it, which
   * makes earlier listeners ineffective without having to cancel them.
   */
  private latest: LocationListener | null = null;

  presentedData(): OnboardingLocationProps {
    const strings = this.app.strings();
    const location = this.describe();
    return {
      title: strings.onboarding__location_title,
      subtitle: strings.onboarding__location_subtitle,
      locationHint: strings.onboarding__location_hint,
      location,
      valid: location !== "",
      isInProgress: this.isLocating || this.storing !== null,
      currentLocationText: strings.location_from_phone_title,
      onUseMyCurrentLocationPress: this.ask,
      nextText: strings.next,
      onNext: () => void this.store(),
      onBack: this.onHardwareBack,
    };
  }

  private home() {
    return this.picked ?? this.profile?.home_location;
  }

  /**
   * The whole record is stored, not the text shown. The button is off without a municipality, so
   * there is a home location by the time this is stored.
   */
  protected entered() {
    return { home_location: this.home() };
  }

  /**
   * A place without a municipality gives an empty text, which also makes the page invalid. With a
   * country subdivision the full pattern is filled in, and without one the short pattern, so no
   * gap is left in the text.
   */
  private describe() {
    const { municipality, country_subdivision, country_code } = this.home() ?? {};
    if (!municipality) return "";
    const { display_location_full, display_location_short } = this.app.strings();
    const text = country_subdivision ? display_location_full : display_location_short;
    return substituteKeys(text, { municipality, country_subdivision, country: country_code });
  }

  /**
   * Refusing the phone's position is not a cancel: it opens the search screen, so both answers
   * lead to a way of choosing a town.
   */
  private readonly ask = () => {
    const strings = this.app.strings();
    Alert.alert(strings.location_from_phone_title, strings.location_from_phone_text, [
      { text: strings.no_button, onPress: this.search },
      { text: strings.yes_button, onPress: () => void this.locate() },
    ]);
  };

  /** A position may be found late: by then the user may have chosen a town, or another page. */
  private listen(isLocating: boolean) {
    // Runs a result only if its listener is still the newest and the page still has its view. The
    // progress sign is cleared before the result is taken, and both are drawn together.
    const end = (take: () => void) => {
      if (this.latest !== listener || !this.view) return;
      this.isLocating = false;
      take();
      this.present();
    };
    const listener: LocationListener = {
      onLocationChanged: (record) =>
        end(() => {
          this.picked = record;
        }),
      onLocationChangeError: (error) =>
        end(() => {
          debug(`Changing location failed with error ${Log.inspect(error)}`);
          this.tellFailure((error as { code?: number }).code === REFUSED);
        }),
    };
    // Set before the listener is handed out, because `end` compares against it and would otherwise
    // drop the listener's own result.
    this.latest = listener;
    this.isLocating = isLocating;
    this.present();
    return listener;
  }

  /**
   * Opening the search also gives up a running position request: its listener is no longer the
   * newest, and the progress sign goes off.
   */
  private readonly search = () =>
    getUi(this.app).startScreen("KinetraLocationAutocompleteView", {
      locationChangedCallback: this.listen(false),
    });

  /**
   * After a refusal only the phone's settings can help, so the alert offers them. Other errors get
   * a general message.
   */
  private tellFailure(isRefused: boolean) {
    const strings = this.app.strings();
    if (isRefused)
      Alert.alert(strings.location_from_phone_title, strings.location_from_phone_text, [
        { text: strings.cancel_button, style: "cancel" },
        { text: strings.settings_label, onPress: () => void openSettings() },
      ]);
    else Alert.alert(strings.location_label, strings.request_unknown_error, [{ text: strings.ok_button }]);
  }

  /**
   * Permission and location services both have to be in order before the position is read. The
   * services are checked even if permission was refused.
   */
  private async locate() {
    const { app } = this;
    // The listener is made when the search starts, not here, so no progress shows while the user
    // is still being asked. Should this run twice, the second listener replaces the first, and one
    // result counts.
    const findPlace = () => LocationHelper.getCurrentPosition(this.listen(true));
    // With simulated connectors throughout, the permission question is skipped. This also holds
    // for an empty list, for which `every` is true.
    const isSimulated = app.getConnectors().every((connector) => connector.isMockActive());
    const isAllowed = isSimulated || (await askForLocation(app));
    const isOn = await areLocationServicesOn(app, findPlace);
    if (isAllowed && isOn) findPlace();
  }
}
