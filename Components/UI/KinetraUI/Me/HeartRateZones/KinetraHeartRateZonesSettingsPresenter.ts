/*
 * Keeps the zones shown on the settings screen in step with the user's profile and stores what is
 * changed there. Profile news flows in through the followed query; a choice or a reset flows out
 * through one storing step, which updates the screen before the server has answered.
 */
import { type AppImpl, getHeartRateZonesPreset, StoreManagerKeys } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { tellFailedChange } from "@ui/tellFailedChange";
import type { KinetraHeartRateZonesSettingsProps } from "./KinetraHeartRateZonesSettingsView";
import { readZones, withChoice, writeZones, type ZoneStarts, zonesByAge } from "./zones";

/** The heart rates at which the user's zones begin. */
export class KinetraHeartRateZonesSettingsPresenter extends BasePresenter<KinetraHeartRateZonesSettingsProps> {
  static override readonly missingApp = "KinetraHeartRateZonesSettingsPresenterApp parameter is required";
  /**
   * Null until a profile with zones has come; until then choosing and resetting do nothing.
   */
  private zones: ZoneStarts | null = null;
  private birthdate: string | undefined;
  private hasFitnessScore = false;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    void app
      .getStoreManager()
      .getItem(StoreManagerKeys.VantaroEnabled)
      .then((isEnabled) => {
        // Anything but a stored true, a missing value included, leaves the extra hint hidden.
        this.hasFitnessScore = isEnabled === true;
        this.present();
      });
  }

  presentedData(): KinetraHeartRateZonesSettingsProps {
    const strings = this.app.strings();
    return {
      strings,
      zones: this.zones,
      presets: getHeartRateZonesPreset(strings),
      showSubHeaderText: this.hasFitnessScore,
      onResetHeartRates: this.reset,
      onChosen: this.choose,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    const users = this.app.getUserManager();
    this.queries.follow(users.query(), () => {
      const profile = users.getWantedProfile();
      // A profile without zones yields null here, and the zones already known stay on screen.
      this.zones = readZones(profile?.user_metrics?.hr_zones) ?? this.zones;
      this.birthdate = profile?.birthdate;
      this.present();
    });
  }

  private readonly reset = () => {
    // The usual zones depend on age, so a reset needs the birthdate too.
    if (this.zones && this.birthdate) this.store(zonesByAge(this.birthdate));
  };

  private readonly choose = (zone: number | null, value: number) => {
    if (this.zones) this.store(withChoice(this.zones, zone, value));
  };

  private store(zones: ZoneStarts) {
    // Showing the new zones first spares the user a wait for the network.
    this.zones = zones;
    this.present();
    const change = this.app.getUserManager().updateSelf({ user_metrics: { hr_zones: writeZones(zones) } });
    void tellFailedChange(this.app, change);
  }
}
