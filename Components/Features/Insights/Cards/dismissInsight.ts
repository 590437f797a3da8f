import { type AppImpl, dismissOnly, type Insight } from "@framework";
import { primaryInfoOf } from "../Rules/insightPeriods";

/** Hides every insight of that type, one with a figure of its own until that has changed. */
export function dismissInsight(app: AppImpl, insight: Insight) {
  const { type } = insight;
  const info = primaryInfoOf(insight);
  const infos = info && [{ usageHint: info.usageHint, newValue: info.newValue }];
  dismissOnly(app, { types: type, insight: { type, infos } });
}
