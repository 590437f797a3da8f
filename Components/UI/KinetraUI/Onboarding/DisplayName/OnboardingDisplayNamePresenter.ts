/*
 * Lets the user choose a display name and has the server check it before it can be stored. The
 * field starts with a name from the profile, and typed text takes precedence from then on. Each
 * change resets the check and restarts a short timer; when that runs out, the name is sent, and
 * the answer sets the state that the view draws. Only a name found valid reaches the storing in
 * the base class.
 */
import { OnboardingEntryPage } from "../OnboardingEntryPage";
import type { OnboardingDisplayNameProps } from "./OnboardingDisplayNameView";

/**
 * In milliseconds. A check waits for this pause, so quick typing leads to one request instead of
 * one per letter.
 */
const PAUSE_IN_TYPING = 300;

type Check = "none" | "running" | "valid" | "invalid";

export class OnboardingDisplayNamePresenter extends OnboardingEntryPage<OnboardingDisplayNameProps> {
  static override readonly missingApp = "OnboardingDisplayNamePresenterApp parameter is required";
  /**
   * Null until the user types. An empty string means that the field was cleared, and must not
   * bring back the name from the profile.
   */
  private typed: string | null = null;
  private check: Check = "none";
  private timer: ReturnType<typeof setTimeout> | undefined;

  presentedData(): OnboardingDisplayNameProps {
    const { check } = this;
    const strings = this.app.strings();
    return {
      title: strings.onboarding__display_name_title,
      subtitle: strings.onboarding__display_name_subtitle,
      displayNameHint: strings.onboarding__display_name_hint,
      displayName: this.name(),
      onDisplayNameChanged: this.take,
      onBlur: this.checkSoon,
      error: check === "invalid",
      errorMessage: strings.onboarding__display_name_error_invalid,
      valid: check === "valid",
      validating: check === "running" || this.storing !== null,
      nextText: strings.next,
      onNext: this.goOn,
      onBack: this.onHardwareBack,
    };
  }

  /**
   * Checks the prefilled name, so that the user can go on without typing. Later profile updates do
   * not start another check once one has run or something was typed.
   */
  protected override onProfile() {
    if (this.typed === null && this.check === "none") this.checkSoon();
  }

  protected override onReleased() {
    clearTimeout(this.timer);
  }

  /**
   * Without a nickname, the parts of the real name that exist are joined: "Ada" and "Byron" give
   * "Ada Byron", and "Ada" alone gives "Ada" without a trailing space.
   */
  private name() {
    if (this.typed !== null) return this.typed;
    const { nickname, first_name, last_name } = this.profile ?? {};
    return nickname || [first_name, last_name].filter(Boolean).join(" ");
  }

  /**
   * Dropping the old result at once switches the button off until the new text has been checked.
   */
  private readonly take = (text: string) => {
    if (!this.profile) return;
    this.typed = text;
    this.check = "none";
    this.checkSoon();
    this.present();
  };

  private readonly checkSoon = () => {
    clearTimeout(this.timer);
    this.timer = setTimeout(this.validate, PAUSE_IN_TYPING);
  };

  private readonly validate = async () => {
    const name = this.name();
    // An empty name is sent only if the user has cleared the field, not when the profile simply
    // has none.
    if (!this.profile || (!name && this.typed === null)) return;
    this.show("running");
    // A request that fails counts as an invalid name, so the progress sign does not stay on.
    const { isValid } = await this.app
      .getWebConnector()
      .validateNickname(name)
      .catch(() => ({ isValid: false }));
    // The name may have changed during the request. If "Ann" has become "Anna", the answer for
    // "Ann" is dropped, and the check started for "Anna" decides.
    if (name === this.name()) this.show(isValid ? "valid" : "invalid");
  };

  private show(check: Check) {
    this.check = check;
    this.present();
  }

  protected entered() {
    return { nickname: this.name() };
  }

  /**
   * The keyboard's done key also leads here, past the disabled button, so the check is tested
   * again.
   */
  private readonly goOn = () => {
    if (this.check === "valid") void this.store();
  };
}
