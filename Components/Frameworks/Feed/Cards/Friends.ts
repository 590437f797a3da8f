/*
 * Shows a card for open friend requests and one document for each friend's activity. Two switches
 * control it: the "Social" configuration opens and closes the queries, and the login state
 * decides, together with it, whether `sync` does anything. Requests and dismissals are stored,
 * because a change in either means deciding again whether the request card is open. Activities are
 * passed straight on to the feed.
 */
import type { AppImpl } from "@framework/Application/AppImpl";
import { isEqual } from "@framework/Basics/isEqual";
import type { Query } from "@framework/Queries/Query";
import { ofKnownSport } from "@framework/Social/ofKnownSport";
import type { SocialManager } from "@framework/Social/SocialManager";
import type { ActivityFeedEntry, SocialUserRecord } from "@framework/Social/socialUsers";
import { AppState } from "react-native";
import type { DismissedCardEntry } from "../DismissedCardEntry";
import { newSocialKinetraActivityDocument } from "../Documents/activityDocuments";
import { newSocialDocument } from "../Documents/cardDocuments";
import { forgetDismissals, observeDismissedCards } from "../dismissedCards";
import type { ReplaceDocuments } from "../ReplaceDocuments";

/** Friend requests and friends' activities, while the "Social" feature is on. */
export class Friends {
  private isOn = false;
  private isSignedIn = false;
  private requests: SocialUserRecord[] = [];
  private dismissals: DismissedCardEntry[] = [];
  private requestQuery: Query<SocialUserRecord[]> | null = null;
  private activityQuery: ReturnType<SocialManager["queryActivityFeed"]> = null;

  constructor(
    private readonly app: AppImpl,
    private readonly replace: ReplaceDocuments,
  ) {}

  start() {
    const { app } = this;
    void observeDismissedCards(app, (dismissals) => {
      this.dismissals = dismissals;
      this.showRequests();
    });
    app
      .getConfigurationManager()
      .queryConfiguration("Social")
      .observe({ changed: ({ value }) => this.turn(value === true) });
    app
      .getUserManager()
      .query()
      .observe({ changed: ({ loginState }) => this.followUser(loginState.status === "loggedIn") });
    // Returning to the foreground fetches what friends did in the meantime.
    AppState.addEventListener("change", (state) => state === "active" && this.sync());
  }

  sync() {
    // The feature and the login can come in either order. Both `turn` and `followUser` call this,
    // and whichever comes second gets through.
    if (this.isOn && this.isSignedIn) void this.app.getSocialManager().sync();
  }

  private turn(isOn: boolean) {
    // The configuration may report the same value again. Without this check a second pair of
    // queries would open and the first would never be closed.
    if (isOn === this.isOn) return;
    this.isOn = isOn;
    if (!isOn) {
      this.requestQuery?.close();
      this.activityQuery?.close();
      // A closed query reports nothing more, so the cards must be emptied by hand.
      this.takeRequests([]);
      this.takeActivities([]);
      return;
    }
    const manager = this.app.getSocialManager();
    this.requestQuery = manager.queryFriendRequests();
    this.requestQuery.observe({ changed: (requests) => this.takeRequests(requests) });
    this.activityQuery = manager.queryActivityFeed();
    // The query itself may be null, and a report may lack a response. In that case the cards
    // already shown stay.
    this.activityQuery?.observe({ changed: ({ response }) => response && this.takeActivities(response) });
    this.sync();
  }

  private followUser(isSignedIn: boolean) {
    if (isSignedIn === this.isSignedIn) return;
    this.isSignedIn = isSignedIn;
    if (!isSignedIn) this.replace("social_sport_activity", []);
    else this.sync();
  }

  private takeRequests(requests: SocialUserRecord[]) {
    this.requests = requests;
    this.showRequests();
  }

  /** A dismissed card returns when somebody else sends a request. */
  private showRequests() {
    const { requests } = this;
    const dismissed = this.dismissals.filter(({ types }) => types === "social");
    // One dismissal must cover every current request. If [A, B] was dismissed, [A] stays hidden,
    // but [A, C] opens the card because C is unknown.
    const isDismissed = dismissed.some(({ friendRequests = [] }) =>
      requests.every((request) => friendRequests.some((known) => isEqual(known, request))),
    );
    // The length check is needed on its own: with no requests and no dismissals, `isDismissed` is
    // false.
    const isOpen = requests.length > 0 && !isDismissed;
    this.replace("social", isOpen ? [newSocialDocument({ friendRequests: requests })] : []);
    if (isOpen && dismissed.length > 0) forgetDismissals(this.app, "social");
  }

  private takeActivities(entries: ActivityFeedEntry[]) {
    const documents = entries.flatMap(({ activity, user: owner }) => {
      const known = ofKnownSport(activity);
      // Activities for which `ofKnownSport` returns nothing are left out of the feed.
      return known ? [newSocialKinetraActivityDocument(known, { owner })] : [];
    });
    this.replace("social_sport_activity", documents);
  }
}
