import { type AppImpl, type DeviceRecord, LinkProvider, setCardShown } from "@framework";
import { getUi } from "@ui/getUi";
import { deviceFeatureOf } from "./deviceFeatureOf";

/** What an account can do comes with its profile, and a new device can add to it. */
function renewProfile(app: AppImpl) {
  if (app.getWebConnector().getStatus() === "loggedIn") app.getUserManager().self();
}

/** Starts with the choice of a device family. When it is over, the user is back where they started it. */
export function openPairing(app: AppImpl) {
  const ui = getUi(app);
  let isOpen = true;
  const leave = () => {
    if (isOpen) ui.popToBookmark();
    isOpen = false;
  };
  const success = (device: DeviceRecord) => {
    setCardShown(app, "add-device", false);
    renewProfile(app);
    if (isOpen && deviceFeatureOf(app, device.type)?.getDeviceTraits(device).hasBIA)
      ui.startScreen("BodyCompositionTutorialView", { shouldPopToBookmark: true });
    else leave();
  };
  ui.startScreen("DevicePairContainerView", { addDeviceCallback: { success, cancelled: leave } });
  ui.pushBookmark();
}

/** Warns the user that this phone often fails to pair. They can try all the same. */
export function warnOfPhone(app: AppImpl) {
  const strings = app.strings();
  getUi(app).showActionOverlay({
    title: strings.pairing_unsupported_title,
    primaryText: strings.pairing_unsupported_description,
    primaryButtonText: strings.pairing_button_try_again,
    secondaryButtonText: strings.cancel_button,
    linkText: strings.pairing_button_feedback,
    onPrimaryButtonPressed: () => openPairing(app),
    onSecondaryButtonPressed: () => getUi(app).popToBookmark(),
    onLinkPressed() {
      app.getAnalytics().trackEventDetails("Feedback", "Enter", { label: "unsupported-phone", value: 0 });
      LinkProvider.openURL(LinkProvider.getCustomerCareSupportWebsite(app.getLocalizer().getLocales()));
    },
    hideAfterAction: true,
  });
}
