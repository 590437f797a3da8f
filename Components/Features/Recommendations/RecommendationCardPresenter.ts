/*
 * Builds the props of a recommendation card once, in the constructor, and reports a dismissal to
 * its owner through onDismissed.
 */
import type { AppImpl, Recommendation } from "@framework";
import { dismissMenu } from "@ui/Assistive";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import type { RecommendationCardProps } from "./RecommendationCardView";

type Parts = { app: AppImpl; recommendation: Recommendation; onDismissed(): void };

export class RecommendationCardPresenter extends BasePresenter<RecommendationCardProps> {
  /**
   * The same object is handed out on each call, so the props and the callback in them keep their
   * identity.
   */
  private readonly props: RecommendationCardProps;

  constructor({ app, recommendation, onDismissed }: Parts) {
    super({ app });
    const manager = app.getRecommendationsManager();
    this.props = {
      title: manager.getRecommendationTitle(recommendation),
      callout: manager.getRecommendationCallout(recommendation),
      moreOptions: app.strings().recommendations_card__more_options,
      type: recommendation.type,
      contextMenuItems: dismissMenu(app),
      onContextMenuItemSelected: (index) => {
        // The first entry of dismissMenu is taken as the dismissal. Another index, such as -1,
        // does nothing.
        if (index === 0) onDismissed();
      },
    };
  }

  presentedData() {
    return this.props;
  }
}
