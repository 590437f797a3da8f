/*
 * Holds what the multiple choice dialog shows and announces each change. Showing and hiding both
 * go through show, which stores a complete set of props and then presents it.
 */
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { ChoiceOption, KinetraMultipleChoiceOverlayProps } from "./KinetraMultipleChoiceOverlayView";

const HIDDEN: KinetraMultipleChoiceOverlayProps = { isOverlayShown: false };

/** Does not close the dialog: each action has to hide it first. */
export class KinetraMultipleChoiceOverlayPresenter extends BasePresenter<KinetraMultipleChoiceOverlayProps> {
  static override readonly missingApp = "KinetraMultipleChoiceOverlayPresenter: app parameter is required";
  /**
   * Replaced as a whole and never merged, so hiding also drops the old options and their
   * callbacks.
   */
  private props = HIDDEN;

  presentedData() {
    return this.props;
  }

  showMultipleChoiceOverlay(options: ChoiceOption[], cancelText: string, onCancel: () => void) {
    this.show({
      isOverlayShown: true,
      multipleChoiceOverlayOptions: options,
      cancelDialogButtonText: cancelText,
      onCancelPressed: onCancel,
    });
  }

  resetAndHideOverlay() {
    this.show(HIDDEN);
  }

  private show(props: KinetraMultipleChoiceOverlayProps) {
    // Stored before present(), so that presentedData() already returns the new props during that
    // call.
    this.props = props;
    this.present();
  }
}
