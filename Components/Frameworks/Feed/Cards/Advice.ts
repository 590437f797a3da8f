/*
 * Keeps two kinds of cards in the feed up to date: recommendations and the coaching tip. Three
 * observers store the latest dismissals, recommendations and tip, and each then rebuilds the cards
 * it affects from the stored values. The observers may therefore report in any order. New
 * dismissals affect both kinds, so they rebuild both.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import type { CoachingTip } from "@framework/Recommendations/coachingTips";
import type { Recommendation } from "@framework/Recommendations/Recommendation";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { newCoachingTipDocument, newRecommendationDocument } from "../Documents/cardDocuments";
import { forgetDismissals, observeDismissedCards } from "../dismissedCards";
import type { ReplaceDocuments } from "../ReplaceDocuments";

const TODAY = { filter: "latest", period: "rest_of_today" } as const;

/** Tips for today, and a comment on the week. */
export class Advice {
  private dismissals: DismissedCardEntry[] = [];
  private recommendations: Recommendation[] = [];
  private tip: CoachingTip = {};

  constructor(
    private readonly app: AppImpl,
    private readonly replace: ReplaceDocuments,
  ) {}

  start() {
    const manager = this.app.getRecommendationsManager();
    void observeDismissedCards(this.app, (dismissals) => {
      this.dismissals = dismissals;
      this.showRecommendations();
      this.showTip();
    });
    manager.queryRecommendations(TODAY).observe({
      changed: (recommendations) => {
        this.recommendations = recommendations;
        this.showRecommendations();
      },
    });
    manager.queryCoachingTip().observe({
      changed: (tip) => {
        this.tip = tip;
        this.showTip();
      },
    });
  }

  private showRecommendations() {
    // Matched by type alone: dismissing one recommendation hides all others of its type.
    const isDismissed = ({ type }: Recommendation) =>
      this.dismissals.some((one) => one.types === "recommendation" && one.recommendation?.type === type);
    const open = this.recommendations.filter((one) => !isDismissed(one));
    this.replace("recommendation", open.map(newRecommendationDocument));
  }

  /** A new tip shows even if the last one was dismissed. */
  private showTip() {
    const { type } = this.tip;
    const dismissed = this.dismissals.filter(({ types }) => types === "coaching_tip");
    // The initial tip `{}` has no type, so no card is made before a real tip arrives.
    const isOpen = type !== undefined && !dismissed.some(({ coachingTip }) => coachingTip?.type === type);
    this.replace("coaching_tip", isOpen ? [newCoachingTipDocument(this.tip)] : []);
    // With "a" dismissed and "b" arriving, "b" is shown and the dismissal of "a" is dropped, so
    // "a" can show again later. The length check avoids a request when there is nothing to forget.
    if (isOpen && dismissed.length > 0) forgetDismissals(this.app, "coaching_tip");
  }
}
