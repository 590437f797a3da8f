import {
  type FeedDocument,
  newAssistiveDocument,
  newQueryable,
  type PromptKind,
  type SyncState,
} from "@framework";
import { pullDown, putFinger } from "@phone/testing/gestures";
import { newTestApp } from "@tests/newTestApp";
import { Presented } from "@ui/Binding/Presented";
import { type Presenter, presenterAndView } from "@ui/Binding/Presenter";
import { PureComponent } from "@ui/Binding/PureComponent";
import type { KinetraResolver } from "@ui/KinetraResolver";
import { Text, TextInput, View } from "react-native";
import { expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { render } from "vitest-browser-react";
import { KinetraLatestPresenter } from "./KinetraLatestPresenter";
import { KinetraLatestView } from "./KinetraLatestView";

/**
 * Shared by all tests in the file, so it has to be cleared before its calls are compared.
 */
const drawn = vi.fn();

/**
 * The input has no value property, so typed text lives only in the mounted field. It is lost if
 * the card is mounted anew, which is how a test notices that.
 */
class Card extends PureComponent<{ text: string }> {
  override render() {
    const { text } = this.props;
    drawn(text);
    return (
      <View style={{ height: 120 }}>
        <Text>{text}</Text>
        <TextInput aria-label={`Answer to ${text}`} />
      </View>
    );
  }
}

/**
 * Every call makes a new presenter, so the number of calls tells how often a card was built and
 * not reused.
 */
const newCard = ({ data }: FeedDocument) => {
  const presenter: Presenter<{ text: string }> = {
    presentedData: () => ({ text: (data as { type: string }).type }),
    viewWillUpdate() {},
    viewWillNotUpdate() {},
  };
  return presenterAndView(presenter, Card);
};

/**
 * Each type serves as the card's text and as part of its id: "one" becomes "assistive_one". Two
 * calls with the same types give new objects with the same content.
 */
const feedOf = (...types: string[]) => ({
  documents: types.map((type) => newAssistiveDocument({ type: type as PromptKind })),
  isPublished: true,
});

/**
 * Mounts the page with an unpublished, empty feed and returns the handles that tests use to drive
 * and observe it.
 */
async function openLatest() {
  const feed = newQueryable({ documents: [] as FeedDocument[], isPublished: false }, "feed");
  const web = newQueryable<{ syncState: SyncState }>({ syncState: { status: "done", error: null } }, "web");
  // Only starts the sync. The state stays at "syncing" until a test sets it to "done", so the
  // spinner can be seen in between.
  const sync = vi.fn(() => web.setState({ syncState: { status: "syncing", error: null } }));
  const resolveOpenDetailsPage = vi.fn();
  const resolveLatestCard = vi.fn(newCard);
  const resolver = { resolveLatestCard, resolveOpenDetailsPage } as unknown as KinetraResolver;
  const goToTab = () => {};
  const app = newTestApp({
    getLatestManager: () => ({ queryDocuments: () => feed.query(), sync }),
    getWebConnector: () => ({ query: () => web.query() as never }),
    getNativeActivityTracking: () => ({ async sync() {} }),
    getUi: () => ({ getResolver: () => resolver }),
  });
  const presenter = new KinetraLatestPresenter({ app, goToTab });
  await render(
    <View style={{ position: "absolute", inset: 0 }}>
      <Presented presenter={presenter} presentedComponent={KinetraLatestView} />
    </View>,
  );
  return { feed, web, sync, resolveLatestCard, resolveOpenDetailsPage, goToTab };
}

test("the splash screen goes with the first feed, also an empty one", async () => {
  const splash = document.createElement("div");
  splash.id = "splash";
  document.body.append(splash);
  const { feed } = await openLatest();
  // The feed is still unpublished, so the splash element has to survive this wait. Only the
  // published feed below, though empty as well, may remove it.
  await new Promise((resolve) => setTimeout(resolve, 50));
  expect(splash.isConnected).toBe(true);
  feed.setState(feedOf());
  await expect.poll(() => splash.isConnected).toBe(false);
});

test("the same feed again draws nothing, and another one keeps what was typed on a card", async () => {
  const { feed } = await openLatest();
  feed.setState(feedOf("one", "two"));
  const field = page.getByLabelText("Answer to one");
  await field.fill("72");
  // Forgets the draws of the first feed, so that only those caused by the next two are counted.
  drawn.mockClear();
  // Equal content in new objects: a comparison by identity would draw both cards again here.
  feed.setState(feedOf("one", "two"));
  feed.setState(feedOf("new", "one", "two"));
  await expect.element(page.getByText("new", { exact: true })).toBeVisible();
  // "one" and "two" have moved down a place but are missing here, so neither was drawn again.
  expect(drawn.mock.calls.flat()).toEqual(["new"]);
  await expect.element(field).toHaveValue("72");
});

test("a card that goes above the screen does not move what is read", async () => {
  const { feed } = await openLatest();
  // 17 cards of 120 each are 2040 high together, and card 12 begins about 1440 below the first.
  const names = Array.from({ length: 17 }, (_, at) => `card ${at}`);
  feed.setState(feedOf(...names));
  const read = page.getByText("card 12");
  await expect.element(page.getByText("card 16")).toBeInTheDocument();
  read.element().scrollIntoView({ block: "center" });
  // Lets the scrolling settle, otherwise the place noted below could still change by itself.
  await new Promise((resolve) => setTimeout(resolve, 100));
  const place = () => Math.round(read.element().getBoundingClientRect().top);
  const before = place();
  // Without card 0 the content above card 12 is 120 shorter. If the list did not make up for it,
  // card 12 would jump up by that much.
  feed.setState(feedOf(...names.slice(1)));
  await expect.element(page.getByText("card 0")).not.toBeInTheDocument();
  await expect.poll(place).toBe(before);
});

test("a card that comes late waits until the finger has left, and the tap opens the card that was touched", async () => {
  const { feed, resolveOpenDetailsPage } = await openLatest();
  feed.setState(feedOf("one", "two"));
  const card = page.getByText("one", { exact: true });
  await expect.element(card).toBeVisible();
  const place = () => card.element().getBoundingClientRect();
  const before = place();
  // The text is at the top of a card that is 120 high, so 90 further down is still on the same
  // card, away from its text.
  const finger = await putFinger([before.x, before.y + 90]);
  feed.setState(feedOf("late", "one", "two"));
  // Long enough for a wrong move to show. The new card must not push "one" down while the finger
  // is on it.
  await new Promise((resolve) => setTimeout(resolve, 200));
  expect(place()).toEqual(before);
  await finger.lift();
  await expect.element(page.getByText("late")).toBeVisible();
  // By now "late" is where the finger was, yet the one call must be for "one".
  expect(resolveOpenDetailsPage.mock.calls).toEqual([
    [expect.objectContaining({ id: "assistive_one" }), expect.anything()],
  ]);
});

test("a card is let go when it has left the feed, but not while a finger keeps it in place", async () => {
  const { feed, resolveLatestCard } = await openLatest();
  feed.setState(feedOf("one", "two"));
  const card = page.getByText("one", { exact: true });
  await expect.element(card).toBeVisible();
  const { x, y } = card.element().getBoundingClientRect();
  const finger = await putFinger([x, y + 90]);
  feed.setState(feedOf("two"));
  // "one" is missing from the feed for this time and comes back before the finger leaves.
  await new Promise((resolve) => setTimeout(resolve, 200));
  feed.setState(feedOf("one", "two"));
  await finger.lift();
  await new Promise((resolve) => setTimeout(resolve, 200));
  // Two cards, each built once. A third call would mean that "one" was dropped during the touch.
  expect(resolveLatestCard).toHaveBeenCalledTimes(2);

  feed.setState(feedOf("two"));
  await expect.element(card).not.toBeInTheDocument();
  feed.setState(feedOf("one", "two"));
  await expect.element(card).toBeVisible();
  // Without a finger "one" was really let go, so it is built again, while "two" is still the first
  // one: 2 + 1 = 3.
  expect(resolveLatestCard).toHaveBeenCalledTimes(3);
});

test("pulling refreshes until the sync is over, and a tap opens the card", async () => {
  const { feed, web, sync, resolveOpenDetailsPage, goToTab } = await openLatest();
  feed.setState(feedOf("one"));
  const card = page.getByText("one", { exact: true });
  const spinner = page.getByRole("progressbar");
  await expect.element(card).toBeVisible();
  await pullDown(card.element(), 200);
  expect(sync).toHaveBeenCalledOnce();
  await expect.element(spinner).toBeVisible();
  // The mocked sync never ends by itself, so the test has to end it.
  web.setState({ syncState: { status: "done", error: null } });
  await expect.element(spinner).not.toBeInTheDocument();
  await card.click();
  const [document] = feed.getState().documents;
  // The card passes on the very document of the feed, along with the goToTab that the presenter
  // was given.
  expect(resolveOpenDetailsPage).toHaveBeenCalledExactlyOnceWith(document, goToTab);
});
