/*
 * Shows another user's profile and runs the friendship action that fits the relationship. Four
 * queries are followed: the person, their friends, their feed and the friend action. A press
 * starts the action; its end leads to a message and a new request for the person, and the
 * refreshed record makes follow() open all four again. The flags for acting and refreshing turn a
 * stream of statuses into single "has just ended" events.
 */
import {
  type AppImpl,
  type FeedDocument,
  Log,
  newKinetraActivityDocument,
  ofKnownSport,
  REQUEST_NOT_FOUND_FAILURE,
  type SocialUserRecord,
} from "@framework";
import { BasePresenter } from "@ui/Binding/BasePresenter";
import { OpenQueries } from "@ui/Binding/OpenQueries";
import { getUi } from "@ui/getUi";
import { Alert } from "react-native";
import { friendActions } from "./friendActions";
import type { KinetraSocialProfileProps } from "./KinetraSocialProfileView";

const TAG = "KinetraSocialProfileOtherPresenter";

type Parts = { app: AppImpl; user: SocialUserRecord; opaqueId: string };

/** Another user's profile, with a button to ask for, accept or end the friendship. */
export class KinetraSocialProfileOtherPresenter extends BasePresenter<KinetraSocialProfileProps> {
  static override readonly missingApp = `${TAG}App parameter is required!`;
  private readonly opaqueId: string;
  private user: SocialUserRecord;
  /**
   * Undefined until the first answer, which keeps the counter of friends off the page.
   */
  private friends: SocialUserRecord[] | undefined;
  private activityFeed: FeedDocument[] = [];
  /** Also true while another page that shows the same person acts. */
  private isActing = false;
  /**
   * True if the action was started from this page. Only then does its end bring up a message here.
   */
  private hasPressed = false;
  /**
   * Stays true after the first action ended here. It makes later refreshes show the progress
   * overlay, while the loading on opening the page does not.
   */
  private hasActed = false;
  private isRefreshing = false;
  /** These depend on the links between the two users. When the links change, they are opened again. */
  private readonly linked = new OpenQueries();

  constructor({ app, user, opaqueId }: Parts) {
    super({ app });
    this.user = user;
    // An empty id is replaced too, not just a missing one.
    this.opaqueId = opaqueId || app.getSocialManager().getOpaqueId(user);
  }

  presentedData(): KinetraSocialProfileProps {
    const { app, user, friends, activityFeed } = this;
    const localizer = app.getLocalizer();
    const social = app.getSocialManager();
    return {
      fullname: user.nickname,
      location: social.getLocationString(user.location),
      opaqueId: this.opaqueId,
      numberOfFriends: friends && String(friends.length),
      friendsText: friends && localizer.getNounForm(friends.length, "friend"),
      relationshipText: this.relationshipText(),
      onPressRelationship: this.act,
      // The counter is drawn only with a friendsText, so `friends` is set by the time it can be
      // pressed.
      onPressFriends: () => getUi(app).startScreen("KinetraSocialFriendsView", { friends }),
      onBack: () => getUi(app).exitScreen(),
      isInProgress: this.isActing || (this.hasActed && this.isRefreshing),
      activityFeed,
      createCardViewForDocument: this.createCard,
    };
  }

  protected override onBound() {
    this.follow();
    this.queries.followNetwork(this.fetch);
    this.fetch();
  }

  /** Who leaves meanwhile is still told how it went. */
  protected override onReleased() {
    this.linked.closeAll();
    // Only the action is followed again. With the view gone, followAction() closes the query
    // itself once the action is over.
    if (this.isActing && this.hasPressed) this.followAction();
  }

  private readonly fetch = () => {
    const social = this.app.getSocialManager();
    social.getFriends(this.user);
    social.getActivityFeed(this.user);
    social.getUser(this.user); // a list may have been loaded before the two users became friends
  };

  /**
   * Undefined leaves the button out, as for a record without links.
   */
  private relationshipText() {
    if (!this.user.links) return undefined;
    const strings = this.app.strings();
    const relationship = this.app.getSocialManager().getRelationship(this.user);
    if (relationship === "sent_friend_request") return strings.social__following_friend_button_text;
    const action = friendActions[relationship];
    return action && strings[action.label];
  }

  private readonly act = () => {
    const social = this.app.getSocialManager();
    const action = friendActions[social.getRelationship(this.user)];
    // A second press is ignored while an action runs, wherever that action was started.
    if (this.isActing || !action) return;
    this.hasPressed = true;
    action.run(social, this.user);
  };

