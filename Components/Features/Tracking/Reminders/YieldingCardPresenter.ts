import type { Presenter, PresenterAndView, ViewBinding } from "@ui/Binding/Presenter";

export type YieldingCardProps = { card: PresenterAndView | null };

type Parts = {
  newCard(onDismissed: () => void): PresenterAndView;
  newNextCard(): PresenterAndView | null;
};

/** A card that makes room for another one once it has been dismissed. */
export class YieldingCardPresenter implements Presenter<YieldingCardProps> {
  private card: PresenterAndView | null;
  private view: ViewBinding<YieldingCardProps> | null = null;

  constructor({ newCard, newNextCard }: Parts) {
    this.card = newCard(() => {
      this.card = newNextCard();
      this.view?.updatePresentedData(this.presentedData());
    });
  }

  presentedData(): YieldingCardProps {
    return { card: this.card };
  }

  viewWillUpdate(view: ViewBinding<YieldingCardProps>) {
    this.view = view;
  }

  viewWillNotUpdate() {
    this.view = null;
  }
}
