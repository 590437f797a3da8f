/*
 * Holds the one prompt that is drawn now, and a queue of lasting prompts. Each prompt is wrapped
 * on its way in, so that answering it takes it out of the queue. Hiding falls back to the head of
 * the queue, which is how a lasting prompt returns after another one has covered it.
 */
import { LinkProvider } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import type { ActionOverlayProps } from "./ActionOverlayProps";

const HIDDEN: ActionOverlayProps = { mode: "hidden", title: "", primaryText: "", hideAfterAction: true };

function modeOf({ presenterAndView, image }: ActionOverlayProps) {
  if (presenterAndView) return "custom-view";
  return image ? "custom-image" : "info";
}

/** Prompts that cover all screens, one at a time. */
export class KinetraActionOverlayPresenter extends BasePresenter<ActionOverlayProps> {
  private shown = HIDDEN;
  private lasting: ActionOverlayProps[] = [];

  presentedData() {
    return this.shown;
  }

  /** Returns a function that hides the prompt, if it is still shown. */
  showActionOverlay(props: ActionOverlayProps) {
    const overlay = this.withHiding(props);
    // The push returns the new length: the first lasting prompt gets 1 and is shown, a second gets
    // 2 and waits. Prompts that are not lasting skip the queue and replace what is shown.
    const mustWait = props.isLasting && this.lasting.push(overlay) > 1;
    if (!mustWait) this.show(overlay);
    return () => {
      // A late call must not take away a newer prompt.
      if (this.shown === overlay) this.resetAndHideOverlay();
    };
  }

  isShowing({ presenter }: PresenterAndView) {
    return this.shown.presenterAndView?.presenter === presenter;
  }

  resetAndHideOverlay() {
    this.show(this.lasting[0] ?? HIDDEN);
  }

  private show(props: ActionOverlayProps) {
    this.shown = props;
    this.present();
  }

  /** Hides the prompt before it calls the handler, so that the handler can show the next one. */
  private withHiding(props: ActionOverlayProps): ActionOverlayProps {
    const hide = () => {
      // The overlay is declared further down, but this runs only on a press, when it is set.
      this.lasting = this.lasting.filter((one) => one !== overlay);
      this.resetAndHideOverlay();
    };
    const decline = () => {
      hide();
      props.onSecondaryButtonPressed?.();
    };
    const overlay: ActionOverlayProps = {
      ...props,
      mode: modeOf(props),
      onLinkPressed() {
        hide();
        if (props.onLinkPressed) props.onLinkPressed();
        else if (props.linkUrl) LinkProvider.openURL(props.linkUrl);
      },
      onPrimaryButtonPressed() {
        if (props.hideAfterAction) hide();
        props.onPrimaryButtonPressed?.();
      },
      onSecondaryButtonPressed: decline,
      onBackKey: props.secondaryButtonText ? decline : undefined,
    };
    return overlay;
  }
}
