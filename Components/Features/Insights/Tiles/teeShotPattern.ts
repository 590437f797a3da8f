import { getScorecardData } from "@features/Activities/Golf/Round/ScorecardHole";
import { createTeeShotsData } from "@features/Activities/Golf/TeeShots/createTeeShotsData";
import type { AppImpl, Insight } from "@framework";
import type { KinetraTeeShotsGraphProps } from "@ui/Controls/Charts/TeeShots/KinetraTeeShotsGraph";
import { primaryInfoOf } from "../Rules/insightPeriods";

/** The tee shots of all rounds behind an insight; nothing where none was measured. */
export function getPatternMetricForInsight(
  app: AppImpl,
  insight: Insight,
): KinetraTeeShotsGraphProps | undefined {
  const split = primaryInfoOf(insight)?.currentSplit;
  if (split?.type !== "activities" || !split.details) return;
  const { activities, details } = split;
  const dataSource = activities.flatMap((activity) =>
    createTeeShotsData(getScorecardData(app, activity, details[activity.links.self])),
  );
  if (!dataSource.length) return;
  const [x, y] = [dataSource.map((shot) => shot.x), dataSource.map((shot) => shot.y)];
  return {
    dataSource,
    maxValues: {
      minValuesX: Math.min(...x),
      maxValuesX: Math.max(...x),
      minValuesY: Math.min(...y),
      maxValuesY: Math.max(...y),
    },
    maxLabel: "Max",
    averageShortLabel: "Avg",
    averageDistance: y.reduce((sum, length) => sum + length, 0) / y.length,
  };
}
