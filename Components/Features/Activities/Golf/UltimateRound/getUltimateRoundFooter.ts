/*
 * Prepares the texts and numbers that set one golf round beside the ultimate round of its course.
 * Both scores go through `getScoreMetrics`, so they are formatted alike and come in the same
 * order. The footer also carries the callback that opens the ultimate round's own screen.
 */
import type { LineMetric } from "@features/Activities/Common/Line/ActivityLineView";
import {
  type ActivityRecord,
  type AppImpl,
  type MetricType,
  substituteKey,
  type UltimateRound,
} from "@framework";
import { findActivityFeature } from "@ui/ActivityFeature";
import { getUi } from "@ui/getUi";

/** Score against par, then the score itself. */
function getScoreMetrics(app: AppImpl, toPar: number, score: number): LineMetric[] {
  const entry = (metricType: MetricType, value: number) => {
    const metric = app.getMetrics().getMetricForType(metricType);
    // A metric type that the app doesn't know gives an empty list, so the spread below drops that
    // entry and keeps the other.
    return metric ? [{ metricType, ...metric.formatValue(value) }] : [];
  };
  return [...entry("golf_par", toPar), ...entry("golf_score", score)];
}

export const getUltimateRoundMetrics = (app: AppImpl, { totalScore, coursePar }: UltimateRound) =>
  getScoreMetrics(app, totalScore - Number(coursePar), totalScore);

/** Compares this round with the ultimate round of its course. */
export function getUltimateRoundFooter(app: AppImpl, activity: ActivityRecord, round: UltimateRound) {
  const strings = app.strings();
  const { round_strokes = 0, round_putts = 0 } = activity.aggregates ?? {};
  // The strokes leave out the putts, so both are added: 5 strokes and 2 putts make 7, which on a
  // par of 4 is +3. Missing aggregates count as 0.
  const score = round_strokes + round_putts;
  return {
    ultimateRoundTitle: strings.golf_ultimate_round_label,
    ultimateRoundSubtitle: substituteKey(
      strings.golf_activity_detail_page__ultimate_round_footer_subtitle,
      "totalRounds",
      round.totalRounds,
    ),
    ultimateRoundMetrics: getUltimateRoundMetrics(app, round),
    ultimateRoundThisRoundTitle: strings.golf_activity_detail_page__this_round_footer_title,
    ultimateRoundThisRoundMetrics: getScoreMetrics(app, score - Number(activity.course_par), score),
    ultimateRoundAssets: findActivityFeature(app, activity.activity_type_id_hx)?.getAssets(),
    onShowUltimateRound() {
      getUi(app).startScreen("UltimateRoundView", { ultimateRound: round });
      app.getAnalytics().trackEventDetails("GolfDetails", "Enter", { label: "UltimateRound", value: 0 });
    },
  };
}
