import type { Account, Person, Relation } from "../account";
import { change } from "../changes";
import { done, json, notFound, Refusal } from "../server/answers";
import { type SignedCall, signedIn } from "../server/routes";

const API = "/service/webapi/v2";
const FEED_LENGTH = 50;

/** A person's links tell how the account's owner stands to them. */
const userOf = ({ opaque_id: id, nickname, location, relation }: Person) => ({
  nickname,
  location,
  links: {
    ...(relation !== "self" && { [relation]: `${API}/${relation}/${id}` }),
    friends: `${API}/users/${id}/friends`,
    activities: `${API}/users/${id}/activity_feed`,
  },
});

function personOf({ account, params }: SignedCall): Person {
  const person = account.people.find(({ opaque_id }) => opaque_id === params.id);
  if (!person) throw new Refusal(notFound);
  return person;
}

const friendsOf = ({ people }: Account, { friends }: Person) =>
  people.filter(({ opaque_id }) => friends.includes(opaque_id));

const feedOf = (people: Person[]) =>
  people
    .flatMap((person) => person.activities.map((activity) => ({ activity, user: userOf(person) })))
    .sort((a, b) => Date.parse(b.activity.start_datetime) - Date.parse(a.activity.start_datetime))
    .slice(0, FEED_LENGTH);

/** Asking, accepting and parting are possible only from the relation that the link names. */
const relate = (from: Relation, to: Relation) => (call: SignedCall) => {
  const person = personOf(call);
  if (person.relation !== from) return notFound;
  change(call, "relation", { id: person.opaque_id, to });
  return done;
};

const user = (call: SignedCall) => json(userOf(personOf(call)));
const ofRelation = ({ people }: Account, relation: Relation) =>
  people.filter((person) => person.relation === relation);

export const socialRoutes = signedIn({
  "GET /service/webapi/v2/search/users": ({ account, url }) => {
    const wanted = (url.searchParams.get("nickname") ?? "").trim().toLowerCase();
    const found = account.people.filter(({ nickname }) => nickname.toLowerCase().includes(wanted));
    return json(wanted ? found.map(userOf) : []);
  },

  "GET /service/webapi/v2/friends": ({ account }) => json(ofRelation(account, "friend").map(userOf)),
  "GET /service/webapi/v2/users/:id/friends": (call) =>
    json(friendsOf(call.account, personOf(call)).map(userOf)),

  "GET /service/webapi/v2/activity_feed": ({ account }) => json(feedOf(ofRelation(account, "friend"))),
  "GET /service/webapi/v2/users/:id/activity_feed": (call) => json(feedOf([personOf(call)])),

  "GET /service/webapi/v2/notification": ({ account }) =>
    json(
      ofRelation(account, "received_friend_request").map((person) => ({
        type: "FRIEND_REQUEST",
        data: { user: userOf(person) },
      })),
    ),

  "GET /service/webapi/v2/friend/:id": user,
  "GET /service/webapi/v2/friend_request/:id": user,
  "GET /service/webapi/v2/received_friend_request/:id": user,
  "GET /service/webapi/v2/sent_friend_request/:id": user,

  "PUT /service/webapi/v2/friend_request/:id": relate("friend_request", "sent_friend_request"),
  "POST /service/webapi/v2/received_friend_request/:id": relate("received_friend_request", "friend"),
  "DELETE /service/webapi/v2/friend/:id": relate("friend", "friend_request"),
});