  private readonly createCard = (document: FeedDocument) =>
    getUi(this.app).getResolver().resolveLatestCard(document);

  /**
   * Runs on binding and again for each refreshed record. The flags restart at false, so a finished
   * status from a newly opened query does not count as an end; otherwise onRefreshed() and
   * follow() could call each other without stopping.
   */
  private follow() {
    const { app, user, linked } = this;
    const social = app.getSocialManager();
    linked.closeAll();
    this.isActing = false;
    this.isRefreshing = false;
    this.followAction();
    linked.follow(social.queryUser(user), ({ status, error, response }) => {
      if (!status) return;
      // True only on the step out of "inProgress": the statuses idle, inProgress, idle give false,
      // false, true.
      const hasEnded = this.isRefreshing && status !== "inProgress";
      this.isRefreshing = status === "inProgress";
      const isHidden = error?.code === REQUEST_NOT_FOUND_FAILURE.code;
      // A person who is not found is reduced to the nickname. Without links the relationship
      // button disappears as well.
      const current = isHidden ? { nickname: user.nickname } : response;
      // No new record is taken during an action, because follow() would reset isActing and the end
      // of the action would be missed.
      if (hasEnded && current && !this.isActing) this.onRefreshed(current);
      if (error && Log.D) Log.d(TAG, `getUser() failed: ${Log.inspect(error)}`);
      this.present();
    });
    linked.follow(social.queryFriends(user), ({ status, response }) => {
      if (status !== "idle" || !response) return;
      this.friends = response;
      this.present();
    });
    linked.follow(social.queryActivityFeed(user), ({ status, response }) => {
      if (status !== "idle" || !response) return;
      // An activity for which ofKnownSport() returns nothing becomes an empty array, which flatMap
      // drops from the feed.
      this.activityFeed = response.flatMap(({ activity, user: owner }) => {
        const known = ofKnownSport(activity);
        return known ? [newKinetraActivityDocument(known, { owner })] : [];
      });
      this.present();
    });
  }

  private followAction() {
    const { app, user, linked } = this;
    linked.follow(app.getSocialManager().queryFriendActions(user), ({ status }) => {
      // Without a view there is nobody else to close the query. The callback still goes on, so a
      // press made before leaving gets its message.
      if (!this.view && status !== "inProgress") linked.closeAll();
      if (!status) return;
      const hasEnded = this.isActing && status !== "inProgress";
      this.isActing = status === "inProgress";
      // Takes the action's progress off the page before the message appears.
      this.present();
      if (hasEnded) this.onActed(status === "idle");
    });
  }

  private onActed(isDone: boolean) {
    const { app, user, hasPressed } = this;
    const social = app.getSocialManager();
    this.hasPressed = false;
    // The action came from another page, so this one just fetches the changed person and shows no
    // message.
    if (!hasPressed) return social.getUser(user);
    const strings = app.strings();
    // follow() takes no new record while acting, so this reads the same record that act() used,
    // and the message fits the action that was run.
    const relationship = social.getRelationship(user);
    const action = friendActions[relationship];
    if (!action) return;
    this.hasActed = true;
    const title = isDone ? strings.social__request_success_title : strings.social__request_failed_title;
    const message = strings[isDone ? action.success : action.failure];
    Alert.alert(title, app.getLocalizer().substituteKey(message, "user", user.nickname ?? ""), [
      { text: strings.ok_button },
    ]);
    // After a friendship has been ended the page closes. In the other cases it stays and asks for
    // the person again, which leads to onRefreshed().
    if (isDone && relationship === "friend") getUi(app).exitScreenOf(this);
    else social.getUser(user);
    void social.sync();
  }

  private onRefreshed(user: SocialUserRecord) {
    const social = this.app.getSocialManager();
    // Compared before `user` is replaced. Two missing links count as equal, and then the friends
    // and the feed stay in place without flicker.
    const isAsOpen = user.links?.activities === this.user.links?.activities;
    this.user = user;
    this.follow();
    social.getFriends(user);
    if (isAsOpen) return;
    // The activities link is a different one, so the old content is dropped until new answers
    // come. The query callback that called this method presents afterwards.
    this.friends = undefined;
    this.activityFeed = [];
    social.getActivityFeed(user);
  }
}
