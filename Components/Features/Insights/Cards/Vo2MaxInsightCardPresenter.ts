/*
 * Presents a card whose title compares the fitness age with the real age. Once bound, it follows
 * the figures, which call `present` when they change, and the title is then built again from them.
 */
import type { AppImpl, Insight } from "@framework";
import { BaseInsightCardPresenter, type InsightCardProps } from "./BaseInsightCardPresenter";
import { fitAgeText } from "./fitAgeText";
import { UserFigures } from "./UserFigures";

export class Vo2MaxInsightCardPresenter extends BaseInsightCardPresenter {
  private readonly figures: UserFigures;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    this.figures = new UserFigures(parts.app, "fit_age");
  }

  /**
   * The base data is spread first, so this title replaces it.
   */
  override presentedData(): InsightCardProps {
    const title = fitAgeText(this.app, this.insight, this.figures);
    return { ...super.presentedData(), title, subtitle: undefined, description: undefined };
  }

  protected override onBound() {
    super.onBound();
    this.figures.follow(this.queries, this.present);
  }
}
