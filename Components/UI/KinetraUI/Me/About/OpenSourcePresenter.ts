/*
 * Offers two lists of open source software, one for the app and one for the devices, and opens
 * both in the same information screen. The app's notices are a separate module that is loaded on
 * demand, whereas the text about the devices is a short paragraph with a link to a web page.
 */
import { LinkProvider } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { loadCode } from "@ui/loadCode";
import type { PageListProps } from "./PageListView";

/** The software by others that the app and the devices contain. */
export class OpenSourcePresenter extends BasePresenter<PageListProps> {
  static override readonly missingApp = "OpenSourcePresenterApp parameter is required";

  presentedData(): PageListProps {
    const strings = this.app.strings();
    return {
      title: strings.about_page__open_source_title,
      backButtonId: "OpenSourceViewBackButton",
      pages: [
        {
          title: strings.open_source_page__app_open_source_title,
          subtitle: strings.open_source_page__app_open_source_subtitle,
          testID: "App open source",
          onItemClicked: this.openNotices,
        },
        {
          title: strings.open_source_page__devices_open_source_title,
          subtitle: strings.open_source_page__devices_open_source_subtitle,
          testID: "Device open source",
          onItemClicked: this.openDevices,
        },
      ],
      onBack: () => getUi(this.app).exitScreen(),
    };
  }

  private readonly openNotices = async () => {
    // The dynamic import leaves the licence texts unloaded until they are asked for. A static
    // import would load them together with this page.
    const code = await loadCode(this.app, "OpenSourceNotices", () => import("./OpenSourceNotices"));
    // Without the module there is nothing to show, and the user stays on this page.
    if (!code) return;
    getUi(this.app).startScreen("KinetraInformationView", {
      title: this.app.strings().open_source_page__app_open_source_title,
      text: code.OpenSourceNotices.map(({ heading, text }) => ({ heading, body: [{ text }] })),
      largeData: true,
    });
  };

  private readonly openDevices = () => {
    const strings = this.app.strings();
    const localizer = this.app.getLocalizer();
    // `text` is the wording of the link, and the address depends on the user's locales.
    const page = {
      text: strings.open_source_page__device_link_text,
      url: LinkProvider.getOpenSourceDeviceWebsite(localizer.getLocales()),
    };
    getUi(this.app).startScreen("KinetraInformationView", {
      title: strings.open_source_page__devices_open_source_title,
      text: [{ body: localizer.createTextWithLinks(strings.open_source_page__device_text, [page]) }],
      largeData: false,
    });
  };
}
