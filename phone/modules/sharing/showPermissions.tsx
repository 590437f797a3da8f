/*
 * Shows a dialog with a switch for each permission listed for the current platform. The app counts
 * as being in the background meanwhile: `showPermissions` sets that state first, and `leave`,
 * given to both the Done button and the layer, closes the dialog and makes the app active again.
 * Switches store their answer at once, so Done has nothing left to save.
 */
import { useState } from "react";
import { Switch, Text, View } from "react-native";
import { phone } from "../../controls";
import { isGranted, type PermissionName, reasons, setPermission } from "../../permissions";
import { getPlatform } from "../../platform";
import { Dialog } from "../../toolkit/layers/Dialog";
import { showLayer } from "../../toolkit/layers/showLayer";
import { typeface } from "../../toolkit/text/typeface";

const ON_IOS: PermissionName[] = ["ACCESS_COARSE_LOCATION", "CAMERA", "PHOTO_LIBRARY", "HEALTH_STORE"];
/**
 * A permission added to `reasons` appears here by itself, but has to be added to `ON_IOS` by hand.
 */
const ON_ANDROID = (Object.keys(reasons) as PermissionName[]).filter((name) => name !== "PHOTO_LIBRARY");

const row = {
  flexDirection: "row",
  alignItems: "center",
  paddingHorizontal: 24,
  paddingVertical: 8,
} as const;

function PermissionSwitch({ name }: { name: PermissionName }) {
  // Read when the switch first appears; `change` has to update this copy along with the stored
  // answer, or the switch would not move.
  const [granted, setGranted] = useState(isGranted(name));
  const change = (allow: boolean) => {
    // Off is stored as "denied" and not as "never_ask_again", so a later request may still ask the
    // user.
    setPermission(name, allow ? "granted" : "denied");
    setGranted(allow);
  };
  return (
    <View style={row}>
      <Text style={{ ...typeface, flex: 1 }}>{reasons[name]}</Text>
      <Switch aria-label={reasons[name]} value={granted} onValueChange={change} />
    </View>
  );
}

/** Shows the app's permissions in the phone's settings, which are an app of their own. */
export function showPermissions() {
  phone.set({ appState: "background" });
  const leave = (close: () => void) => {
    close();
    phone.set({ appState: "active" });
  };
  const names = getPlatform() === "ios" ? ON_IOS : ON_ANDROID;
  showLayer(
    (close) => (
      <Dialog title="Kinetra may" buttons={[{ text: "Done", onPress: () => leave(close) }]}>
        {names.map((name) => (
          <PermissionSwitch key={name} name={name} />
        ))}
      </Dialog>
    ),
    leave,
  );
}
