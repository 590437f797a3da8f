/*
 * Turns recommendation and coaching tip documents into feed cards, records their dismissal and
 * opens what a tap leads to. Both kinds go through the same two methods and are told apart by the
 * document's type; other documents get null or false.
 */
import { CardFeature } from "@features/Common/CardFeature";
import {
  type ComponentParts,
  changeDismissedCards,
  dismissOnly,
  type FeedDocument,
  LinkProvider,
} from "@framework";
import { newAssistiveCard } from "@ui/Assistive";
import { presenterAndView } from "@ui/Binding/Presenter";
import type { GoToTab } from "@ui/FeatureComponent";
import { getUi } from "@ui/getUi";
import { RecommendationCardPresenter } from "./RecommendationCardPresenter";
import { RecommendationCardView } from "./RecommendationCardView";

/** Cards with tips for today and comments on the week. */
export class RecommendationsFeature extends CardFeature {
  newCard({ type, data }: FeedDocument) {
    const app = this.getApp();
    if (type === "recommendation")
      return presenterAndView(
        new RecommendationCardPresenter({
          app,
          recommendation: data.recommendation,
          // Appends to the entries, so recommendations dismissed earlier stay in the list. A tip
          // uses dismissOnly instead, where the new entry replaces the tip before it.
          onDismissed: () =>
            changeDismissedCards(app, (entries) => [
              ...entries,
              { types: "recommendation", recommendation: data.recommendation },
            ]),
        }),
        RecommendationCardView,
      );
    // The display details are looked up by the tip's type, so a tip without one gives no card.
    if (type !== "coaching_tip" || !data.coachingTip.type) return null;
    const { coachingTip } = data;
    return newAssistiveCard(app, "NoIcon", {
      ...app.getRecommendationsManager().getCoachingTipDisplayDetails(data.coachingTip.type),
      onCardDismissed: () => dismissOnly(app, { types: "coaching_tip", coachingTip }),
    });
  }

  openDetailsPage({ type, data }: FeedDocument, goToTab?: GoToTab) {
    const app = this.getApp();
    // Without goToTab a tap on a tip does nothing. In both cases the next line returns false for
    // it, as only recommendations count as opened here.
    if (type === "coaching_tip") goToTab?.("vantaro");
    if (type !== "recommendation") return false;
    // The prefix covers run_for_better_fitness and run_for_better_vo2max. A missing type fails the
    // test and so leads to the screen.
    if (data.recommendation.type?.startsWith("run_for_better"))
      LinkProvider.openURL(LinkProvider.getVantaroHelpUrl(app.getLocalizer().getLocales()));
    else getUi(app).startScreen("KinetraFitScoreRecommendationView");
    return true;
  }
}

export const newRecommendationsFeature = ({ app }: Pick<ComponentParts, "app">) =>
  new RecommendationsFeature({ app, identifier: "RecommendationsFeature" });
