/*
 * Shows users to each other and lets them become friends or part. Every route starts from the
 * people whom the signed-in user may know of, and narrows them down by relation or by whether
 * their data are open. Somebody outside that circle is answered as not found, just like an id that
 * does not exist. The links in an answer carry the relation, and following one with the right
 * method asks, accepts or parts through change.
 */
import {
  type Account,
  detailsOf,
  isKnownTo,
  isOpenTo,
  isTracking,
  type Relation,
  relationOf,
  shownToOthers,
} from "../account";
import { change } from "../changes";
import { tracePicture } from "../pictures/tracePicture";
import { done, json, notFound, png, Refusal } from "../server/answers";
import { type SignedCall, signedIn } from "../server/routes";
import { withSharedLink } from "./activities";

const API = "/service/webapi/v2";
/**
 * Applies to the whole feed, not to each person in it.
 */
const FEED_LENGTH = 50;

/** Earlier versions have stored names that are no texts. */
const shownName = ({ profile: { nickname, first_name } }: Account) =>
  [nickname, first_name].find((name) => name && typeof name === "string");

/** The links tell how the other user is related to the signed-in one. */
const userSeenBy = (account: Account) => (person: Account) => {
  const { opaque_id: id, home_location } = person.profile;
  const nickname = shownName(person);
  // Seen from the signed-in user, so the same person can get different links for different
  // viewers.
  const relation = relationOf(account, person);
  // A relation of "friend" and an id of "ab12" give a field "friend" whose path ends in
  // /friend/ab12. For the user's own account this is false, and spreading false adds no field.
  const relationship = relation !== "self" && { [relation]: `${API}/${relation}/${id}` };
  // Somebody known but not open is shown by name and relation alone, without location, friends or
  // activities.
  if (!isOpenTo(account, person)) return { nickname, links: { ...relationship } };
  return {
    nickname,
    location: home_location && {
      municipality: home_location.municipality,
      country_subdivision: home_location.country_subdivision,
    },
    links: {
      ...relationship,
      friends: `${API}/users/${id}/friends`,
      activities: `${API}/users/${id}/activity_feed`,
    },
  };
};

/** Everybody whom the signed-in user may know of. */
const peopleAround = ({ account, service }: SignedCall) =>
  service.accounts.filter((person) => isKnownTo(account, person));

/**
 * Searches the known people instead of all accounts, so the answer does not reveal that a hidden
 * account exists.
 */
function personOf(call: SignedCall): Account {
  const person = peopleAround(call).find(({ profile }) => profile.opaque_id === call.params.id);
  if (!person) throw new Refusal(notFound);
  return person;
}

/**
 * Stricter than personOf: being known is not enough, as after a request that has not been accepted
 * yet. Routes that show friends or activities need this one.
 */
function openPersonOf(call: SignedCall): Account {
  const person = personOf(call);
  if (!isOpenTo(call.account, person)) throw new Refusal(notFound);
  return person;
}

/**
 * The friends are those of the given person, but limited to people the signed-in user may know of.
 * A hidden friend is therefore missing from the list.
 */
const friendsOf = (person: Account, call: SignedCall) =>
  peopleAround(call).filter((other) => relationOf(person, other) === "friend");

/**
 * Sorts the activities of all people together, newest first, before cutting. With 40 each from two
 * friends, the 50 latest of the 80 remain, however they are divided.
 */
const feedOf = (people: Account[], call: SignedCall) =>
  people
    .flatMap((person) =>
      shownToOthers(person).map((activity) => ({
        activity: withSharedLink(activity, call),
        user: userSeenBy(call.account)(person),
      })),
    )
    .sort((a, b) => Date.parse(b.activity.start_datetime) - Date.parse(a.activity.start_datetime))
    .slice(0, FEED_LENGTH);

/** Refuses the change if the relation is no longer the one that the link names. */
const relate = (from: Relation, kind: "asked" | "parted") => (call: SignedCall) => {
  const person = personOf(call);
  // Following a link twice fails the second time, since the relation has changed by then, and
  // nothing is stored.
  if (relationOf(call.account, person) !== from) return notFound;
  change(call, kind, person.profile.opaque_id);
  return done;
};

/**
 * Serves the links of all four relations and does not compare the relation with the path, so an
 * old link still shows the user with the current one.
 */
const user = (call: SignedCall) => json(userSeenBy(call.account)(personOf(call)));

function activityDetails(call: SignedCall) {
  const person = openPersonOf(call);
  const activity = person.activities.find(({ id }) => id === Number(call.params.activity));
  // A tracked day is treated like a missing activity. Somebody who is not open has already been
  // refused above.
  return activity && !isTracking(activity) ? detailsOf(person, activity.id) : undefined;
}

export const socialRoutes = signedIn({
  "GET /service/webapi/v2/search/users": (call) => {
    // An empty search gives no one; without that rule it would give everybody with a name, because
    // each text includes the empty one.
    const wanted = (call.url.searchParams.get("nickname") ?? "").trim().toLowerCase();
    // Somebody without a usable name gives undefined here and is filtered out.
    const hasName = (person: Account) => shownName(person)?.toLowerCase().includes(wanted);
    return json(wanted ? peopleAround(call).filter(hasName).map(userSeenBy(call.account)) : []);
  },

  "GET /service/webapi/v2/friends": (call) =>
    json(friendsOf(call.account, call).map(userSeenBy(call.account))),
  "GET /service/webapi/v2/users/:id/friends": (call) =>
    json(friendsOf(openPersonOf(call), call).map(userSeenBy(call.account))),

  "GET /service/webapi/v2/activity_feed": (call) => json(feedOf(friendsOf(call.account, call), call)),
  "GET /service/webapi/v2/users/:id/activity_feed": (call) => json(feedOf([openPersonOf(call)], call)),
  "GET /service/webapi/v2/users/:id/activity/:activity": (call) => {
    const details = activityDetails(call);
    return details ? json(details) : notFound;
  },
  "GET /service/webapi/v2/users/:id/activity/:activity/image": (call) => {
    // Tracked days and unknown activities have no details, so no time series reaches the drawing.
    const drawn = tracePicture(activityDetails(call)?.time_series, call.url.searchParams);
    return drawn ? png(drawn) : notFound;
  },

  "GET /service/webapi/v2/notification": (call) =>
    json(
      peopleAround(call)
        .filter((person) => relationOf(call.account, person) === "received_friend_request")
        .map((person) => ({ type: "FRIEND_REQUEST", data: { user: userSeenBy(call.account)(person) } })),
    ),

  "GET /service/webapi/v2/friend/:id": user,
  "GET /service/webapi/v2/friend_request/:id": user,
  "GET /service/webapi/v2/received_friend_request/:id": user,
  "GET /service/webapi/v2/sent_friend_request/:id": user,

  "PUT /service/webapi/v2/friend_request/:id": relate("friend_request", "asked"),
  "POST /service/webapi/v2/received_friend_request/:id": relate("received_friend_request", "asked"),
  "DELETE /service/webapi/v2/friend/:id": relate("friend", "parted"),
});
