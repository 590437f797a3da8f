import type { AppImpl } from "@framework";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import type { ChoiceOption, KinetraMultipleChoiceOverlayProps } from "./KinetraMultipleChoiceOverlayView";

const HIDDEN: KinetraMultipleChoiceOverlayProps = { isOverlayShown: false };

/** The owner hides the dialog itself, first thing in each action. */
export class KinetraMultipleChoiceOverlayPresenter implements Presenter<KinetraMultipleChoiceOverlayProps> {
  private view: ViewBinding<KinetraMultipleChoiceOverlayProps> | null = null;
  private props = HIDDEN;

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("KinetraMultipleChoiceOverlayPresenter: app parameter is required");
  }

  presentedData() {
    return this.props;
  }

  viewWillUpdate(view: ViewBinding<KinetraMultipleChoiceOverlayProps>) {
    this.view = view;
  }

  viewWillNotUpdate() {
    this.view = null;
  }

  showMultipleChoiceOverlay(options: ChoiceOption[], cancelText: string, onCancel: () => void) {
    this.present({
      isOverlayShown: true,
      multipleChoiceOverlayOptions: options,
      cancelDialogButtonText: cancelText,
      onCancelPressed: onCancel,
    });
  }

  resetAndHideOverlay() {
    this.present(HIDDEN);
  }

  private present(props: KinetraMultipleChoiceOverlayProps) {
    this.props = props;
    this.view?.updatePresentedData(props);
  }
}
