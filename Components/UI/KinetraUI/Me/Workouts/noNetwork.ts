/*
 * Runs a fetch if the phone has a network and otherwise shows a notice whose button leaves the
 * screen. Nothing is retried here when the network returns.
 */
import type { AppImpl } from "@framework";
import { getUi } from "@ui/getUi";
import { reachability } from "#phone/reachability";
import { graphic_error_B02 } from "./workoutPictures";

/** Its button also closes the screen. */
export function showNoNetworkNotice(app: AppImpl) {
  const strings = app.strings();
  const ui = getUi(app);
  ui.showActionOverlay({
    image: graphic_error_B02,
    title: strings.workout_page__no_network_title,
    primaryText: strings.workout_page__no_network_description,
    primaryButtonText: strings.ok_button,
    onPrimaryButtonPressed: () => ui.exitScreen(),
    hideAfterAction: true,
  });
}

/**
 * Resolves normally after a notice too, so the caller cannot tell the two outcomes apart. A
 * rejection of `fetch` reaches the caller.
 */
export async function fetchOrNotice(app: AppImpl, fetch: () => Promise<unknown>) {
  if (await reachability.isConnected()) await fetch();
  else showNoNetworkNotice(app);
}
