import type { AppImpl } from "../Application/AppImpl";
import type { ProfilePatch, UserProfile } from "../Records/UserProfile";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";

/** The `activity_class` for each answer to the question how fit the user is. */
const ACTIVITY_CLASSES = [10, 30, 50, 70, 80, 90];

/** Sends to the account what the user chose on this phone before the profile had arrived. */
export class ProfileWriteBacks {
  private last: UserProfile | null = null;

  constructor(private readonly app: AppImpl) {}

  follow(profile: UserProfile) {
    if (profile === this.last) return;
    this.last = profile;
    const { user_prefs, user_metrics } = profile;
    if (user_prefs) void this.mergeAnonymousUsage(user_prefs.anonymous_upload_enabled === true);
    if (user_metrics && typeof user_metrics.activity_class !== "number") void this.writeFitnessLevel();
  }

  private async writeFitnessLevel() {
    const answer = await readItem(this.app, StoreManagerKeys.UserProvidedFitnessLevelIndex);
    if (typeof answer !== "number") return;
    this.updateSelf({ user_metrics: { activity_class: ACTIVITY_CLASSES[answer] ?? ACTIVITY_CLASSES[0] } });
  }

  /** The first time "on" wins, whether it was chosen here or in the account. After that the account decides. */
  private async mergeAnonymousUsage(webSetting: boolean) {
    const key = StoreManagerKeys.RespectAnonymousUsageDataWebSetting;
    if (await readItem(this.app, key)) {
      await this.app.setAnalyticsAndCrashlyticsEnabled(webSetting);
      return;
    }
    await this.app.getStoreManager().setItem(key, true);
    const isTrial = ["develop", "beta"].includes(this.app.getAppInfo().buildFlavor);
    if (isTrial || webSetting) await this.app.setAnalyticsAndCrashlyticsEnabled(true);
    if (webSetting && !isTrial) this.trackOn("WebSetting");
    else await this.requestAnonymousUsage();
  }

  private async requestAnonymousUsage() {
    if (!(await this.app.isAnalyticsAndCrashlyticsEnabled())) return;
    this.updateSelf({ user_prefs: { anonymous_upload_enabled: true } });
    this.trackOn("localSetting");
  }

  private trackOn(label: string) {
    this.app.getAnalytics().trackEventDetails("AnonymousUsageData", "On", { label, value: 0 });
  }

  private updateSelf(patch: ProfilePatch) {
    const connector = this.app.getWebConnector();
    if (connector.getStatus() === "loggedIn") connector.updateSelf(patch);
  }
}
