import { type ActivityRecord, type AppImpl, Log, SocialShareModule, taggedLog } from "@framework";

const { debug } = taggedLog("PagePresenter");

/** Shares the address of the activity's web page. */
export async function openShareSheet(app: AppImpl, { links, labels }: ActivityRecord) {
  const { userAgent } = app.getWebConnector().getWebConfig();
  const isShared = await SocialShareModule.shareLink(
    links.share ?? "",
    "",
    userAgent,
    labels?.name ?? "",
  ).catch((error: unknown) => {
    debug(`share() failed with error ${Log.inspect(error)}`);
    return false;
  });
  if (isShared)
    app.getAnalytics().trackEventDetails("SocialSharing", "Completed", { label: "URL", value: 0 });
}

export function shareLink(app: AppImpl, activity: ActivityRecord, label = "Activity") {
  app.getAnalytics().trackEventDetails("SocialSharing", "ShareLink", { label, value: 0 });
  return openShareSheet(app, activity);
}

export function shareActivity(app: AppImpl, activity: ActivityRecord) {
  const [category, action, label] = activity.round_id
    ? ["GolfDetails", "Share", "Share-initiated"]
    : ["SocialSharing", "ShareActivity", "Activity"];
  app.getAnalytics().trackEventDetails(category, action, { label, value: 0 });
  return openShareSheet(app, activity);
}
