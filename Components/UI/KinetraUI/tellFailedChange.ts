import { type AppImpl, type ChangeOutcome, isRefusedToken } from "@framework";
import { Alert } from "react-native";

/** For a change whose screen goes on, or goes away, without waiting for it. Whoever was signed out sees that by itself. */
export async function tellFailedChange(app: AppImpl, change: Promise<ChangeOutcome>) {
  const failure = await change;
  if (!failure || isRefusedToken(failure)) return;
  const { edit_failed, ok_button } = app.strings();
  Alert.alert("", edit_failed, [{ text: ok_button }]);
}
