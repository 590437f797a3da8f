/*
 * Sends social requests through the web connector and lets others watch them. The methods that
 * send return no answer: it arrives through the matching query, which looks in the connector's
 * ongoing requests under the same key. Friend requests are different, as their list is kept here:
 * `sync` replaces it, and the observer set up in `start` empties it when nobody is signed in.
 */
import { BaseComponent, type ComponentParts } from "../Application/BaseComponent";
import { Log } from "../Native/Log";
import { newCollectionQuery } from "../Queries/CollectionQuery";
import { newCollectionQueryable } from "../Queries/CollectionQueryable";
import type { Query } from "../Queries/Query";
import { newQueryDecorator } from "../Queries/QueryDecorator";
import type {
  OngoingRequest,
  SocialAnswers,
  SocialRequestKey,
  SocialRequestType,
} from "../Web/WebConnectorState";
import { getOpaqueId, relationshipOf, type SocialLocation, type SocialUserRecord } from "./socialUsers";

type SocialQuery<Type extends SocialRequestType> = Query<Partial<OngoingRequest<SocialAnswers[Type]>>>;

/** The order of the fields matters: the web connector uses the JSON text of the key. */
const keyOf = <Type extends SocialRequestType>(type: Type, id: string): SocialRequestKey<Type> => ({
  id,
  scope: "social",
  type,
});

/** Friends, their activities and the search for other users. */
export class SocialManager extends BaseComponent {
  /**
   * A field with a plain function, so it can be handed on without its object, as in
   * `list.map(social.getOpaqueId)`.
   */
  readonly getOpaqueId = getOpaqueId;

  private friendRequests: SocialUserRecord[] = [];
  /**
   * Reads the field when it serves an observer, so a new list must be in place before `notify`.
   * Observers get a copy, and changing it leaves the kept list alone.
   */
  private readonly friendRequestSource = newCollectionQueryable<SocialUserRecord>((observer) =>
    observer.changed([...this.friendRequests]),
  );

  override start() {
    this.getApp()
      .getUserManager()
      .query()
      .observe({
        // Any status other than "loggedIn" empties the list, so one user's requests do not stay
        // for the next.
        changed: ({ loginState }) => loginState.status !== "loggedIn" && this.setFriendRequests([]),
      });
  }

  /**
   * Completes once the notifications are dealt with; friends and activities are only started and
   * go on by themselves. If the notifications fail, the former list stays and the other two are
   * still asked for.
   */
  async sync() {
    try {
      const notifications = await this.connector().getNotifications();
      // An entry of another type or without a user gives false or undefined, which turns into an
      // empty list and so vanishes.
      this.setFriendRequests(
        notifications.flatMap(({ type, data }) => (type === "FRIEND_REQUEST" && data?.user) || []),
      );
    } catch (error) {
      if (Log.P) Log.p("SocialManager", `Error syncing notifications: ${Log.inspect(error)}`);
    }
    this.getFriends();
    this.getActivityFeed();
  }

  getRelationship(user?: SocialUserRecord | null) {
    return relationshipOf(user).relationship;
  }

  getUserDisplayInfo(user: SocialUserRecord) {
    return {
      nickname: user.nickname,
      location: this.getLocationString(user.location),
      opaqueId: getOpaqueId(user),
    };
  }

  getLocationString(location?: SocialLocation | null): string {
    const { municipality, country_subdivision } = location ?? {};
    // A municipality alone is given as it is. A subdivision alone gives an empty text, as does a
    // missing location.
    if (!municipality || !country_subdivision) return municipality ?? "";
    const { substituteKey } = this.getApp().getLocalizer();
    const text = substituteKey(this.getApp().strings().display_location, "municipality", municipality);
    return substituteKey(text, "country_subdivision", country_subdivision);
  }

  /**
   * The text is also the id, so `queryUsers` finds this request only with exactly the same text.
   */
  getUsers(text: string) {
    void this.connector().getUsers(keyOf("search", text), text);
  }

  getFriends(user?: SocialUserRecord) {
    const { id, address } = listOf(user, "friends");
    if (id) void this.connector().getFriends(keyOf("getFriends", id), address);
  }

  getActivityFeed(user?: SocialUserRecord) {
    const { id, address } = listOf(user, "activities");
    if (id) void this.connector().getActivityFeed(keyOf("getActivityFeed", id), address);
  }

  getUser(user: SocialUserRecord) {
    const { link } = relationshipOf(user);
    if (link) void this.connector().getUser(keyOf("getUser", link), link);
  }

  /**
   * The three friend actions share the type "friendAction" and are told apart by their links.
   * Without its link an action sends nothing.
   */
  requestFriend({ links }: SocialUserRecord) {
    const link = links?.friend_request;
    if (link) void this.connector().requestFriend(keyOf("friendAction", link), link);
  }

  acceptFriend({ links }: SocialUserRecord) {
    const link = links?.received_friend_request;
    if (link) void this.connector().acceptFriend(keyOf("friendAction", link), link);
  }

  deleteFriend({ links }: SocialUserRecord) {
    const link = links?.friend;
    if (link) void this.connector().deleteFriend(keyOf("friendAction", link), link);
  }

  queryUsers(text: string) {
    return this.queryRequest("search", text);
  }

  queryFriends(user?: SocialUserRecord) {
    return this.queryIfAny("getFriends", listOf(user, "friends").id);
  }

  queryActivityFeed(user?: SocialUserRecord) {
    return this.queryIfAny("getActivityFeed", listOf(user, "activities").id);
  }

  queryUser(user: SocialUserRecord) {
    return this.queryIfAny("getUser", relationshipOf(user).link);
  }

  queryFriendActions(user: SocialUserRecord) {
    return this.queryIfAny("friendAction", relationshipOf(user).link);
  }

  queryFriendRequests(): Query<SocialUserRecord[]> {
    return newCollectionQuery(this.friendRequestSource, {}, {});
  }

  /**
   * Null means that there is nothing to watch. An empty id also keeps `getFriends`,
   * `getActivityFeed` and `getUser` from sending anything.
   */
  private queryIfAny<Type extends SocialRequestType>(type: Type, id: string) {
    return id ? this.queryRequest(type, id) : null;
  }

  /** Delivers an empty record if there is no such request. */
  private queryRequest<Type extends SocialRequestType>(type: Type, id: string): SocialQuery<Type> {
    // For the user's own friends this is
    // {"id":"current_user","scope":"social","type":"getFriends"}.
    const key = JSON.stringify(keyOf(type, id));
    return newQueryDecorator(
      this.connector().query(),
      ({ ongoingRequests }) => ongoingRequests[key] as OngoingRequest<SocialAnswers[Type]> | undefined,
    );
  }

  private setFriendRequests(users: SocialUserRecord[]) {
    this.friendRequests = users;
    this.friendRequestSource.notify();
  }

  private connector() {
    return this.getApp().getWebConnector();
  }
}

/** The signed-in user's own lists have no link. */
function listOf(user: SocialUserRecord | undefined, link: "friends" | "activities") {
  // No user at all and a record that proves to be the user's own get the same id, so they share
  // one request.
  if (!user || relationshipOf(user).relationship === "me") return { id: "current_user", address: "" };
  const address = user.links?.[link] ?? "";
  return { id: address, address };
}

export const newSocialManager = ({ app }: Pick<ComponentParts, "app">) =>
  new SocialManager({ app, identifier: "socialmanager" });
