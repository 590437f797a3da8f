/*
 * Shows an action overlay for the connection failures that have a text here, with a button that
 * leads into pairing.
 */
import type { AppImpl, ConnectorError, StringTable } from "@framework";
import { getUi } from "@ui/getUi";
import { pictures } from "@ui/Pictures/pictures";

/**
 * Works as a filter too: a failure whose code has no entry is passed over without an overlay.
 */
const TEXTS: Partial<Record<string, keyof StringTable>> = {
  "connector-failure.trouble-reconnecting-pair-again": "trouble_connecting_message",
  "connector-failure.trouble-reconnecting-pair-from-scratch": "trouble_connecting_extended_title",
};

/** Tells the user that a device can no longer be reached, and offers to pair it again. */
export function showConnectionTrouble(app: AppImpl, failure: NonNullable<ConnectorError["failure"]>) {
  const text = TEXTS[failure.code];
  if (!text) return;
  const strings = app.strings();
  getUi(app).showActionOverlay({
    title: strings.trouble_connecting_title,
    primaryText: strings[text],
    image: pictures.graphic_error_B01b,
    primaryButtonText: strings.discover_device_page__try_again,
    // The resolver is fetched when the button is pressed, not when the overlay is shown.
    onPrimaryButtonPressed: () => getUi(app).getResolver().resolveStartPairingFlow(),
    hideAfterAction: true,
  });
}
