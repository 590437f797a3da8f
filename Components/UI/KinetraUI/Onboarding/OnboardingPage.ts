/*
 * Gives each onboarding page its navigator and the current profile, which it follows from binding
 * on.
 */
import type { AppImpl, UserProfile } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";

type OnboardingNavigator = { prev(): void; next(): void };
export type OnboardingPageParts = { app: AppImpl; onboardingNavigator: OnboardingNavigator };

/** One page of the onboarding. When the profile is updated, pages keep what the user has entered. */
export abstract class OnboardingPage<Props extends object> extends BasePresenter<Props> {
  protected readonly navigator: OnboardingNavigator;
  protected profile: UserProfile | null = null;

  constructor({ app, onboardingNavigator }: OnboardingPageParts) {
    super({ app });
    this.navigator = onboardingNavigator;
  }

  protected override onBound() {
    const users = this.app.getUserManager();
    this.queries.follow(users.query(), ({ profileInfo: { content } }) => {
      // An update without content keeps the last known profile.
      if (!content) return;
      this.profile = content;
      this.onProfile();
      this.present();
    });
    users.self();
  }

  /**
   * Runs after the profile is set and before the page is drawn, so changes made here appear in the
   * same update.
   */
  protected onProfile() {}

  readonly onHardwareBack = () => {
    this.navigator.prev();
    // True tells React Native that the press was handled, so the app does not close.
    return true;
  };
}
