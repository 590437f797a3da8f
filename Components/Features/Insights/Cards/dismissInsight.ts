import { type AppImpl, dismissOnly, type Insight } from "@framework";
import { primaryInfoOf } from "../Rules/insightPeriods";

/** Hides all insights of that type. If the insight has a figure, they return when it changes. */
export function dismissInsight(app: AppImpl, insight: Insight) {
  const { type } = insight;
  const info = primaryInfoOf(insight);
  const infos = info && [{ usageHint: info.usageHint, newValue: info.newValue }];
  dismissOnly(app, { types: type, insight: { type, infos } });
}
