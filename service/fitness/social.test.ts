/*
 * Checks friend requests and what users may see of each other, through real requests to a running
 * server. All tests share one service, so what one test changes is still there in the next. Some
 * tests set up accounts directly in memory and then look at the answers.
 */
import { afterAll, expect, test } from "vitest";
import { isTracking } from "../account";
import { startService } from "../index";
import { API, newTestClient, PASSWORD } from "../newTestClient";

const RUNNER = "runner@example.com";

const service = await startService({ port: 0, settings: { activities: 12, password: PASSWORD, faults: [] } });
afterAll(() => service.close());
const { send, tokenOf } = newTestClient(() => service.url);

test("accepting a request makes a friend, also through the old link", async () => {
  const token = await tokenOf(RUNNER);
  // Relies on the sample data, in which somebody has already asked the runner.
  const [{ data }] = await (await send(`${API}/notification`, { token })).json();
  const link = data.user.links.received_friend_request;
  await send(link, { method: "POST", token });
  // The link still names a received request, but the answer now carries a link for a friend.
  const { links } = await (await send(link, { token })).json();
  expect(Object.keys(links)).toEqual(["friend", "friends", "activities"]);
});

test("what one asks, the other finds; somebody private is found by friends only", async () => {
  const [runner, stranger] = [await tokenOf(RUNNER), await tokenOf("private@example.com")];
  const find = async (nickname: string, token: string) =>
    (await send(`${API}/search/users?nickname=${nickname}`, { token })).json();
  // Before any request, the private user is not found at all.
  expect(await find("jasmijn", runner)).toEqual([]);

  const [robin] = await find("robin", stranger);
  // The request makes the private user known to the runner, who can then find and accept it.
  await send(robin.links.friend_request, { method: "PUT", token: stranger });
  const notices = await (await send(`${API}/notification`, { token: runner })).json();
  // Chosen by nickname, because the runner may have other requests waiting.
  const { user } = notices.find(
    ({ data }: { data: { user: { nickname: string } } }) => data.user.nickname === "Jasmijn",
  ).data;
  await send(user.links.received_friend_request, { method: "POST", token: runner });

  const [friend] = await find("jasmijn", runner);
  const [{ activity }] = await (await send(friend.links.activities, { token: runner })).json();
  // The link in the feed must lead to an activity that a friend can open.
  expect((await send(activity.links.self, { token: runner })).status).toBe(200);
  await send(friend.links.friend, { method: "DELETE", token: runner });
  // The same link stops working once the friendship ends, as if there were no such activity.
  expect((await send(activity.links.self, { token: runner })).status).toBe(404);
});

test("who has no nickname is found and shown by the first name", async () => {
  const { profile } = service.accounts.find(({ profile }) => profile.email === "walker@example.com")!;
  // Set directly in the shared service, so it lasts for the tests below.
  profile.nickname = "";
  const token = await tokenOf(RUNNER);
  const found = await (await send(`${API}/search/users?nickname=lotte`, { token })).json();
  expect(found).toMatchObject([{ nickname: "Lotte" }]);
});

/**
 * Each pair tells first whether the viewer has asked the owner, then whether the owner has asked
 * the viewer.
 */
const STRANGERS = [false, false];
const ASKED = [true, false];
const ASKING = [false, true];
const FRIENDS = [true, true];

test.each([
  ["PUBLIC", STRANGERS, "all"],
  ["PUBLIC", ASKING, "all"],
  ["PRIVATE", STRANGERS, "nothing"],
  ["PRIVATE", ASKED, "name"],
  ["PRIVATE", ASKING, "name"],
  ["PRIVATE", FRIENDS, "all"],
] as const)("of somebody %s, with requests %o between the two, one sees: %s", async (level, asked, seen) => {
  const [viewer, owner] = ["no-height@example.com", "away@example.com"].map(
    (email) => service.accounts.find(({ profile }) => profile.email === email)!,
  );
  const { opaque_id, nickname } = owner.profile;
  owner.profile.profile_share_level = level;
  // Both lists are replaced for every row, so no row depends on the requests of an earlier one.
  viewer.asked = asked[0] ? [opaque_id] : [];
  owner.asked = asked[1] ? [viewer.profile.opaque_id] : [];

  const token = await tokenOf(viewer.profile.email);
  const [found] = await (await send(`${API}/search/users?nickname=${nickname}`, { token })).json();
  // Where nothing may be seen, the search gives no user, and both values are undefined. With the
  // name alone, the location is missing.
  expect([found?.nickname, found?.location?.municipality]).toEqual(
    { all: [nickname, "Amsterdam"], name: [nickname, undefined], nothing: [undefined, undefined] }[seen],
  );
  const run = owner.activities.find((activity) => !isTracking(activity))!;
  // A tracked day stays closed even to friends, which is why the last answer below is never ok.
  const day = owner.activities.find(isTracking)!;
  const paths = ["friends", "activity_feed", `activity/${run.id}`, `activity/${day.id}`];
  const answers = paths.map((path) => send(`${API}/users/${opaque_id}/${path}`, { token }));
  // The answers keep the order of the paths, whichever arrives first.
  const open = (await Promise.all(answers)).map(({ ok }) => ok);
  expect(open).toEqual(seen === "all" ? [true, true, true, false] : [false, false, false, false]);
});
