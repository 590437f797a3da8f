/*
 * Follows the user's state and, while someone is signed in, observes the shared activity list.
 * Each delivered list starts a round that walks through its first entries and asks the service for
 * those details that the store lacks. The size of the details cache sets how many entries a round
 * considers.
 */
import { splashScreen } from "#phone/splash";
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { taggedLog } from "../Native/Log";
import type { Query } from "../Queries/Query";
import type { ActivityRecord } from "../Records/ActivityRecord";
import { isTrackingActivity } from "./activityTypes";

const { debug } = taggedLog("StorePolicyManagerImpl");

/** Fetches the details of the newest activities before anybody opens them. */
export class StorePolicyManager extends BaseComponent {
  private userIsLoggedIn = false;
  private activities: Query<ActivityRecord[]> | null = null;

  override async start() {
    await splashScreen.gone();
    const app = this.getApp();
    // Without room for at least two details no query is made, and the optional calls in
    // followUser() then do nothing.
    if (this.wantedDetails() > 0) this.activities = app.getActivityManager().queryActivities();
    app
      .getUserManager()
      .query()
      .observe({ changed: ({ loginState }) => this.followUser(loginState.status === "loggedIn") });
  }

  private followUser(isLoggedIn: boolean) {
    // Lets only changes through. Otherwise a repeated report of the same state would add another
    // observer.
    if (isLoggedIn === this.userIsLoggedIn) return;
    this.userIsLoggedIn = isLoggedIn;
    if (isLoggedIn) this.activities?.observe({ changed: (list) => void this.prefetch(list) });
    else this.activities?.close();
  }

  private async prefetch(activities: ActivityRecord[]) {
    // Tracking records are dropped before the cut, so they use up none of the places.
    const newest = activities
      .filter((activity) => !isTrackingActivity(activity))
      .slice(0, this.wantedDetails());
    if (newest.length === 0) return;
    debug(`Will try to pre-fetch details for ${newest.map(({ id }) => id).join(",")}`);
    // One request at a time: the next begins when the last has completed.
    for (const { links } of newest) await this.prefetchDetails(links.self);
  }

  private async prefetchDetails(link: string) {
    const skip = (reason: string) => debug(`Skipped pre-fetching details for ${link} ${reason}`);
    if (!this.userIsLoggedIn) return skip("as user not logged in");
    const isStored = await this.collection().contains(link);
    // Asked again because the user may have signed out during the look into the store.
    if (isStored || !this.userIsLoggedIn) return skip("as it's already present");
    debug(`Pre-fetching details for ${link}`);
    await this.getApp().getWebConnector().syncActivityDetailsAsync(link);
  }

  /** Half of what the store can hold. The other half is left for older activities that the user opens. */
  private wantedDetails() {
    // A size of 25 gives 12; a missing size counts as 0.
    return Math.floor((this.collection().getCacheSize() ?? 0) / 2);
  }

  private collection() {
    return this.getApp().getStoreManager().getCollection("activityDetails");
  }
}

export const newStorePolicyManager = ({ app }: Pick<ComponentParts, "app">) =>
  new StorePolicyManager({ app, identifier: "storepolicymanager" });
