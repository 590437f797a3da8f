/*
 * Asks whether the network can be reached; if not, an alert is shown and false is returned without
 * waiting until it has been read.
 */
import type { AppImpl } from "@framework";
import { Alert } from "react-native";
import { reachability } from "#phone/reachability";

/** Also tells the user if there is no network. */
export async function isConnectedToNetwork(app: AppImpl) {
  if (await reachability.isConnected()) return true;
  const { view_offline_popup_title, view_offline_popup_description, ok_button } = app.strings();
  Alert.alert(view_offline_popup_title, view_offline_popup_description, [{ text: ok_button }]);
  return false;
}
