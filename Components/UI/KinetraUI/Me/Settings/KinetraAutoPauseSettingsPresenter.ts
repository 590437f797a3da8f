/*
 * Turns the user's auto-pause preferences into one switch per sport and sends each toggle back as
 * a profile change. The user query fills autoPauses, presentedData draws the rows from it, and
 * toggle writes through updateSelf and hands the promise to the inherited follow, which tracks it
 * on that sport's mark. Drawing uses the last profile received, while toggling starts from the
 * wanted profile.
 */
import { type AppImpl, LinkProvider } from "@framework";
import { getUi } from "@ui/getUi";
import type { KinetraAutoPauseSettingsProps } from "./KinetraAutoPauseSettingsView";
import { SwitchesPresenter } from "./SwitchesPresenter";

/** By their name in the profile. */
const SPORTS = {
  RUN: "activity_run",
  CYCLE: "activity_cycle",
  WALK_HIKE: "activity_hiking",
  RUN_TRAIL: "activity_trailrunning",
  FREESTYLE: "activity_freestyle",
  SKI: "activity_ski",
  SNOWBOARD: "activity_snowboard",
} as const;

type Sport = keyof typeof SPORTS;
const NAMES = Object.keys(SPORTS) as Sport[];

/** In which sports the time spent standing still counts. */
export class KinetraAutoPauseSettingsPresenter extends SwitchesPresenter<
  Sport,
  KinetraAutoPauseSettingsProps
> {
  static override readonly missingApp = "KinetraAutoPauseSettingsPresenterApp parameter is required";
  /**
   * Undefined until a profile brings the map; until then each switch is drawn as on. Once the map
   * is there, a sport missing from it is drawn as off.
   */
  private autoPauses: Record<string, boolean> | undefined;

  constructor({ app }: { app: AppImpl }) {
    super(app, NAMES);
  }

  presentedData(): KinetraAutoPauseSettingsProps {
    const strings = this.app.strings();
    return {
      title: strings.app_settings_page__better_averages_title.toUpperCase(),
      onText: strings.auto_pause_settings_page__auto_pauses_on,
      offText: strings.auto_pause_settings_page__auto_pauses_off,
      sports: NAMES.map((sport) => ({
        title: strings[SPORTS[sport]],
        isToggleOn: this.autoPauses ? Boolean(this.autoPauses[sport]) : true,
        decorationType: this.decorationOf(sport),
        onToggled: () => this.toggle(sport),
      })),
      onHelp: () =>
        LinkProvider.openURL(LinkProvider.getAutoPausesHelpUrl(this.app.getLocalizer().getLocales())),
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onBound() {
    const users = this.app.getUserManager();
    this.queries.follow(users.query(), ({ profileInfo: { content } }) => {
      if (!content?.user_prefs) return;
      // A profile without the map keeps the one already held, so the switches don't fall back to
      // the default.
      this.autoPauses = content.user_prefs.auto_pauses_enabled ?? this.autoPauses;
      this.present();
    });
    users.self();
  }

  /** Builds on what was last asked for, which may still be under way. */
  private toggle(sport: Sport) {
    const users = this.app.getUserManager();
    const wanted = users.getWantedProfile()?.user_prefs?.auto_pauses_enabled;
    // Without a wanted map there is no value to invert, so the tap sends nothing.
    if (!wanted) return;
    // Only the tapped sport is sent: if RUN is wanted as true, the change is { RUN: false }, and a
    // sport missing from the map is sent as true.
    const change = users.updateSelf({ user_prefs: { auto_pauses_enabled: { [sport]: !wanted[sport] } } });
    void this.follow(sport, change);
  }
}
