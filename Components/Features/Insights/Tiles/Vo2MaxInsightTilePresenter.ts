/*
 * Presents the quantity tile with its h2 replaced by a text made from the insight and the user's
 * figures, which are followed from the moment the presenter is bound.
 */
import type { AppImpl, Insight } from "@framework";
import { fitAgeText } from "../Cards/fitAgeText";
import { UserFigures } from "../Cards/UserFigures";
import { QuantityInsightTilePresenter, type QuantityInsightTileProps } from "./QuantityInsightTilePresenter";

export class Vo2MaxInsightTilePresenter extends QuantityInsightTilePresenter {
  private readonly figures: UserFigures;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    this.figures = new UserFigures(parts.app, "fit_age");
  }

  override presentedData(): QuantityInsightTileProps {
    // The base data is spread first, so that this h2 wins over one set there.
    return { ...super.presentedData(), h2: fitAgeText(this.app, this.insight, this.figures) };
  }

  protected override onBound() {
    super.onBound();
    this.figures.follow(this.queries, this.present);
  }
}
