import type { RelativeTimeSession, UserProfile } from "@framework";

/** What the user's part of a sentence depends on; each card knows some of it. */
export type InsightTextOptions = {
  /** Tells its owner when "today" has become "yesterday". */
  relativeTimeSession?: RelativeTimeSession;
  vo2max?: number;
  userProfile?: UserProfile;
  gender?: string;
  /** "trend_" and the letter of a fitness-age bracket. */
  trend?: string;
};
