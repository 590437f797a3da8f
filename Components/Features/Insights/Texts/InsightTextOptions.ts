import type { RelativeTimeSession, UserProfile } from "@framework";

/** What texts may need besides the insight. Cards give what they have. */
export type InsightTextOptions = {
  /** Given if the owner wants to know when a text such as "today" is out of date. */
  relativeTimeSession?: RelativeTimeSession;
  vo2max?: number;
  userProfile?: UserProfile;
  gender?: string;
  /** "trend_" with the letter from `getFitAgeInsightBracket`. */
  trend?: string;
};
