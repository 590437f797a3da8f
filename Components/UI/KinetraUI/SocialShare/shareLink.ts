/*
 * Shares an activity's web address with the texts from `shareTexts`, and records the share in
 * analytics only if the module reports that it took place.
 */
import { type ActivityRecord, type AppImpl, Log, SocialShareModule, taggedLog } from "@framework";
import { shareTexts } from "./shareTexts";

const { debug } = taggedLog("SharePresenter");

/** Opens the phone's share dialog with the address of the activity's web page. */
export async function shareLink(app: AppImpl, activity: ActivityRecord) {
  const { title, body } = shareTexts(app, activity);
  const { userAgent } = app.getWebConnector().getWebConfig();
  const sharing = SocialShareModule.shareLink(activity.links.share ?? "", body, userAgent, title);
  // A rejected share is logged and counts as not shared, so the caller gets no error from it.
  const isShared = await sharing.catch((error: unknown) => {
    debug(`share() failed with error ${Log.inspect(error)}`);
    return false;
  });
  if (isShared)
    app.getAnalytics().trackEventDetails("SocialSharing", "Completed", { label: "URL", value: 0 });
}
