/*
 * Prepares the settings row that leads to the body composition tutorial. The constructor works out
 * the texts, the visibility and the press handler once, and presentedData then returns that same
 * object each time.
 */
import type { AppImpl, DeviceRecord } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getUi } from "@ui/getUi";
import { deviceFeatureOf } from "../Common/deviceFeatureOf";

export type MeriloSettingsProps = {
  bodyCompositionTitle: string;
  bodyCompositionSubtitle: string;
  showBodyComposition: boolean;
  onBodyCompositionTutorialPressed(): void;
};

/** Rows that only bands have. They never change while the page is open. */
export class MeriloSettingsPresenter extends BasePresenter<MeriloSettingsProps> {
  static override readonly missingApp = "MeriloSettingsPresenter: app parameter is required";
  private readonly props: MeriloSettingsProps;

  constructor({ app, device }: { app: AppImpl; device: DeviceRecord }) {
    super({ app });
    if (!device) throw new Error("MeriloSettingsPresenter: device parameter is required");
    const strings = app.strings();
    // A device type without a feature hides the row, because the missing trait falls back to
    // false.
    this.props = {
      bodyCompositionTitle: strings.body_composition_title,
      bodyCompositionSubtitle: strings.body_composition_subtitle,
      showBodyComposition: deviceFeatureOf(app, device.type)?.getDeviceTraits(device).hasBIA ?? false,
      // Passes false for shouldPopToBookmark, whereas openPairing starts the same screen with
      // true.
      onBodyCompositionTutorialPressed: () =>
        getUi(app).startScreen("BodyCompositionTutorialView", { shouldPopToBookmark: false }),
    };
  }

  presentedData() {
    return this.props;
  }
}
