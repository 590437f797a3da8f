/*
 * Fills a tutorial of five film pages and decides where the user lands afterwards. Skip and back
 * share one ending, which either returns to the bookmark or closes just this screen, as
 * shouldPopToBookmark says. Help shows an alert that can lead on to a web article.
 */
import { type AppImpl, LinkProvider } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { KinetraTutorialViewProps } from "@ui/Controls/Tutorials/KinetraTutorialView";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";
import { Alert } from "react-native";
import { measuringFilms } from "./measuringFilms";

type Parts = { app: AppImpl } & Screens["BodyCompositionTutorialView"];

/**
 * Page numbers start at 1 and films at 0: page 3 shows message 3 and measuringFilms[2]. A further
 * page needs a message and a film.
 */
const PAGES = [1, 2, 3, 4, 5] as const;

/** Explains how to measure body composition with a band. */
export class BodyCompositionTutorialPresenter extends BasePresenter<KinetraTutorialViewProps> {
  private hasEnded = false;

  constructor(private readonly parts: Parts) {
    super(parts);
  }

  presentedData(): KinetraTutorialViewProps {
    const strings = this.app.strings();
    return {
      tutorialMessages: PAGES.map((page) => ({
        title: strings.bia_tutorial_page__page_title,
        subtitle: strings[`bia_tutorial_page__message_${page}`],
        graphic: measuringFilms[page - 1],
        isVideo: true,
      })),
      skipButtonText: strings.tutorial_skip_button_text,
      nextButtonText: strings.tutorial_next_button_text,
      okButtonText: strings.tutorial_ok_button_text,
      onSkip: this.end,
      onBack: this.end,
      onHelpPressed: this.showHelp,
      testIdPrefix: "BIA",
    };
  }

  /** After a pairing, the back key and a swipe must also end the whole flow: its last screen is still below. */
  onExit() {
    // Without a pairing there is no flow to end, so nothing more is closed.
    if (this.parts.shouldPopToBookmark) this.end();
  }

  private end = () => {
    if (this.hasEnded) return;
    // Set before navigating, because going back can itself lead to onExit and so to this method
    // again.
    this.hasEnded = true;
    const ui = getUi(this.app);
    if (this.parts.shouldPopToBookmark) ui.popToBookmark();
    else ui.exitScreen();
  };

  private showHelp = () => {
    const { app } = this;
    const strings = app.strings();
    // The article is chosen by the user's locales at the moment the link is pressed.
    const openArticle = () =>
      LinkProvider.openURL(LinkProvider.getBodyCompositionWebsite(app.getLocalizer().getLocales()));
    Alert.alert(strings.bia_tutorial_page__alert_title, strings.bia_tutorial_page__alert_description, [
      { text: strings.ok_button.toUpperCase(), style: "cancel" },
      { text: strings.bia_tutorial_alert__more_info_link, onPress: openArticle },
    ]);
  };
}
