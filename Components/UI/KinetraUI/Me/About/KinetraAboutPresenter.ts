/*
 * Lists the legal pages and shows the version of the app below them. The list is rebuilt from the
 * current strings whenever the props are presented; a stored flag, read in the background, can add
 * the tutorial. Taps on the foot go to `QuickTaps`, which can open the feature configuration in
 * builds other than production.
 */
import { type AppImpl, LinkProvider, StoreManagerKeys } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { QuickTaps } from "../QuickTaps";
import type { PageListProps } from "./PageListView";

const MAKER = "Halvex";
const PAUSE = 3000;

/** What the app is, and the ways to its legal pages. */
export class KinetraAboutPresenter extends BasePresenter<PageListProps> {
  static override readonly missingApp = "KinetraAboutPresenterApp parameter is required";
  private readonly taps = new QuickTaps(PAUSE, () => getUi(this.app).startScreen("FeatureConfigView"));
  /**
   * False until the store has answered, so the page first appears without the tutorial.
   */
  private isVantaroEnabled = false;

  constructor({ app }: { app: AppImpl }) {
    super({ app });
    // Not awaited, as a constructor cannot wait. The fields above are already set at this point,
    // so the answer is not overwritten by their initial values.
    void this.findVantaro();
  }

  /**
   * The list has three pages, or four with the tutorial at the end. Titles follow the language,
   * while the test ids stay the same in every language.
   */
  presentedData(): PageListProps {
    const strings = this.app.strings();
    const { appName, versionName, versionCode } = this.app.getAppInfo();
    return {
      title: strings.manage_page__about_title,
      pages: [
        {
          title: strings.about_page__terms_and_conditions_title,
          subtitle: strings.about_page__terms_and_conditions_subtitle,
          testID: "Terms and Conditions",
          onItemClicked: this.openTerms,
        },
        {
          title: strings.about_page__how_we_use_your_info_title,
          subtitle: strings.about_page__how_we_use_your_info_subtitle,
          testID: "How we use your info",
          onItemClicked: () => getUi(this.app).startScreen("DataUsageView"),
        },
        {
          title: strings.about_page__open_source_title,
          subtitle: strings.about_page__open_source_subtitle,
          testID: "Open Source",
          onItemClicked: () => getUi(this.app).startScreen("OpenSourceView"),
        },
        ...(this.isVantaroEnabled
          ? [
              {
                title: strings.about_page__fitness_score_tutorial_title,
                subtitle: strings.about_page__fitness_score_tutorial_subtitle,
                testID: "Fitness score tutorial",
                onItemClicked: this.openTutorial,
              },
            ]
          : []),
      ],
      foot: [
        `${MAKER} ${appName} ${versionName}`,
        `${strings.about_page__build} ${versionCode}`,
        strings.about_page__all_rights_reserved,
      ],
      onFootPressed: this.tap,
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  protected override onReleased() {
    // Taps made before the page was left must not count towards a later visit.
    this.taps.reset();
  }

  private async findVantaro() {
    this.isVantaroEnabled =
      (await this.app.getStoreManager().getItem(StoreManagerKeys.VantaroEnabled)) === true;
    // The flag is not observed, so the page has to be presented again to show the new entry.
    this.present();
  }

  private readonly tap = () => {
    if (this.app.getAppInfo().buildFlavor !== "production") this.taps.tap();
  };

  private readonly openTerms = () =>
    LinkProvider.openURL(LinkProvider.getTermsConditionWebsite(this.app.getLocalizer().getLocales()));

  private readonly openTutorial = () => {
    const parentCategory = "Manage";
    this.track(parentCategory, "Enter", "About");
    // The tutorial requires an `onExit`; there is nothing to do here when it ends.
    getUi(this.app).startScreen("KinetraTutorialView", { parentCategory, startPage: 0, onExit() {} });
  };
}
