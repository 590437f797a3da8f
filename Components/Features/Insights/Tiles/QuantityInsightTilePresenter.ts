/*
 * Prepares a tile that shows its primary values as large figures, with the shared texts below and
 * an optional extension. The extension is created once, in the constructor, so every presentation
 * hands the view the same presenter.
 */
import type { AppImpl, Insight, Picture } from "@framework";
import type { PresenterAndView } from "@ui/Binding/Presenter";
import { getInsightBackgroundImage } from "../Cards/callouts";
import { type QuantityStyle, quantityStyleOf } from "../Cards/insightLooks";
import { getMetricPrimaryValuesForInsight, type PrimaryValue } from "../Texts/valueTexts";
import { BaseInsightTilePresenter, type InsightTileInfo } from "./BaseInsightTilePresenter";
import { getPresentedExtensionForInsight } from "./getPresentedExtensionForInsight";

export type QuantityInsightTileProps = InsightTileInfo & {
  /**
   * Sorted with muscle before fat. The view picks colors by position, so the order also decides
   * which figure gets which color.
   */
  metricValues: PrimaryValue[];
  quantityStyle: QuantityStyle;
  /**
   * If set, it also fixes the proportions of the row of figures.
   */
  metricsBackground?: Picture;
  extension?: PresenterAndView;
};

/** One or two large figures with a text below. */
export class QuantityInsightTilePresenter extends BaseInsightTilePresenter<QuantityInsightTileProps> {
  private readonly extension?: PresenterAndView;

  constructor(parts: { app: AppImpl; insight: Insight }) {
    super(parts);
    this.extension = getPresentedExtensionForInsight(parts.app, parts.insight);
  }

  presentedData(): QuantityInsightTileProps {
    const { app, insight, extension } = this;
    return {
      ...this.infoBlock(),
      metricValues: this.sortMetrics(getMetricPrimaryValuesForInsight(app, insight)),
      quantityStyle: quantityStyleOf(insight),
      metricsBackground: getInsightBackgroundImage(insight.type, "stable"),
      extension,
    };
  }
}
