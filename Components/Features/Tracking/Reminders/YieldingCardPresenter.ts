/*
 * Presents one card until it is dismissed and then the next, which may be null and so leaves
 * nothing to draw.
 */
import type { AppImpl } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { PresenterAndView } from "@ui/Binding/Presenter";

export type YieldingCardProps = { card: PresenterAndView | null };

type Parts = {
  app: AppImpl;
  newCard(onDismissed: () => void): PresenterAndView;
  newNextCard(): PresenterAndView | null;
};

/** When the card is dismissed, another one takes its place. */
export class YieldingCardPresenter extends BasePresenter<YieldingCardProps> {
  private card: PresenterAndView | null;

  constructor({ app, newCard, newNextCard }: Parts) {
    super({ app });
    // The next card is built only at the dismissal. It must be set before present(), which hands
    // out the current card.
    this.card = newCard(() => {
      this.card = newNextCard();
      this.present();
    });
  }

  presentedData(): YieldingCardProps {
    return { card: this.card };
  }
}
