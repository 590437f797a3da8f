/*
 * Checks the readers for other users, the activity feed and notifications. They differ in what
 * they do when nothing is readable: users throw, while the feed and the notifications give an
 * empty list.
 */
import { expect, test } from "vitest";
import { readActivityFeed, readNotifications, readUser, readUsers } from "./socialAnswers";

const grace = { nickname: "grace", links: { friend: "/friend/7" } };
/**
 * Has one readable field, the `friend` link; nickname, location and `friends` are of the wrong
 * type.
 */
const odd = { nickname: 7, location: "Lyon", links: { friend: "/friend/8", friends: {} } };

test("of other users the readable part is taken", () => {
  expect(readUsers([grace, null, "ada", {}, odd])).toEqual([grace, { links: { friend: "/friend/8" } }]);
  expect(readUsers([])).toEqual([]);
  expect(readUser(odd)).toEqual({ links: { friend: "/friend/8" } });
  // An empty record means no answer on the subject, which is neither an empty list nor an error.
  expect([readUsers({}), readUser({})]).toEqual([undefined, undefined]);
  for (const answer of ["page", { users: [] }, [{ message: "busy" }]])
    expect(() => readUsers(answer)).toThrow();
});

test("a feed is read without what is no activity", () => {
  const activity = {
    id: 1,
    full_type: "RUN",
    start_datetime_user: "2024-05-01T08:00:00",
    links: { self: "/1" },
  };
  // An entry needs a readable activity, but a missing user becomes an empty record.
  const entries = [{ activity, user: grace }, { activity }, { user: grace }, { activity: { id: 2 } }];
  expect(readActivityFeed(entries)).toEqual([
    { activity, user: grace },
    { activity, user: {} },
  ]);
  expect(readActivityFeed([{ photo: "/1.png" }])).toEqual([]);
});

test("notifications of any kind pass, their users as far as they can be read", () => {
  const data = { user: odd, text: "hello" };
  expect(readNotifications([{ type: "FRIEND_REQUEST", data }, { type: "NEWS" }, null])).toEqual([
    { type: "FRIEND_REQUEST", data: { user: { links: { friend: "/friend/8" } }, text: "hello" } },
    { type: "NEWS" },
  ]);
  expect(readNotifications({})).toEqual([]);
});
