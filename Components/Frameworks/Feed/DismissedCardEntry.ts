import type { InsightInfo } from "../Insights/Insight";
import type { SocialUserRecord } from "../Social/socialUsers";

/** What is remembered of a card that the user has dismissed. */
export type DismissedCardEntry = {
  /** One kind of card, or several. */
  types: string | string[];
  showCard?: boolean;
  value?: unknown;
  dismissDate?: string;
  deviceId?: string;
  updateVersion?: string;
  insight?: { type: string; infos?: Pick<InsightInfo, "usageHint" | "newValue">[] };
  coachingTip?: { type?: string };
  recommendation?: { type?: string };
  friendRequests?: SocialUserRecord[];
};
