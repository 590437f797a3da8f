/*
 * Runs a request for a screen and keeps its loading state, its failure text and the notice about a
 * missing network. `follow` starts the first run and repeats it on network changes for as long as
 * something is lacking. The result of the request is ignored here: the screen gets its data
 * elsewhere and is told through `onChanged` to present again.
 */
import type { AppImpl } from "@framework";
import type { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter } from "@ui/Binding/Presenter";
import { getUi } from "@ui/getUi";
import { reachability } from "#phone/reachability";
import { graphic_error_B02 } from "./workoutPictures";

/** Fetches what a screen about workouts shows. Without a network, a notice covers the screen. */
export class WorkoutsFetch {
  /**
   * True from the start, so a screen presented before the first run shows as loading.
   */
  isRunning = true;
  /** Why there is nothing to show. */
  failure = "";
  /**
   * Set while a notice is up, so it also serves as the flag that a network change must run the
   * request again.
   */
  private hideNotice?: () => void;

  constructor(
    private readonly app: AppImpl,
    private readonly screen: Presenter,
    private readonly request: () => Promise<unknown>,
    private readonly onChanged: () => void,
  ) {}

  follow(queries: OpenQueries, isMissing: () => boolean) {
    queries.followNetwork(() => {
      if (this.hideNotice || isMissing()) void this.run();
    });
    void this.run();
  }

  private async run() {
    this.isRunning = true;
    this.onChanged();
    if (await reachability.isConnected()) await this.request();
    else this.showNotice();
    const { workout_page__no_network_description, request_unknown_error } = this.app.strings();
    // Asked a second time because the network may have gone or come during the request.
    const isOnline = await reachability.isConnected();
    // Filled even after a request that worked, so the screen has to ignore it once it has data.
    this.failure = isOnline ? request_unknown_error : workout_page__no_network_description;
    this.isRunning = false;
    this.onChanged();
    // Offline, the notice stays and `hideNotice` stays set, which lets the next network change
    // retry.
    if (!isOnline) return;
    this.hideNotice?.();
    this.hideNotice = undefined;
  }

  /** Its button also closes the screen. */
  showNotice() {
    const strings = this.app.strings();
    const ui = getUi(this.app);
    this.hideNotice = ui.showActionOverlay({
      image: graphic_error_B02,
      title: strings.workout_page__no_network_title,
      primaryText: strings.workout_page__no_network_description,
      primaryButtonText: strings.ok_button,
      onPrimaryButtonPressed: () => ui.exitScreenOf(this.screen),
      hideAfterAction: true,
    });
  }
}
