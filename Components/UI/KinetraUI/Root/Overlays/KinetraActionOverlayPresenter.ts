import { type AppImpl, LinkProvider } from "@framework";
import type { Presenter, PresenterAndView, ViewBinding } from "@ui/Binding/Presenter";
import type { ActionOverlayProps } from "./ActionOverlayProps";

const HIDDEN: ActionOverlayProps = { mode: "hidden", title: "", primaryText: "", hideAfterAction: true };

function modeOf({ presenterAndView, image }: ActionOverlayProps) {
  if (presenterAndView) return "custom-view";
  return image ? "custom-image" : "info";
}

/** The prompt above all screens. One shows at a time. */
export class KinetraActionOverlayPresenter implements Presenter<ActionOverlayProps> {
  private view: ViewBinding<ActionOverlayProps> | null = null;
  private shown = HIDDEN;
  private lasting: ActionOverlayProps[] = [];

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("app parameter is required");
  }

  presentedData() {
    return this.shown;
  }

  viewWillUpdate(view: ViewBinding<ActionOverlayProps>) {
    this.view = view;
  }

  viewWillNotUpdate() {
    this.view = null;
  }

  showActionOverlay(props: ActionOverlayProps) {
    const overlay = this.withHiding(props);
    const mustWait = props.isLasting && this.lasting.push(overlay) > 1;
    if (!mustWait) this.show(overlay);
  }

  isShowing({ presenter }: PresenterAndView) {
    return this.shown.presenterAndView?.presenter === presenter;
  }

  resetAndHideOverlay() {
    this.show(this.lasting[0] ?? HIDDEN);
  }

  private show(props: ActionOverlayProps) {
    this.shown = props;
    this.view?.updatePresentedData(props);
  }

  /** The caller's own handlers run after the overlay is gone, so that they can show the next one. */
  private withHiding(props: ActionOverlayProps): ActionOverlayProps {
    const hide = () => {
      this.lasting = this.lasting.filter((one) => one !== overlay);
      this.resetAndHideOverlay();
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
      onSecondaryButtonPressed() {
        hide();
        props.onSecondaryButtonPressed?.();
      },
    };
    return overlay;
  }
}
