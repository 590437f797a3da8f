/*
 * Supplies the avatar page with its texts and the user's id, taken from the latest profile that
 * the base class keeps, and lets the user go on without storing anything.
 */
import { OnboardingPage } from "../OnboardingPage";
import type { OnboardingAvatarProps } from "./OnboardingAvatarView";

export class OnboardingAvatarPresenter extends OnboardingPage<OnboardingAvatarProps> {
  static override readonly missingApp = "OnboardingAvatarPresenterApp parameter is required";

  /**
   * The navigator's next is handed over as a bare function, so it has to work without its object
   * as `this`.
   */
  presentedData(): OnboardingAvatarProps {
    const strings = this.app.strings();
    return {
      title: strings.onboarding__avatar_title,
      opaqueId: this.profile?.opaque_id ?? "",
      optionPhotoText: strings.social_sharing_popup_take_a_photo,
      optionGalleryText: strings.social_sharing_popup_choose_from_gallery,
      nextText: strings.next,
      onNext: this.navigator.next,
      onBack: this.onHardwareBack,
    };
  }
}
