/*
 * Deletes an activity after the user has confirmed it. The caller can hook in when the request
 * starts and when it has succeeded; after a failure only the first of these has run.
 */
import { type ActivityRecord, type AppImpl, isRefusedToken, Log, taggedLog } from "@framework";
import { getUi } from "@ui/getUi";
import { tellFailure } from "@ui/tellFailedChange";
import { Alert } from "react-native";

type Steps = { onStart?(): void; onDeleted?(): void };

const { debug } = taggedLog("PagePresenter");

async function deleteNow(app: AppImpl, { links }: ActivityRecord, { onStart, onDeleted }: Steps) {
  const ui = getUi(app);
  ui.showLoader(true);
  onStart?.();
  try {
    await app.getActivityManager().deleteActivity(links.self);
    onDeleted?.();
  } catch (error) {
    debug(`Delete activity failed with error ${Log.inspect(error)}`);
    // No message is shown for a refused token. Other errors are told to the user.
    if (!isRefusedToken(error)) tellFailure(app);
  } finally {
    ui.showLoader(false);
  }
}

/** Asks the user first. */
export function deleteActivity(app: AppImpl, activity: ActivityRecord, steps: Steps = {}) {
  const strings = app.strings();
  Alert.alert(strings.activity__delete_comfirmation_title, strings.activity__delete_comfirmation_text, [
    { text: strings.activity__delete_comfirmation_cancel_button_text, style: "cancel" },
    {
      text: strings.activity__delete_comfirmation_delete_button_text,
      style: "destructive",
      // deleteNow handles a failed request itself, so its promise is not awaited here.
      onPress: () => void deleteNow(app, activity, steps),
    },
  ]);
}
