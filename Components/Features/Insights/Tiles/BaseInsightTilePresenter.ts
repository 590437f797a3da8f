import type { AppImpl, Insight, Picture, RelativeTimeSession } from "@framework";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import type { Presenter, ViewBinding } from "@ui/Binding/Presenter";
import { getMetricIconForInsight } from "../Cards/insightLooks";
import {
  getContextStringForInsight,
  getDescriptionStringForInsight,
  getHeadlineStringForInsight,
} from "../Texts/insightTexts";

export type InsightTileInfo = { metricIcon?: Picture; h1?: string; h2?: string; h3?: string };

const ORDER = ["fat_percentage", "muscle_percentage"];

/** What the tiles of the Trends tab share: their texts, kept true as days pass. */
export abstract class BaseInsightTilePresenter<Props extends object> implements Presenter<Props> {
  protected readonly app: AppImpl;
  protected readonly insight: Insight;
  protected readonly queries = new OpenQueries();
  protected readonly relativeTimeSession: RelativeTimeSession;
  private view: ViewBinding<Props> | null = null;

  constructor({ app, insight }: { app: AppImpl; insight: Insight }) {
    if (!app) throw new Error("BaseInsightTilePresenter: app parameter is required");
    if (!insight) throw new Error("BaseInsightTilePresenter: insight parameter is required");
    this.app = app;
    this.insight = insight;
    this.relativeTimeSession = app.getRelativeTime().session();
  }

  abstract presentedData(): Props;

  viewWillUpdate(view: ViewBinding<Props>) {
    this.view = view;
    this.relativeTimeSession.observe(this.safeUpdatePresentedData);
  }

  viewWillNotUpdate() {
    this.view = null;
    this.relativeTimeSession.close();
    this.queries.closeAll();
  }

  protected safeUpdatePresentedData = () => this.view?.updatePresentedData(this.presentedData());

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

  /** Muscle stands before fat, and both before the rest. */
  protected sortMetrics<T extends { type: string }>(values: readonly T[]): T[] {
    return values.toSorted((a, b) => ORDER.indexOf(b.type) - ORDER.indexOf(a.type));
  }
}
