import { type AppImpl, setCardShown } from "@framework";
import { imageView, TwoButtonsExtensionView } from "@ui/Assistive";
import { getUi } from "@ui/getUi";

function shareUsageData(app: AppImpl, status: "updating" | "success") {
  const latest = app.getLatestManager();
  if (status === "updating") {
    latest.showHelpUsImproveCard(true);
    app.getUserManager().updateSelf({ user_prefs: { anonymous_upload_enabled: true } });
  } else {
    setCardShown(app, "help-us-improve", false);
    latest.showHelpUsImproveCard(false);
  }
}

/** Asks on the card itself for the user's yes. */
export function improvementFooter(app: AppImpl) {
  const strings = app.strings();
  return imageView(TwoButtonsExtensionView, {
    textLeftSide: strings.learn_more,
    textRightSide: strings.help_us_improve,
    savingText: strings.help_us_improve__saving,
    successText: strings.help_us_improve__success,
    errorText: strings.help_us_improve__error,
    userRecordQuery: app.getUserManager().query(),
    leftButtonCallback: () => getUi(app).startScreen("KinetraAppSettingsView"),
    rightButtonCallback: (status) => shareUsageData(app, status),
  });
}
