import { type AppImpl, type ChangeOutcome, isRefusedToken } from "@framework";
import { Alert } from "react-native";
import { splashScreen } from "#phone/splash";

type Reason = "edit_failed" | "internet_connection_error" | "request_unknown_error";

/** Shows an alert, also when the app is only just opening. */
export function tellFailure(app: AppImpl, reason: Reason = "edit_failed", onPress?: () => void) {
  const { [reason]: text, ok_button } = app.strings();
  splashScreen.hide();
  Alert.alert("", text, [{ text: ok_button, onPress }]);
}

/**
 * Shows an alert if a change has failed that its screen did not wait for. No alert if the user has been
 * signed out, which is seen anyway.
 */
export async function tellFailedChange(app: AppImpl, change: Promise<ChangeOutcome>) {
  const failure = await change;
  if (failure && !isRefusedToken(failure)) tellFailure(app);
}
