import type { AppImpl } from "../Application/AppImpl";

const LOWEST_HIGH_RATING = 4;

/**
 * Leads happy users to the store and others to the feedback form. `dismiss` adds to the number of dismissals
 * of the card.
 */
export function newRatingDialogue(app: AppImpl, dismiss: (count: number) => void) {
  const track = (category: string, action: string) =>
    app.getAnalytics().trackEventDetails(category, action, { label: "RatingCard", value: 0 });

  function goToStore() {
    app.getUi().showStoreWebsite();
    track("Rating", "GoToStore");
    dismiss(2);
  }

  function openFeedbackForm() {
    track("Feedback", "Enter");
    app.getUi().showFeedbackForm("suggestion");
    dismiss(1);
  }

  return (stars?: number) => {
    const ui = app.getUi();
    if (!stars) {
      ui.showLetUsKnowAlert(goToStore, () => {
        openFeedbackForm();
        track("Rating", "Dismiss");
      });
    } else if (stars < LOWEST_HIGH_RATING) {
      track("Rating", "RateLow");
      ui.showFeedbackAlert(openFeedbackForm, () => dismiss(1));
    } else {
      track("Rating", "RateHigh");
      ui.showVistTheStoreAlert(goToStore, () => {
        dismiss(1);
        track("Rating", "Dismiss");
      });
    }
  };
}
