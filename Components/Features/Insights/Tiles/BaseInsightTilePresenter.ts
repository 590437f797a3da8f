/*
 * Holds what insight tiles share: the insight, one relative time session, and the icon and three
 * lines of text made from them. Subclasses spread the info block into their own presented data.
 * The session that the texts are made with is also the one followed after binding, so a subclass
 * that overrides onBound must call the inherited one, or its texts no longer follow the time.
 */
import type { AppImpl, Insight, Picture, RelativeTimeSession } from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { getMetricIconForInsight } from "../Cards/insightLooks";
import {
  getContextStringForInsight,
  getDescriptionStringForInsight,
  getHeadlineStringForInsight,
} from "../Texts/insightTexts";

export type InsightTileInfo = { metricIcon?: Picture; h1?: string; h2?: string; h3?: string };

/**
 * The position is the rank in sortMetrics, where a higher one comes first.
 */
const ORDER = ["fat_percentage", "muscle_percentage"];

/** Texts for all tiles of the Trends tab. They are updated when they no longer fit the day. */
export abstract class BaseInsightTilePresenter<Props extends object> extends BasePresenter<Props> {
  static override readonly missingApp = "BaseInsightTilePresenter: app parameter is required";
  protected readonly insight: Insight;
  protected readonly relativeTimeSession: RelativeTimeSession;

  constructor({ app, insight }: { app: AppImpl; insight: Insight }) {
    super({ app });
    if (!insight) throw new Error("BaseInsightTilePresenter: insight parameter is required");
    this.insight = insight;
    this.relativeTimeSession = app.getRelativeTime().session();
  }

  protected override onBound() {
    this.queries.followTime(this.relativeTimeSession, this.present);
  }

  protected infoBlock(): InsightTileInfo {
    const { app, insight, relativeTimeSession } = this;
    const options = { relativeTimeSession };
    return {
      metricIcon: getMetricIconForInsight(app, insight),
      h1: getHeadlineStringForInsight(app, insight, options),
      h2: getDescriptionStringForInsight(app, insight, options),
      h3: getContextStringForInsight(app, insight, options),
    };
  }

  /** Muscle first, then fat, then everything else. */
  protected sortMetrics<T extends { type: string }>(values: readonly T[]): T[] {
    // Muscle has index 1, fat 0 and other types -1, so descending order gives the wanted result.
    // The sort is stable, so other types keep their order, and toSorted leaves the given array as
    // it was.
    return values.toSorted((a, b) => ORDER.indexOf(b.type) - ORDER.indexOf(a.type));
  }
}
