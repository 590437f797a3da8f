/*
 * Runs the social manager against a started service with a user who signs in, and checks what its
 * queries deliver and how the service then relates the accounts. The tests share the service;
 * before each one its faults are cleared and the phone is emptied. `startSocial` records the
 * friend requests, and `outcome` turns a watched request into a promise.
 */
import { startService } from "@service";
import { type Relation, relationOf } from "@service/account";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { substituteKey } from "../Localization/placeholders";
import strings from "../Localization/strings/en.json";
import type { Query } from "../Queries/Query";
import { emptyTestPhone } from "../Store/emptyTestPhone";
import { startTestUser } from "../User/startTestUser";
import type { OngoingRequest } from "../Web/WebConnectorState";
import { newSocialManager } from "./SocialManager";
import type { SocialUserRecord } from "./socialUsers";

const PASSWORD = "sample-password";
const service = await startService({
  port: 0,
  settings: { password: PASSWORD, activities: 5, faults: [] },
});
afterAll(() => service.close());
const [account] = service.accounts;
/**
 * Looks the relation up at the moment of the call, so it has to be called before a test changes
 * that relation.
 */
const withRelation = (relation: Relation) =>
  service.accounts.find((person) => relationOf(account, person) === relation)!;

beforeEach(async () => {
  service.control({ faults: [] });
  await emptyTestPhone();
});

async function startSocial() {
  const run = startTestUser(service.url);
  const app = Object.assign(run.app, { strings: () => strings, getLocalizer: () => ({ substituteKey }) });
  const social = newSocialManager({ app });
  // The manager starts and the list is observed before the sign-in, so that what follows the
  // sign-in is recorded too. `requests()` gives the names in the latest list, or undefined if none
  // came.
  social.start();
  const requests: SocialUserRecord[][] = [];
  social.queryFriendRequests().observe({ changed: (list) => void requests.push(list) });
  await run.signIn(account.profile, PASSWORD);
  return { ...run, social, requests: () => requests.at(-1)?.map(({ nickname }) => nickname) };
}

/** Observes a request, starts it and completes with its last state. */
function outcome<Answer>(query: Query<Partial<OngoingRequest<Answer>>> | null, start: () => void) {
  return new Promise<Partial<OngoingRequest<Answer>>>((resolve) => {
    // A state without a status counts as still running, since there is only an empty record before
    // the start. Any other status ends the wait, a failure too, and a null query rejects the
    // promise.
    query!.observe({ changed: (state) => (state.status ?? "inProgress") !== "inProgress" && resolve(state) });
    start();
  });
}

test("a friend is found, asked and shown; whoever asked is accepted; a sign-out forgets who asks", async () => {
  const { social, requests, users, untilStatus } = await startSocial();
  const stranger = withRelation("friend_request");
  const { nickname = "", opaque_id } = stranger.profile;
  const asking = withRelation("received_friend_request").profile;
  await social.sync();
  expect(requests()).toContain(asking.nickname);

  const found = await outcome(social.queryUsers(nickname), () => social.getUsers(nickname));
  const [user] = found.response!;
  expect([social.getRelationship(user), social.getOpaqueId(user)]).toEqual(["none", opaque_id]);
  // For the relationship "none" the query follows the `friend_request` link, which `requestFriend`
  // uses as well, so both meet under one key.
  await outcome(social.queryFriendActions(user), () => social.requestFriend(user));
  expect(relationOf(account, stranger)).toBe("sent_friend_request");

  const list = await outcome(social.queryUsers(asking.nickname!), () => social.getUsers(asking.nickname!));
  const [other] = list.response!;
  await outcome(social.queryFriendActions(other), () => social.acceptFriend(other));
  const friends = await outcome(social.queryFriends(), () => social.getFriends());
  expect(friends.response?.map(social.getOpaqueId)).toContain(asking.opaque_id);

  // Accepting does not touch the list of requests, so it takes another sync for the name to go.
  await social.sync();
  expect(requests()).not.toContain(asking.nickname);
  users.logout();
  await untilStatus("loggedOut");
  expect(requests()).toEqual([]);
});

test("notifications that fail leave the list as it was and do not hold back friends and their activities", async () => {
  const { social, requests, connector } = await startSocial();
  await social.sync();
  const before = requests();
  // The spies come after the first sync, so they count only the calls of the one whose
  // notifications fail.
  const asked = [vi.spyOn(connector, "getFriends"), vi.spyOn(connector, "getActivityFeed")];
  service.control({ faults: [{ path: "/service/webapi/v2/notification", effect: "fail" }] });
  await social.sync();
  expect(requests()).toEqual(before);
  for (const one of asked) expect(one).toHaveBeenCalledTimes(1);
});

test("friend requests that come after a sign-out do not touch those of the next sign-in", async () => {
  const { social, requests, users, untilStatus, signIn } = await startSocial();
  // Holds back one answer only, so the second sync can finish while `late` is still under way.
  service.control({ faults: [{ path: "/service/webapi/v2/notification", delay: 300, times: 1 }] });
  const late = social.sync();
  users.logout();
  await untilStatus("loggedOut");
  await signIn(account.profile, PASSWORD);
  await social.sync();
  const own = requests();
  // Two empty lists would be equal as well and prove nothing.
  expect(own).not.toHaveLength(0);
  await late;
  expect(requests()).toEqual(own);
});

test("the links between two users tell how they stand, and what can be asked", async () => {
  const { social } = await startSocial();
  // A received request is looked for before a friend, so that link wins. There is no `friends`
  // link, which is why `queryFriends` gives null below.
  const both = { links: { friend: "/friend/7", received_friend_request: "/asked/7" } };
  expect(social.getRelationship(both)).toBe("received_friend_request");
  expect(social.getRelationship({ links: { friends: "/users/1/friends" } })).toBe("me");
  expect(social.getRelationship({})).toBe("none");
  expect(social.queryUser({})).toBeNull();
  expect(social.queryFriends(both)).toBeNull();
  expect(social.getOpaqueId({ links: { friend: "/friend/" } })).toBe("");
});

// A municipality can stand alone, while a subdivision without one gives an empty text.
test.each([
  [{ municipality: "Zwolle", country_subdivision: "Overijssel" }, "Zwolle, Overijssel"],
  [{ municipality: "Zwolle" }, "Zwolle"],
  [{ country_subdivision: "Overijssel" }, ""],
  [null, ""],
])("the place %o reads %s", async (location, text) => {
  const { social } = await startSocial();
  expect(social.getUserDisplayInfo({ nickname: "robin", location }).location).toBe(text);
});
