/*
 * Shares a card as a picture: the card is redrawn with a logo and without its menu, captured, and
 * then restored.
 */
import type { AppImpl } from "@framework";
import { ShareHelper } from "./ShareHelper";

/** In the shared picture, a card shows the logo in place of its menu. */
export class CardSharing {
  private isSharing = false;
  private view: unknown = null;

  constructor(
    private readonly app: AppImpl,
    private readonly changed: () => void,
  ) {}

  /**
   * An arrow property, so each `presentedData` hands out the same bound function.
   */
  private keepView = (view: unknown) => {
    this.view = view;
  };

  presentedData() {
    const { isSharing, keepView } = this;
    return { hideMenu: isSharing, showLogoBanner: isSharing, onViewTagSet: keepView };
  }

  async share(label: string) {
    if (this.isSharing) return;
    this.show(true);
    // Lets a timer turn pass, so that the change announced by `show` can be drawn before the
    // capture.
    await new Promise((isDrawn) => setTimeout(isDrawn));
    this.app.getAnalytics().trackEventDetails("SocialSharing", "ShareCard", { label, value: 0 });
    await new ShareHelper({ app: this.app }).shareImage(this.view);
    this.show(false);
  }

  private show(isSharing: boolean) {
    this.isSharing = isSharing;
    this.changed();
  }
}
