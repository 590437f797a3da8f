/*
 * Runs several pages one at a time within a single screen. newPage builds the page of an index
 * with a navigator tied to that index; when a page calls prev or next, moveTo replaces the current
 * pair and presents it. An index beyond either end of PAGES closes the screen instead. Going back
 * builds a new presenter too, so a page does not find its earlier fields again.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { getUi } from "@ui/getUi";
import { OnboardingAvatarPresenter } from "./Avatar/OnboardingAvatarPresenter";
import { OnboardingAvatarView } from "./Avatar/OnboardingAvatarView";
import { OnboardingDisplayNamePresenter } from "./DisplayName/OnboardingDisplayNamePresenter";
import { OnboardingDisplayNameView } from "./DisplayName/OnboardingDisplayNameView";
import { OnboardingLocationPresenter } from "./Location/OnboardingLocationPresenter";
import { OnboardingLocationView } from "./Location/OnboardingLocationView";
import type { OnboardingPageParts } from "./OnboardingPage";
import { OnboardingSocialPresenter } from "./ShareLevel/OnboardingSocialPresenter";
import { OnboardingSocialView } from "./ShareLevel/OnboardingSocialView";

/**
 * The order here is the order on screen. Functions delay the construction until a page is due.
 */
const PAGES: ((parts: OnboardingPageParts) => PresenterAndView)[] = [
  (parts) => presenterAndView(new OnboardingSocialPresenter(parts), OnboardingSocialView),
  (parts) => presenterAndView(new OnboardingDisplayNamePresenter(parts), OnboardingDisplayNameView),
  (parts) => presenterAndView(new OnboardingLocationPresenter(parts), OnboardingLocationView),
  (parts) => presenterAndView(new OnboardingAvatarPresenter(parts), OnboardingAvatarView),
];

/** In milliseconds. Buttons of one page lie where those of the next one appear. */
const DOUBLE_TAP = 400;

type Props = { currentPresenterAndView: PresenterAndView };

/** The onboarding of a user who is new to the social part: several pages in one screen. */
export class SocialOnboardingContainerPresenter extends BasePresenter<Props> {
  static override readonly missingApp = "SocialOnboardingContainerPresenterApp parameter is required";
  private page: PresenterAndView;
  private movedAt = 0;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    this.page = this.newPage(0);
  }

  presentedData() {
    return { currentPresenterAndView: this.page };
  }

  onHardwareBack() {
    return this.page.presenter.onHardwareBack?.() ?? false;
  }

  private newPage(index: number) {
    const onboardingNavigator = { prev: () => this.moveTo(index - 1), next: () => this.moveTo(index + 1) };
    return PAGES[index]({ app: this.app, onboardingNavigator });
  }

  private moveTo(index: number) {
    // A move at 1000 blocks one at 1300 but not one at 1400. movedAt starts at 0, so the first
    // move passes.
    if (Date.now() - this.movedAt < DOUBLE_TAP) return;
    // Set before the exit too, or a second tap would ask to close the screen twice.
    this.movedAt = Date.now();
    if (!PAGES[index]) return getUi(this.app).exitScreenOf(this);
    this.page = this.newPage(index);
    this.present();
  }
}
