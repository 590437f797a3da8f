import { type AppImpl, type ChangeOutcome, isRefusedToken } from "@framework";
import { Alert } from "react-native";

export function tellFailure(app: AppImpl) {
  const { edit_failed, ok_button } = app.strings();
  Alert.alert("", edit_failed, [{ text: ok_button }]);
}

/**
 * Shows an alert if a change has failed that its screen did not wait for. No alert if the user has been
 * signed out, which is seen anyway.
 */
export async function tellFailedChange(app: AppImpl, change: Promise<ChangeOutcome>) {
  const failure = await change;
  if (failure && !isRefusedToken(failure)) tellFailure(app);
}
