/*
 * Stores the share level that the user taps and then leaves the page: by navigator.next after
 * PUBLIC, by navigator.prev after PRIVATE. A failed change keeps the page open and takes the
 * choice back. The fields chosen, isUpdating and timer describe the latest tap; presentedData
 * mixes them with the stored profile, so choose calls present once it has altered them.
 */
import type { UserProfile } from "@framework";
import { tellFailedChange } from "@ui/tellFailedChange";
import { OnboardingPage } from "../OnboardingPage";
import type { OnboardingSocialProps } from "./OnboardingSocialView";

type Level = NonNullable<UserProfile["profile_share_level"]>;

/** Milliseconds, so that the user sees the tick before the page closes. */
const SHOWN_FOR = 750;

/** Asks who may see the profile. The answer is stored at once. The other pages are only for public profiles. */
export class OnboardingSocialPresenter extends OnboardingPage<OnboardingSocialProps> {
  static override readonly missingApp = "OnboardingSocialPresenterApp parameter is required";
  private chosen: Level | null = null;
  private isUpdating = false;
  private timer: ReturnType<typeof setTimeout> | undefined;

  presentedData(): OnboardingSocialProps {
    const strings = this.app.strings();
    return {
      title: strings.onboarding__social_title,
      subtitle: strings.onboarding__social_subtitle,
      agreeText: strings.onboarding__social_agree_title,
      disagreeText: strings.onboarding__social_disagree_title,
      learnMoreText: strings.onboarding__social_learn_more,
      isPublic: this.profile?.profile_share_level === "PUBLIC",
      isPublicUpdating: this.isUpdating,
      isToggled: this.chosen !== null,
      nextSelected: this.chosen,
      onTogglePublic: () => this.choose("PUBLIC"),
      onTogglePrivate: () => this.choose("PRIVATE"),
      onBack: this.onHardwareBack,
    };
  }

  protected override onReleased() {
    clearTimeout(this.timer);
  }

  private async choose(level: Level) {
    clearTimeout(this.timer);
    this.chosen = level;
    this.isUpdating = true;
    this.present();
    const change = this.app.getUserManager().updateSelf({ profile_share_level: level });
    void tellFailedChange(this.app, change);
    const failure = await change;
    // A later tap on the other choice has taken over. After PUBLIC and then PRIVATE, the answer to
    // PUBLIC stops here and leaves isUpdating for the second call to clear.
    if (this.chosen !== level) return;
    this.isUpdating = false;
    // An answer that comes without a view starts no timer, as onReleased could no longer clear it.
    if (failure) this.chosen = null;
    else if (this.view)
      this.timer = setTimeout(level === "PUBLIC" ? this.navigator.next : this.navigator.prev, SHOWN_FOR);
    this.present();
  }
}
