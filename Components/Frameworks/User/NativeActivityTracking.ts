/*
 * Has a native module export the health store's data, and syncs the activities when the module
 * reports a completed upload. The user's choice lives in the store and, as `isTrackingEnabled`, in
 * memory, where `sync` sets it from the stored one. Before each export the module is given the
 * token, the user agent and the URLs. Trouble with the health store turns the choice off, while
 * trouble with the service leaves it on.
 */
import { reachability } from "#phone/reachability";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { Log, taggedLog } from "../Native/Log";
import { NativeActivityTrackingModule } from "../Native/NativeActivityTrackingModule";
import { onNativeEvent } from "../Native/nativeEvents";
import { readItem } from "../Store/readItem";
import { StoreManagerKeys } from "../Store/StoreManagerKeys";
import { isWebFailure } from "../Web/WebFailure";
import type { UserRecord } from "./UserRecord";

const { log } = taggedLog("NativeActivityTrackingImpl");

/** Sends the data of the phone's health store to the account, if the user wants that. */
export class NativeActivityTrackingImpl extends BaseComponent {
  private isTrackingEnabled = false;
  private userRecord: UserRecord | null = null;

  override start() {
    onNativeEvent("NativeActivityTrackingUploadCompleteEvent", () =>
      this.getApp().getActivityManager().sync(false),
    );
    this.getApp()
      .getUserManager()
      .query()
      .observe({
        changed: (record) => {
          this.userRecord = record;
          // Changes the value in memory as soon as a sign-out begins; the stored one is not
          // touched here.
          if (record.loginState.status === "loggingOut") this.isTrackingEnabled = false;
        },
      });
  }

  async sync() {
    const isOn = await readItem(this.getApp(), StoreManagerKeys.NativeActivityTrackingEnabled);
    // An item that is missing, unreadable or false ends the sync here and leaves the value in
    // memory as it was.
    if (isOn !== true) return;
    this.isTrackingEnabled = true;
    const canSend = await reachability.isConnected();
    // Without a network the export is not tried, so being offline cannot turn the choice off.
    if (canSend && !(await this.exportActivity())) await this.turnOff();
  }

  isNativeActivityTrackingAvailable() {
    return NativeActivityTrackingModule.isNativeActivityTrackingAvailable();
  }

  isNativeActivityTrackingEnabled() {
    return this.isTrackingEnabled;
  }

  /** Does not store the choice: the caller has to. */
  setIsNativeActivityTrackingEnabled(enabled: boolean) {
    this.isTrackingEnabled = enabled;
  }

  requestAuthorization() {
    return NativeActivityTrackingModule.requestAuthorization(this.email());
  }

  /** False if the health store cannot be read. If the service fails, the next sync tries again. */
  private async exportActivity() {
    try {
      if ((await this.isNativeActivityTrackingAvailable()) === false) {
        log("NativeActivityTrackingEnabled enabled but native tracking is not available");
        return false;
      }
      log("Preparing to sync");
      // True although nothing is sent: a missing sign-in says nothing against the health store, so
      // the choice stays on.
      if (!this.handOverSignIn()) return true;
      const connector = this.getApp().getWebConnector();
      const uploadUrl = await connector.getUploadActivityURL();
      NativeActivityTrackingModule.setUrls(uploadUrl, await connector.getSelfURL());
      log("Syncing");
      return await NativeActivityTrackingModule.startNativeActivityExport(this.email());
    } catch (error) {
      log(`Error while preparing to sync: ${Log.inspect(error)}`);
      // A web failure gives true and the choice stays on. Any other error, such as one from the
      // native export, gives false, and `sync` then turns it off.
      return isWebFailure(error);
    }
  }

  private handOverSignIn() {
    const connector = this.getApp().getWebConnector();
    const token = connector.getToken();
    const userAgent = token && connector.getWebConfig().userAgent;
    if (!token || !userAgent) {
      log("Set authorization params failed");
      return false;
    }
    log("Setting authorization params");
    NativeActivityTrackingModule.setAuthToken(token.token, token.token_type);
    NativeActivityTrackingModule.setUserAgent(userAgent);
    return true;
  }

  /**
   * Memory comes first, so that the tracking already reads as off while the store is still being
   * written.
   */
  private turnOff() {
    this.isTrackingEnabled = false;
    return this.getApp().getStoreManager().setItem(StoreManagerKeys.NativeActivityTrackingEnabled, false);
  }

  /**
   * Until a profile with an address is known, the native calls get a fixed text.
   */
  private email() {
    return this.userRecord?.profileInfo.content?.email ?? "unknown.email";
  }
}

export const newNativeActivityTracking = ({ app }: Pick<ComponentParts, "app">) =>
  new NativeActivityTrackingImpl({ app, identifier: "nativeActivityTracking" });
