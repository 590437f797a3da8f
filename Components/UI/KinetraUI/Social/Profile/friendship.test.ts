/*
 * Tests another person's profile and the friend search against a running test service, with one
 * signed-in app for all tests. The setup runs at module level and in order: service, empty phone,
 * app, sign-in. Accounts and friendships are shared too, so what one test changes on the service
 * is still changed in the next.
 */
import type { SocialUserRecord } from "@framework";
import { emptyTestPhone } from "@framework/Store/emptyTestPhone";
import { startService } from "@service";
import { relationOf } from "@service/account";
import { signIn, startTestApp } from "@tests/startTestApp";
import { newTestView } from "@ui/Binding/newTestView";
import { Alert } from "react-native";
import { afterAll, beforeEach, expect, test, vi } from "vitest";
import { KinetraSocialSearchPresenter } from "../People/KinetraSocialSearchPresenter";
import { KinetraSocialProfileOtherPresenter } from "./KinetraSocialProfileOtherPresenter";

const PASSWORD = "sample-password";
/**
 * Port 0 lets the system choose a free port, which is why the app is given `service.url` and no
 * fixed address.
 */
const service = await startService({ port: 0, settings: { password: PASSWORD, activities: 5, faults: [] } });
afterAll(() => service.close());
const { shown } = Alert as unknown as { shown: { message: string }[] };

await emptyTestPhone();
const { app } = startTestApp(service.url);
const [account] = service.accounts;
await signIn(app, account.profile.email, PASSWORD);
// Empties the array in place: `shown` must stay the very array in which alerts are recorded.
beforeEach(() => void shown.splice(0));

function findStranger() {
  // Searched anew in each call, so it goes by the relations as they are at that moment.
  const stranger = service.accounts.find((person) => relationOf(account, person) === "friend_request")!;
  const { nickname = "", opaque_id } = stranger.profile;
  const link = `/service/webapi/v2/friend_request/${opaque_id}`;
  // The record keeps its friend_request link whatever happens on the service later, like an entry
  // in a list loaded earlier.
  const user: SocialUserRecord = { nickname, links: { friend_request: link } };
  const open = () => newTestView(new KinetraSocialProfileOtherPresenter({ app, user, opaqueId: "" }));
  return { nickname, link, open };
}

test("a friend is asked once; a list from before then still leads to today's friendship", async () => {
  const { nickname, open } = findStranger();
  // Two pages for the same person: only `profile` is pressed, but `below` has to change as well.
  const [below, profile] = [open(), open()];
  profile().onPressRelationship?.();
  profile().onPressRelationship?.();
  for (const page of [below, profile])
    await vi.waitFor(() => expect(page().relationshipText).toBe("Request sent"));
  expect(shown.map(({ message }) => message)).toEqual([`We've sent your friend request to ${nickname}.`]);

  // Starts from the old link and so shows "Add friend" first, until the service's answer corrects
  // it.
  const later = open();
  expect(later().relationshipText).toBe("Add friend");
  await vi.waitFor(() => expect(later().relationshipText).toBe("Request sent"));
  expect(later().isInProgress).toBe(false);
});

test("an answer from before a friend request does not turn the button back", async () => {
  const { link, open } = findStranger();
  // Taken before the stub is set, so that the stub can still make real requests.
  const { fetch } = globalThis;
  const answers: string[] = [];
  vi.stubGlobal("fetch", async (url: string, request: RequestInit) => {
    const answer = await fetch(url, request);
    if (!url.endsWith(link) || request.method !== "GET") return answer;
    // `push` returns the new length, so only the first answer gives 1. It was fetched before the
    // press but is held until the alert appears, and thus arrives outdated.
    const isFirst = answers.push(url) === 1;
    if (isFirst) await vi.waitFor(() => expect(shown).toHaveLength(1));
    return answer;
  });
  const profile = open();
  await vi.waitFor(() => expect(answers).toHaveLength(1));
  profile().onPressRelationship?.();
  await vi.waitFor(() => expect(answers).toHaveLength(2));
  await vi.waitFor(() => expect(profile().isInProgress).toBe(false));
  expect(profile().relationshipText).toBe("Request sent");
  vi.unstubAllGlobals();
});

test("who leaves at once is still told that a friendship has ended, and sees it in the list", async () => {
  const list = newTestView(new KinetraSocialSearchPresenter({ app }));
  const names = () => list().results.map((friend) => friend.nickname);
  await vi.waitFor(() => expect(names()).not.toHaveLength(0));
  const [nickname] = names();
  const friend = service.accounts.find(({ profile }) => profile.nickname === nickname)!;
  const user = { nickname, links: { friend: `/service/webapi/v2/friend/${friend.profile.opaque_id}` } };
  vi.spyOn(app, "getUi").mockReturnValue({ exitScreenOf() {} } as never);
  const presenter = new KinetraSocialProfileOtherPresenter({ app, user, opaqueId: "" });
  // Press and leave follow each other without waiting, so the answer comes when the profile no
  // longer updates.
  newTestView(presenter)().onPressRelationship?.();
  presenter.viewWillNotUpdate();
  await vi.waitFor(() => expect(names()).not.toContain(nickname));
  expect(shown.map(({ message }) => message)).toEqual([`You and ${nickname} are no longer friends.`]);
});
