/*
 * Chooses the presenter and view for an insight, in one function as a card and in the other as a
 * tile. Both test the insight in a fixed order and return at the first match, so a special case
 * has to stand before a general one that would also accept it. The last line of each is the
 * fallback for insights that no test has claimed.
 */
import type { AppImpl, Insight } from "@framework";
import { type PresenterAndView, presenterAndView } from "@ui/Binding/Presenter";
import { BaseInsightCardPresenter } from "./Cards/BaseInsightCardPresenter";
import { BigQuantityInsightCardView } from "./Cards/BigQuantityInsightCardView";
import { CompactInsightCardPresenter } from "./Cards/CompactInsightCardPresenter";
import { CompactInsightTilePresenter } from "./Cards/CompactInsightTilePresenter";
import { CompactInsightCardView, CompactInsightTileView } from "./Cards/CompactInsightViews";
import { ComparisonInsightCardPresenter } from "./Cards/ComparisonInsightCardPresenter";
import { ComparisonInsightTilePresenter, canCompare } from "./Cards/ComparisonInsightTilePresenter";
import { ComparisonInsightCardView, ComparisonInsightTileView } from "./Cards/ComparisonInsightViews";
import { isCompactInsight } from "./Cards/compactInsights";
import { InsightCardView } from "./Cards/InsightCardView";
import { Vo2MaxInsightCardPresenter } from "./Cards/Vo2MaxInsightCardPresenter";
import { GraphInsightTilePresenter } from "./Tiles/GraphInsightTilePresenter";
import { GraphInsightTileView } from "./Tiles/GraphInsightTileView";
import { QuantityInsightTilePresenter } from "./Tiles/QuantityInsightTilePresenter";
import { QuantityInsightTileView } from "./Tiles/QuantityInsightTileView";
import { UltimateRoundsTilePresenter } from "./Tiles/UltimateRoundsTilePresenter";
import { UltimateRoundsTileView } from "./Tiles/UltimateRoundsTileView";
import { Vo2MaxInsightTilePresenter } from "./Tiles/Vo2MaxInsightTilePresenter";

/** For the feed. An insight that compares gets no card if there is nothing to compare with. */
export function getCardForInsight(app: AppImpl, insight: Insight): PresenterAndView | undefined {
  const parts = { app, insight };
  // Tested first, so a compact insight gets the compact card whatever its type or displayType is.
  if (isCompactInsight(insight))
    return presenterAndView(new CompactInsightCardPresenter(parts), CompactInsightCardView);
  // If there is nothing to compare, the result is undefined; the insight does not fall through to
  // the plain card below.
  if (insight.displayType === "single-value-comparison")
    return canCompare(app, insight)
      ? presenterAndView(new ComparisonInsightCardPresenter(parts), ComparisonInsightCardView)
      : undefined;
  if (insight.type === "vo2_max")
    return presenterAndView(new Vo2MaxInsightCardPresenter(parts), BigQuantityInsightCardView);
  // Takes golf-ultimate-round and plain single-value insights too, which only the tiles tell
  // apart.
  return presenterAndView(new BaseInsightCardPresenter(parts), InsightCardView);
}

/** For the Trends tab. */
export function getTileForInsight(app: AppImpl, insight: Insight): PresenterAndView | undefined {
  const parts = { app, insight };
  if (isCompactInsight(insight))
    return presenterAndView(new CompactInsightTilePresenter(parts), CompactInsightTileView);
  if (insight.displayType === "single-value-comparison")
    return canCompare(app, insight)
      ? presenterAndView(new ComparisonInsightTilePresenter(parts), ComparisonInsightTileView)
      : undefined;
  // Has to come before the single-value test. A vo2_max insight with that displayType would
  // otherwise get the plain quantity tile, without the fit age text.
  if (insight.type === "vo2_max")
    return presenterAndView(new Vo2MaxInsightTilePresenter(parts), QuantityInsightTileView);
  // Also ahead of the displayType test, so that here the type decides even for a single value.
  if (insight.type === "golf-ultimate-round")
    return presenterAndView(new UltimateRoundsTilePresenter(parts), UltimateRoundsTileView);
  if (insight.displayType === "single-value")
    return presenterAndView(new QuantityInsightTilePresenter(parts), QuantityInsightTileView);
  // No test on the displayType here: what is left over is drawn as a graph.
  return presenterAndView(new GraphInsightTilePresenter(parts), GraphInsightTileView);
}
