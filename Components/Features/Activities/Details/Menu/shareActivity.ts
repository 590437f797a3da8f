/*
 * Offers two ways to share an activity: its link, or the screen "ShareView", which receives the
 * whole record. Both report to analytics before they act.
 */
import type { ActivityRecord, AppImpl } from "@framework";
import { getUi } from "@ui/getUi";
import { shareLink } from "@ui/SocialShare/shareLink";

/** Shares the address of the activity's web page. */
export function shareAddress(app: AppImpl, activity: ActivityRecord, label = "Activity") {
  app.getAnalytics().trackEventDetails("SocialSharing", "ShareLink", { label, value: 0 });
  return shareLink(app, activity);
}

export function shareActivity(app: AppImpl, activityRecord: ActivityRecord) {
  // A `round_id` marks a round of golf, which is tracked under its own category.
  const [category, action, label] = activityRecord.round_id
    ? ["GolfDetails", "Share", "Share-initiated"]
    : ["SocialSharing", "ShareActivity", "Activity"];
  app.getAnalytics().trackEventDetails(category, action, { label, value: 0 });
  getUi(app).startScreen("ShareView", { activityRecord });
}
