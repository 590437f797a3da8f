/*
 * Feeds the tutorial view with translated texts and pictures, and handles how the tutorial ends.
 * While the user turns pages, onPageChanged keeps `currentPage` up to date; skipping or finishing
 * replaces it with a marker. onExit() hands the value to whoever opened the screen.
 */
import { type AppImpl, LinkProvider, type StringTable } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { KinetraTutorialViewProps } from "@ui/Controls/Tutorials/KinetraTutorialView";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";
import { tutorialPictures } from "./tutorialPictures";

type Parts = { app: AppImpl } & Screens["KinetraTutorialView"];

/**
 * No page has this number, since pages count from 0. onSkip() takes it as "completed", and
 * `currentPage` holds it after a skip as well.
 */
const DONE = -1;

/**
 * One row per page, in the order handed to the view. Titles repeat where several pages share one,
 * so the numbers in title and text keys don't run in step. The `keyof` types make a misspelled key
 * a compile error.
 */
const PAGES: [title: keyof StringTable, text: keyof StringTable, picture: keyof typeof tutorialPictures][] = [
  ["fitness_onboarding_1_title", "fitness_onboarding_1_description", "vantaro_tutorial_step1"],
  ["fitness_onboarding_1_title", "fitness_onboarding_2_description", "vantaro_tutorial_step1_1"],
  ["fitness_onboarding_1_title", "fitness_onboarding_3_description", "vantaro_tutorial_step2"],
  ["fitness_onboarding_3_title", "fitness_onboarding_4_description", "vantaro_tutorial_step3"],
  ["fitness_onboarding_4_title", "fitness_onboarding_5_description", "vantaro_tutorial_step4"],
  ["fitness_onboarding_5_title", "fitness_onboarding_6_description", "vantaro_tutorial_step5_1"],
  ["fitness_onboarding_5_title", "fitness_onboarding_7_description", "vantaro_tutorial_step5_2"],
  ["fitness_onboarding_7_title", "fitness_onboarding_8_description", "vantaro_tutorial_step6_1"],
  ["fitness_onboarding_7_title", "fitness_onboarding_9_description", "vantaro_tutorial_step6_2"],
];

/** Explains Fitness Age, points and stars, and remembers which page the user has reached. */
export class FitScoreTutorialPresenter extends BasePresenter<KinetraTutorialViewProps> {
  static override readonly missingApp = "FitScoreTutorialPresenter: app parameter is required";
  private readonly parts: Parts;
  private currentPage: number;

  constructor(parts: Parts) {
    super(parts);
    this.parts = parts;
    // Also the page that is reported if the user leaves without turning one.
    this.currentPage = parts.startPage ?? 0;
  }

  presentedData(): KinetraTutorialViewProps {
    const { app, startPage } = this.parts;
    const strings = app.strings();
    return {
      startPage,
      tutorialMessages: PAGES.map(([title, text, picture]) => ({
        title: strings[title],
        subtitle: strings[text],
        graphic: tutorialPictures[picture],
      })),
      skipButtonText: strings.tutorial_skip_button_text,
      nextButtonText: strings.tutorial_next_button_text,
      okButtonText: strings.tutorial_ok_button_text,
      testIdPrefix: "FitScore",
      showProgress: false,
      onSkip: this.onSkip,
      // Leaves `currentPage` as it is, so going back keeps the page reached, unlike onSkip.
      onBack: () => getUi(app).exitScreen(),
      onHelpPressed: () =>
        LinkProvider.openURL(LinkProvider.getVantaroHelpUrl(app.getLocalizer().getLocales())),
      onPageChanged: (page) => {
        this.currentPage = page;
      },
    };
  }

  onExit() {
    this.parts.onExit?.(this.currentPage);
  }

  /**
   * Serves both endings: page -1 is tracked as complete, and any other, say 3, as a skip with its
   * number.
   */
  private readonly onSkip = (page: number) => {
    const { parentCategory = "MainMenu" } = this.parts;
    if (page === DONE) this.track(parentCategory, "Enter", "FitScoreTutorialComplete");
    else this.track(parentCategory, "Enter", "FitScoreTutorialSkip", page);
    // Set before the screen closes, so that an onExit() that follows reports -1.
    this.currentPage = DONE;
    getUi(this.app).exitScreen();
  };
}
