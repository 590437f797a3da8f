/*
 * Refreshes what an account derives from its activities: rankings, weekly comparisons and guidance
 * for the rest of the day. Results are written into the account itself.
 */
import type { Owner } from "../activities";
import { isTracking } from "../daily/trackingDays";
import { localText } from "../localTime";
import type { Account } from "../types";
import { guidanceFor } from "./guidance";
import { rankingsOf } from "./rankings";
import { addWeeks } from "./weeks";

/** It changes only once an hour. Accounts without any score have none. */
export function renewGuidance(account: Account, { athlete }: Owner, now: number) {
  // Cutting 14:37:25 to 14:00:00 keeps the result equal within the hour.
  const date = localText(now, athlete.timeZone).replace(/:\d\d:\d\d/, ":00:00");
  const today = account.activities.find(
    (activity) => isTracking(activity) && activity.start_datetime_user.slice(0, 10) === date.slice(0, 10),
  );
  const { activity_class = 50 } = account.profile.user_metrics;
  // A score of 0 does not count. Without a tracking day for today, guidance starts from 0.
  const hasScore = account.activities.some(({ aggregates }) => aggregates.activity_score);
  account.guidance = hasScore
    ? guidanceFor(today?.aggregates.activity_score ?? 0, activity_class, date)
    : null;
}

export function renewStanding(account: Account, owner: Owner, now: number) {
  account.rankings = rankingsOf(account.activities);
  addWeeks(account, owner);
  renewGuidance(account, owner, now);
}
