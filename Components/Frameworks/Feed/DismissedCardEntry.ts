import type { InsightInfo } from "../Insights/Insight";
import type { SocialUserRecord } from "../Social/socialUsers";

/** What the user has said of one kind of card. */
export type DismissedCardEntry = {
  /** The kind, or several. */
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
