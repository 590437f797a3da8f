/*
 * Shows a lasting overlay once the kill switch reports an app upgrade. Observing starts in the
 * constructor, and follow ignores further states while isShown is set. Only the secondary button
 * clears it, so a required upgrade, which has no such button, keeps it set.
 */
import type { AppImpl, KillSwitchState } from "@framework";
import { pictures } from "../Pictures/pictures";
import type { KinetraActionOverlayPresenter } from "../Root/Overlays/KinetraActionOverlayPresenter";

type Parts = { app: AppImpl; prompt: KinetraActionOverlayPresenter };

/** Asks the user to upgrade. If the upgrade is required, the app cannot be used without it. */
export class KillSwitchUIHandler {
  private readonly app: AppImpl;
  private readonly prompt: KinetraActionOverlayPresenter;
  private isShown = false;

  constructor({ app, prompt }: Parts) {
    this.app = app;
    this.prompt = prompt;
    app
      .getKillSwitchManager()
      .query()
      .observe({ changed: (state) => this.follow(state) });
  }

  private follow({ state, upgradeType }: KillSwitchState) {
    // "soon" allows the user to postpone. With any other value the upgrade is required.
    if (!this.isShown && state === "eventReceived" && upgradeType?.name === "app")
      this.show(upgradeType.required === "soon");
  }

  private show(isOptional: boolean) {
    const strings = this.app.strings();
    this.isShown = true;
    this.prompt.showActionOverlay({
      isLasting: true,
      title: strings.killswitch_app_upgrade_title,
      primaryText: strings.killswitch_app_upgrade_description,
      image: pictures.graphic_upgrade,
      primaryButtonText: strings.killswitch_app_upgrade_now_button_title,
      secondaryButtonText: isOptional ? strings.killswitch_app_upgrade_later_button_title : null,
      hideAfterAction: true,
      onPrimaryButtonPressed: () => {
        this.app.getUi().showStoreWebsite();
        // The press hides the overlay, so it is put up again, with the same choice as before.
        this.show(isOptional);
      },
      onSecondaryButtonPressed: () => {
        // The next matching state may ask again.
        this.isShown = false;
      },
    });
  }
}
