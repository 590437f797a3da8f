/*
 * Adds two buttons to the help-us-improve card: the left one opens the settings, the right one
 * agrees to share usage data on the spot. The outcome of saving goes back to the button view,
 * whose success callback closes the card.
 */
import { type AppImpl, setCardShown } from "@framework";
import { imageView, TwoButtonsExtensionView } from "@ui/Assistive";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";

async function shareUsageData(app: AppImpl) {
  const latest = app.getLatestManager();
  // Set before the update and taken back here only on failure. After a success it stays set until
  // closeCard clears it.
  latest.showHelpUsImproveCard(true);
  const failure = await app.getUserManager().updateSelf({ user_prefs: { anonymous_upload_enabled: true } });
  if (failure) latest.showHelpUsImproveCard(false);
  return failure;
}

function closeCard(app: AppImpl) {
  // Both calls are needed: one marks the card as not to be shown, the other clears what
  // shareUsageData has set.
  setCardShown(app, "help-us-improve", false);
  app.getLatestManager().showHelpUsImproveCard(false);
}

/** Buttons below the card, so that the user can agree without opening a screen. */
export function improvementFooter(app: AppImpl) {
  const strings = app.strings();
  return imageView(TwoButtonsExtensionView, {
    textLeftSide: strings.learn_more,
    textRightSide: strings.help_us_improve,
    savingText: strings.help_us_improve__saving,
    successText: strings.help_us_improve__success,
    errorText: strings.help_us_improve__error,
    leftButtonCallback: () => getUi(app).startScreen("KinetraAppSettingsView"),
    rightButtonCallback: () => shareUsageData(app),
    successCallback: () => closeCard(app),
    unseenFailureCallback: () =>
      Alert.alert(strings.assistive_card_help_us_improve_title, strings.help_us_improve__error, [
        { text: strings.ok_button },
      ]),
  });
}
