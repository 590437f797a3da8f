/*
 * Turns the app's insights into feed documents. One observer follows the dismissed cards and
 * another the insight query; each stores its latest result and triggers the same recomputation.
 * That picks one insight per sport and type, drops what is dismissed or superseded and hands the
 * rest to the base class. Nothing is offered before insights have arrived, whereas the dismissals
 * start out empty, so an early offer may hold a card that a later one leaves out.
 */
import type { Insight } from "@framework/Insights/Insight";
import { FITAGE_MIN_VALUE } from "@framework/Metrics/Quantities/dailyMetrics";
import { roughPeriodDurationInDays } from "@framework/Periods/periods";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { newInsightDocument } from "../Documents/insightDocuments";
import { observeDismissedCards } from "../dismissedCards";
import { LatestSource } from "./LatestSource";

const NEVER_SHOWN = {
  insightTypesToExclude: [
    "number",
    "weight",
    "sleep",
    "body-composition",
    "resting_heartrate",
    "golf_gir",
    "golf-ultimate-round",
    "golf-tee-shot-pattern",
    "golf-avg-putts-per-round",
    "golf-avg-putts-per-hole",
  ],
  insightDisplayTypesToExclude: ["goal-short", "goal-long"],
};

const primaryValue = (insight: DismissedCardEntry["insight"]) =>
  insight?.infos?.find(({ usageHint }) => usageHint === "primary")?.newValue;

/** For each sport one insight of each kind: the one about the shortest period. */
export class LatestInsights extends LatestSource {
  readonly type = "insight";
  private insights: Insight[] | null = null;
  private dismissals: DismissedCardEntry[] = [];

  start() {
    void observeDismissedCards(this.app, (entries) => {
      this.dismissals = entries;
      this.update();
    });
    this.app
      .getInsights()
      .queryInsights(NEVER_SHOWN)
      .observe({
        changed: (insights) => {
          this.insights = insights;
          this.update();
        },
      });
  }

  private update() {
    const { insights } = this;
    if (insights) this.offer(this.attempt(() => this.documentsOf(insights)));
  }

  private documentsOf(insights: Insight[]) {
    const chosen = new Map<string, Insight>();
    for (const insight of insights) {
      const kind = `${insight.activityType}_${insight.type}`;
      const held = chosen.get(kind);
      // Strictly shorter, so of two equal periods the one met first stays. An insight without a
      // headline counts as 0 days. Setting a key again keeps its place in the map, so the winner
      // takes the position of the first of its kind.
      if (!held || this.daysOf(insight) < this.daysOf(held)) chosen.set(kind, insight);
    }
    // Looked up before dismissals are filtered, so even a dismissed fit_age above the minimum
    // keeps the vo2_max insight out.
    const fitAge = primaryValue([...chosen.values()].find(({ type }) => type === "fit_age")) ?? 0;
    return [...chosen.values()]
      .filter((insight) => insight.type !== "vo2_max" || fitAge <= FITAGE_MIN_VALUE)
      .filter((insight) => !this.isDismissed(insight))
      .map((insight) => newInsightDocument(insight, this.headlineOf(insight)));
  }

  private headlineOf(insight: Insight) {
    return this.app.getInsights().getInsightComparisonForUsage(insight, "headline") ?? undefined;
  }

  private daysOf(insight: Insight) {
    const headline = this.headlineOf(insight);
    return headline ? roughPeriodDurationInDays(headline.currentPeriod.period) : 0;
  }

  private isDismissed(insight: Insight) {
    // A dismissal holds for one primary value: a pace dismissed at 300 stays away until the value
    // differs. Two missing values are equal as well.
    return this.dismissals.some(
      ({ types, insight: dismissed }) =>
        types === insight.type && primaryValue(dismissed) === primaryValue(insight),
    );
  }
}
