/*
 * Puts a message box over the screen through showLayer, whose close function serves both the
 * buttons and the back key.
 */
import type { AlertButton, AlertOptions } from "react-native";
import { Dialog } from "./Dialog";
import { showLayer } from "./showLayer";

export const Alert = {
  alert(
    title: string,
    message?: string,
    buttons: AlertButton[] = [{ text: "OK" }],
    options: AlertOptions = {},
  ) {
    showLayer(
      (close) => (
        <Dialog
          role="alertdialog"
          title={title}
          message={message}
          buttons={buttons.map(({ text = "OK", style, onPress }) => ({
            text,
            destructive: style === "destructive",
            // Closing comes first, so the box goes away even if the app's handler throws.
            onPress() {
              close();
              onPress?.();
            },
          }))}
        />
      ),
      (close) => {
        // Otherwise the press is swallowed and the box stays.
        if (!options.cancelable) return;
        close();
        options.onDismiss?.();
      },
    );
  },
};
