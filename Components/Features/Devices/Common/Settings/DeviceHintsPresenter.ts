/*
 * Collects the tips and the page title for one device from the feature of its type, and makes the
 * last tip a link to the support website. The props are built once in the constructor and handed
 * out unchanged afterwards.
 */
import { type AppImpl, LinkProvider } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { DeviceTip } from "@ui/DeviceFeature";
import { getUi } from "@ui/getUi";
import type { Screens } from "@ui/Navigation/Screens";
import { deviceFeatureOf } from "../deviceFeatureOf";

export type DeviceHintsProps = { pageTitle: string; tips: DeviceTip[]; onBack(): void };

/** Tips for a device that does not connect. */
export class DeviceHintsPresenter extends BasePresenter<DeviceHintsProps> {
  static override readonly missingApp = "DeviceHintsPresenterApp parameter is required";
  private readonly props: DeviceHintsProps;

  constructor({ app, deviceType, tipsType, device }: { app: AppImpl } & Screens["DeviceHintsView"]) {
    super({ app });
    const feature = deviceFeatureOf(app, deviceType);
    const tips = feature?.getDeviceTips(tipsType, device) ?? [];
    // For an empty list, which is also what a type without a feature gives, at(-1) is undefined
    // and no link is set.
    const last = tips.at(-1);
    if (last) last.onPress = () => openSupport(app);
    this.props = {
      pageTitle: feature?.getDeviceStrings(device).reconnectHintsTitle ?? "",
      tips,
      onBack: () => getUi(app).exitScreen(),
    };
  }

  presentedData() {
    return this.props;
  }
}

const openSupport = (app: AppImpl) =>
  LinkProvider.openURL(LinkProvider.getSupportWebsite(app.getLocalizer().getLocales(), app.getPlatform()));
