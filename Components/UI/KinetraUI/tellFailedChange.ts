import { type AppImpl, type ChangeOutcome, isRefusedToken, type StringTable } from "@framework";
import { Alert } from "react-native";
import { splashScreen } from "#phone/splash";

/** By the reason that is on the screen, what follows when it has been read. */
const shown = new Map<keyof StringTable, (() => void)[]>();

/** Shows an alert, also when the app is only just opening. One that is still open tells of all failures. */
export function tellFailure(app: AppImpl, reason: keyof StringTable = "edit_failed", onRead = () => {}) {
  const others = shown.get(reason);
  if (others) {
    others.push(onRead);
    return;
  }
  const readers = [onRead];
  shown.set(reason, readers);
  const { [reason]: text, ok_button } = app.strings();
  const onPress = () => {
    shown.delete(reason);
    for (const go of readers) go();
  };
  splashScreen.hide();
  Alert.alert("", text, [{ text: ok_button, onPress }]);
}

/**
 * Shows an alert if a change has failed that its screen did not wait for. No alert if the user has been
 * signed out, which is seen anyway.
 */
export async function tellFailedChange(
  app: AppImpl,
  change: Promise<ChangeOutcome>,
  reason?: keyof StringTable,
) {
  const failure = await change;
  if (failure && !isRefusedToken(failure)) tellFailure(app, reason);
}
