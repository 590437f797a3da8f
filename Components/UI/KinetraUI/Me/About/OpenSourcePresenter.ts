import { LinkProvider, Log, taggedLog } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import type { PageListProps } from "./PageListView";

const { log } = taggedLog("OpenSourcePresenter");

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
    try {
      const { OpenSourceNotices } = await import("./OpenSourceNotices");
      getUi(this.app).startScreen("KinetraInformationView", {
        title: this.app.strings().open_source_page__app_open_source_title,
        text: OpenSourceNotices.map(({ heading, text }) => ({ heading, body: [{ text }] })),
        largeData: true,
      });
    } catch (error) {
      log(`The notices cannot be loaded: ${Log.inspect(error)}`);
      const { internet_connection_error, ok_button } = this.app.strings();
      Alert.alert("", internet_connection_error, [{ text: ok_button }]);
    }
  };

  private readonly openDevices = () => {
    const strings = this.app.strings();
    const localizer = this.app.getLocalizer();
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
