import type { AppImpl, Insight } from "@framework";
import { getFitAgeInsightBracket, getRealAge } from "../Rules/fitAge";
import { primaryInfoOf } from "../Rules/insightPeriods";
import { getInsightInfoString } from "../Texts/insightTexts";
import type { UserFigures } from "./UserFigures";

/** Compares the latest Fitness Age with the user's real age. Empty until both are known. */
export function fitAgeText(app: AppImpl, insight: Insight, { userProfile, latest: fitAge }: UserFigures) {
  const info = primaryInfoOf(insight);
  if (!info || !userProfile || !fitAge) return "";
  const trend = `trend_${getFitAgeInsightBracket(fitAge, getRealAge(userProfile))}`;
  return getInsightInfoString(app, insight, { ...info, epoch: "present" }, { trend }, "description");
}
