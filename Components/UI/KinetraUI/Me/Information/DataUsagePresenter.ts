/*
 * Builds the list of data usage topics and opens the text behind each one. Every entry of
 * dataUsagePages becomes a row; a click on it looks up the string keys of that entry and starts
 * KinetraInformationView with finished text, so the opened screen needs no knowledge of the
 * topics.
 */
import { LinkProvider } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { settings } from "#phone/settings";
import type { PageListProps } from "../About/PageListView";
import { dataUsagePages } from "./dataUsagePages";

/** The pages that tell how the user's data are used. */
export class DataUsagePresenter extends BasePresenter<PageListProps> {
  static override readonly missingApp = "DataUsagePresenterApp parameter is required";

  presentedData(): PageListProps {
    const strings = this.app.strings();
    const localizer = this.app.getLocalizer();
    return {
      title: strings.how_we_use_your_info_page__how_we_use_your_info_title,
      backButtonId: "DataUsageViewBackButton",
      description: localizer.createTextWithLinks(strings.how_we_use_your_info_page__description_skeleton, [
        {
          text: strings.how_we_use_your_info_page__description_link,
          url: LinkProvider.getPrivacyPolicyWebsite(localizer.getLocales()),
        },
      ]),
      pages: dataUsagePages.map((page) => ({
        title: strings[page.name],
        testID: page.testID,
        onItemClicked: () => this.open(page),
      })),
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  /**
   * The default makes name the title of a page without its own: the export entry opens under
   * export_info_page_title, the register entry under the name it has in the list.
   */
  private open({ name, title = name, sections, linksToTerms }: (typeof dataUsagePages)[number]) {
    const strings = this.app.strings();
    const terms = { text: settings.crashReporterTerms, url: settings.crashReporterTerms };
    // Both branches yield a list of parts, the shape the information page takes as body; plain
    // text becomes a single part without a url.
    const withLinks = (text: string) =>
      linksToTerms ? this.app.getLocalizer().createTextWithLinks(text, [terms]) : [{ text }];
    getUi(this.app).startScreen("KinetraInformationView", {
      title: strings[title],
      text: sections.map(({ heading, body }) => ({
        heading: heading && strings[heading],
        body: withLinks(strings[body]),
      })),
      largeData: false,
    });
  }
}
