/*
 * Turns an insight's golf rounds into the props of the tee shots graph: the shots of each activity
 * are gathered into one list, from which the pattern is computed.
 */
import { getScorecardData } from "@features/Activities/Golf/Round/ScorecardHole";
import { createTeeShotsData } from "@features/Activities/Golf/TeeShots/createTeeShotsData";
import { getTeeShotPattern } from "@features/Activities/Golf/TeeShots/getTeeShotPattern";
import type { AppImpl, Insight } from "@framework";
import type { KinetraTeeShotsGraphProps } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { primaryInfoOf } from "../Rules/insightPeriods";

/** The first shots of all rounds in the insight. Undefined if none was measured. */
export function getPatternMetricForInsight(
  app: AppImpl,
  insight: Insight,
): KinetraTeeShotsGraphProps | undefined {
  const split = primaryInfoOf(insight)?.currentSplit;
  // Only a split by activities that carries details will do, since the scorecards are built from
  // those details.
  if (split?.type !== "activities" || !split.details) return;
  const { activities, details } = split;
  // The details are keyed by the activity's self link. flatMap joins the shots of separate rounds
  // into one flat list.
  const dataSource = activities.flatMap((activity) =>
    createTeeShotsData(getScorecardData(app, activity, details[activity.links.self])),
  );
  if (!dataSource.length) return;
  const { graph_max_short, graph_avg_short } = app.strings();
  return { ...getTeeShotPattern(dataSource), maxLabel: graph_max_short, averageShortLabel: graph_avg_short };
}
