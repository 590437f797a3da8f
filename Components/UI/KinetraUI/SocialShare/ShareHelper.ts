import { type AppImpl, Log, SocialShareModule, taggedLog } from "@framework";
import { requestGallery } from "./galleryAccess";

const { debug } = taggedLog("ShareHelper");

/** Shares a picture of a view through the phone's share sheet. */
export class ShareHelper {
  private readonly app: AppImpl;

  constructor({ app }: { app: AppImpl }) {
    if (!app) throw new Error("ShareHelper: app parameter is required");
    this.app = app;
  }

  /** Completes when the share sheet is closed, even if nothing was shared. */
  async shareImage(view: unknown) {
    if (!(await requestGallery(this.app))) return;
    const { userAgent } = this.app.getWebConnector().getWebConfig();
    const isShared = await SocialShareModule.share(view, "", userAgent, "", "").catch((error: unknown) => {
      debug(`share() failed with error ${Log.inspect(error)}`);
      return false;
    });
    if (isShared)
      this.app.getAnalytics().trackEventDetails("SocialSharing", "Completed", { label: "Image", value: 0 });
  }
}
